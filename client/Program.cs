Console.WriteLine("Torvane 2 has no dungeon to enter yet.");
