using System.Text;
using System.Text.RegularExpressions;

namespace Engine;

/// <summary>
/// The log as a file beside the saves, for whoever looks for a fault that nobody watched: that of this run, and that of the
/// one before. It names neither the player nor the machine's user.
/// </summary>
public static class LogFile
{
    public const string Name = "log.txt", PreviousName = "log.previous.txt";

    const int MostBytes = 1 << 20, MostLettersOfEntry = 1 << 15;

    /// <summary>A fault may come from any thread.</summary>
    static readonly Lock s_lock = new();
    static readonly (string Text, string Shown)[] s_machine =
    [
        (Environment.GetFolderPath(Environment.SpecialFolder.UserProfile), "~"), (Environment.UserName, "(user)"), (Environment.MachineName, "(machine)"),
    ];

    static Func<IEnumerable<string?>> s_findSecrets = static () => [];
    static string s_last = "";
    static int s_repeated;
    static int s_length;

    /// <param name="findSecrets">What must not stand in the file just now, such as the player's name.</param>
    public static void Open(Func<IEnumerable<string?>> findSecrets)
    {
        (s_findSecrets, s_last, s_repeated, s_length) = (findSecrets, "", 0, 0);
        Try(static () => { if (Files.Exists(Name)) Files.Rename(Name, PreviousName, overwrite: true); });
        Log.Written += Write;
        AppDomain.CurrentDomain.UnhandledException += WriteLast;
        TaskScheduler.UnobservedTaskException += WriteUnobserved;
    }

    public static void Close()
    {
        Log.Written -= Write;
        AppDomain.CurrentDomain.UnhandledException -= WriteLast;
        TaskScheduler.UnobservedTaskException -= WriteUnobserved;
    }

    static void Write(LogEntry entry) => Write(entry.Kind.ToString(), entry.Text, entry.StackTrace);
    static void WriteLast(object sender, UnhandledExceptionEventArgs end) => Write("Exception", "The game ended by this fault", end.ExceptionObject.ToString() ?? "");
    static void WriteUnobserved(object? sender, UnobservedTaskExceptionEventArgs fault) => Write("Unobserved", fault.Exception.Message, fault.Exception.ToString());

    static void Write(string kind, string text, string stack)
    {
        lock (s_lock)
        {
            // One fault in each frame must not push out what came before it.
            if (text == s_last && text != "")
            {
                s_repeated++;
                return;
            }
            var before = s_repeated > 0 ? $"  ({s_repeated} times more)\n" : "";
            (s_last, s_repeated) = (text, 0);
            var entry = Hide($"{before}{DateTime.UtcNow:u} {kind}: {text}{(stack == "" ? "" : $"\n{stack}")}");
            Try(() => Append(Encoding.UTF8.GetBytes(entry[..Math.Min(entry.Length, MostLettersOfEntry)] + "\n")));
        }
    }

    /// <summary>Of a long log the newer half stays.</summary>
    static void Append(byte[] line)
    {
        if (s_length + line.Length > MostBytes && Files.Read(Name) is { } all)
        {
            var kept = all.AsSpan(all.Length / 2);
            Files.Write(Name, kept[(kept.IndexOf((byte)'\n') + 1)..]);
            s_length = kept.Length;
        }
        Files.Append(Name, line);
        s_length += line.Length;
    }

    static string Hide(string text)
    {
        foreach (var (name, shown) in s_machine)
            if (name.Length > 1) text = Replace(text, name, shown);
        foreach (var secret in s_findSecrets())
            if (!string.IsNullOrEmpty(secret)) text = Replace(text, secret, "(hidden)");
        return text;
    }

    /// <summary>Whole words: a player called Al does not take the Al out of Alarm.</summary>
    static string Replace(string text, string word, string shown) => Regex.Replace(text, $@"(?<!\w){Regex.Escape(word)}(?!\w)", shown, RegexOptions.IgnoreCase);

    /// <summary>On a full disk, or where nothing may be written, the game is played without a log.</summary>
    static void Try(Action write)
    {
        try { write(); }
        catch (Exception fault) when (fault is IOException or UnauthorizedAccessException) { }
    }
}
