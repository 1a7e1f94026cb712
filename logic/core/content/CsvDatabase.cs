namespace App;

/// <summary>Things of one kind by their id, filled once from the tables that ship with the game.</summary>
public abstract class CsvDatabase<TKey, TEntry>
{
    readonly Dictionary<TKey, TEntry> m_entries = [];

    public int CountEntries() => m_entries.Count;
    public IReadOnlyDictionary<TKey, TEntry> GetEntries() => m_entries;
    public bool HasEntry(TKey id) => FindEntry(id) != null;

    /// <summary>Null for what only a newer game knows.</summary>
    public TEntry? FindEntry(TKey id) => id == null ? default : m_entries.GetValueOrDefault(id);

    public TEntry GetEntry(TKey id) =>
        m_entries.TryGetValue(id, out var entry) ? entry : throw new ArgumentException($"{GetType().Name} has no {typeof(TEntry).Name} '{id}'");

    /// <summary>All that is known, for comparing two versions of the tables.</summary>
    public string Serialize() => JsonUtils.Serialize(m_entries, JsonUtils.HashSettings);
    public void SaveDebugFile(string path) => File.WriteAllText(Path.Combine(path, "debug.txt"), Serialize());

    protected void AddEntry(TKey id, TEntry entry)
    {
        if (!m_entries.TryAdd(id, entry)) throw new InvalidDataException($"{GetType().Name} has '{id}' already");
    }
}
