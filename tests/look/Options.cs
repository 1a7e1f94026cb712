using System.Diagnostics.CodeAnalysis;

namespace Look;

/// <summary>What the command says with "--theme Castle" and the like.</summary>
sealed class Options
{
    readonly Dictionary<string, string> m_said = [];
    readonly HashSet<string> m_asked = [];

    /// <summary>What nothing here has asked for, and so nobody understands.</summary>
    public string? Unasked => m_said.Keys.FirstOrDefault(name => !m_asked.Contains(name));

    public string this[string name] { set => m_said[name] = value; }

    /// <summary>Takes what begins with two dashes, each with its value, and gives the words that are left.</summary>
    public List<string> Take(string[] args)
    {
        var words = new List<string>();
        for (var i = 0; i < args.Length; i++)
        {
            if (args[i] is not ['-', '-', .. var name]) words.Add(args[i]);
            else m_said[name] = i + 1 < args.Length && !args[i + 1].StartsWith("--") ? args[++i] : "";
        }
        return words;
    }

    public bool ContainsKey(string name) => TryGetValue(name, out _);

    public bool TryGetValue(string name, [NotNullWhen(true)] out string? text)
    {
        m_asked.Add(name);
        return m_said.TryGetValue(name, out text);
    }
}

/// <summary>Something was said that cannot be done; the message tells why.</summary>
sealed class MisunderstoodException(string message) : Exception(message);
