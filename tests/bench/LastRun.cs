/*
 * Keeps a dictionary of figures by name, filled from a tab-separated file on construction and
 * written back only by Save. Figures that a run does not measure again therefore survive it.
 */
using System.Globalization;

namespace Bench;

/// <summary>Remembers the figures from run to run, beside the other states of this user's programs.</summary>
sealed class LastRun
{
    /// <summary>
    /// An empty XDG_STATE_HOME counts as unset and falls back to .local/state in the home folder.
    /// </summary>
    static readonly string s_file = Path.Combine(
        Environment.GetEnvironmentVariable("XDG_STATE_HOME") is { Length: > 0 } chosen ? chosen : Path.Combine(Environment.GetFolderPath(Environment.SpecialFolder.UserProfile), ".local/state"),
        "torvane2", "bench.tsv");

    readonly Dictionary<string, double> m_figures = [];

    public LastRun()
    {
        if (!File.Exists(s_file)) return;
        // Lines without exactly two fields or a readable number are skipped; of duplicates, the
        // last wins.
        foreach (var line in File.ReadLines(s_file))
            if (line.Split('\t') is [var what, var value] && double.TryParse(value, CultureInfo.InvariantCulture, out var figure)) m_figures[what] = figure;
    }

    public double? this[string what] => m_figures.TryGetValue(what, out var figure) ? figure : null;

    public void Remember(string what, double figure) => m_figures[what] = figure;

    public void Save()
    {
        Directory.CreateDirectory(Path.GetDirectoryName(s_file)!);
        File.WriteAllLines(s_file, m_figures.Select(figure => string.Create(CultureInfo.InvariantCulture, $"{figure.Key}\t{figure.Value}")));
    }
}
