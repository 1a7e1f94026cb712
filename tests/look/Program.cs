Console.WriteLine("Nothing to look at yet.");
