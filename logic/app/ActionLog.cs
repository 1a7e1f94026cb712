using System.Text;

namespace App;

static partial class Binder
{
    public static ActionLog ActionLog { get; } = new();
}

/// <summary>What happened in a run, line by line, where the server wants to know it.</summary>
public sealed class ActionLog
{
    readonly StringBuilder m_text = new();

    public void AppendLog(string line) => m_text.AppendLine(line);

    /// <summary>All since the last time.</summary>
    public string FlushLog()
    {
        var text = m_text.ToString();
        m_text.Clear();
        return text;
    }
}
