namespace Engine;

public enum LogKind { Plain, Warning, Error, Assert, Exception }

/// <summary>One line of the log.</summary>
public readonly record struct LogEntry(LogKind Kind, string Text, string StackTrace, SceneObject? Context);

/// <summary>The engine's log. Whoever wants its lines listens; nothing is written to the console unless someone does.</summary>
public static class Log
{
    [ThreadStatic] static int t_depth;

    /// <summary>Raised on the main thread for each line.</summary>
    public static event Action<LogEntry>? Written;

    public static void Info(string text, SceneObject? context = null) => Write(new(LogKind.Plain, text, "", context));
    public static void Warning(string text, SceneObject? context = null) => Write(new(LogKind.Warning, text, "", context));
    public static void Error(string text, SceneObject? context = null) =>
        Write(new(LogKind.Error, text, Environment.StackTrace, context));

    public static void Exception(Exception fault, string where = "", SceneObject? context = null) =>
        Write(new(LogKind.Exception, where == "" ? fault.Message : $"{where}: {fault.GetType().Name}: {fault.Message}", fault.ToString(), context));

    static void Write(LogEntry entry)
    {
        if (!Host.IsMainThread)
        {
            Host.Post(() => Write(entry));
            return;
        }
        // A listener may log in turn; one that logs for each of its own lines must not hang the game.
        if (t_depth > 8) return;
        t_depth++;
        try { Written?.Invoke(entry); }
        // Faults of callbacks come here to be told; a listener's own must not end the loop in their place.
        catch (Exception fault) { Console.Error.WriteLine($"The log's listener failed: {fault}"); }
        finally { t_depth--; }
    }
}
