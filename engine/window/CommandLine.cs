using System.Reflection;

namespace Engine;

/// <summary>What can be said to a program when it is started: the text of its help.txt.</summary>
public static class CommandLine
{
    static string Help
    {
        get
        {
            using var text = new StreamReader(Assembly.GetEntryAssembly()!.GetManifestResourceStream("help.txt")!);
            return text.ReadToEnd();
        }
    }

    /// <summary>True when somebody asked for help, and has it.</summary>
    public static bool GivesHelp(string[] args)
    {
        if (!args.Any(static word => word is "--help" or "-h")) return false;

        Console.Write(Help);
        return true;
    }

    /// <summary>Of "life=3" the 3.</summary>
    public static int NumberOf(string[] words, string name, int otherwise) => Array.Find(words, word => word.StartsWith(name)) is { } word ? int.Parse(word[name.Length..]) : otherwise;

    /// <summary>Names the word that nobody understands; gives the exit code.</summary>
    public static int Refuse(string word)
    {
        Console.Error.WriteLine($"\"{word}\" says nothing here. What can be said:\n\n{Help}");
        return 2;
    }
}
