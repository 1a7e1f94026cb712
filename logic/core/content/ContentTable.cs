namespace App;

/// <summary>
/// A table that designers edit: a CSV file below content/ with named columns and lists separated by ";".
/// A wrong cell fails with its file, line and column.
/// </summary>
public sealed class ContentTable
{
    static readonly System.Collections.Concurrent.ConcurrentDictionary<string, ContentTable> s_loaded = new();

    /// <summary>What takes the place of letters in another encoding.</summary>
    const char Unreadable = '\uFFFD';

    readonly string m_path;
    readonly Dictionary<string, int> m_columns = [];
    readonly List<ContentRow> m_rows = [];
    Type m_checkedFor;

    ContentTable(string path, IEnumerable<string> lines)
    {
        m_path = path;
        var number = 0;
        foreach (var line in lines)
        {
            number++;
            // Spreadsheets leave rows and columns of nothing but commas.
            if (line.AsSpan().TrimEnd(',').IsEmpty) continue;
            if (line.Contains(Unreadable)) throw Fault(number, "the file", "it is not saved as UTF-8");

            if (m_columns.Count > 0) m_rows.Add(new ContentRow(this, number, ReadRow(number, line)));
            else ReadColumns(number, line);
        }
    }

    public IReadOnlyList<ContentRow> Rows => m_rows;
    public IReadOnlyCollection<string> Columns => m_columns.Keys;

    /// <summary>All rows of a table as records whose members are named by its columns.</summary>
    public static List<T> Load<T>(string name) where T : new() => [.. Load(name).Rows.Select(row => row.To<T>())];

    /// <summary>The same by the first column, in the order of the file. An enumeration wants a row for each member but NONE.</summary>
    public static Dictionary<TKey, T> Load<TKey, T>(string name, bool mayLackSome = false) where T : new()
    {
        var table = Load(name);
        var key = table.Columns.First();
        var records = new Dictionary<TKey, T>(table.Rows.Count);
        foreach (var row in table.Rows)
            if (!records.TryAdd(row.Cell<TKey>(key), row.To<T>())) throw row.Fault(key, $"'{row.Text(key)}' stands twice");
        if (typeof(TKey).IsEnum && !mayLackSome)
            foreach (TKey member in Enum.GetValues(typeof(TKey)))
                if (!member.Equals(default(TKey)) && !records.ContainsKey(member)) throw new InvalidDataException($"{table.m_path} has no row for {member}");
        return records;
    }

    /// <summary>Reads a table once: "Campaign/Acts" is content/Campaign/Acts.csv.</summary>
    public static ContentTable Load(string name) =>
        s_loaded.GetOrAdd(name, name => new ContentTable($"content/{name}.csv", ContentFile.ReadLines($"{name}.csv")));

    /// <summary>A table of a fixed form: its columns go by their place, whatever the first line calls them.</summary>
    public static ContentTable Load(string name, string[] columns)
    {
        var table = Load(name);
        if (table.m_columns.Keys.SequenceEqual(columns)) return table;
        if (table.m_columns.Count != columns.Length)
            throw new InvalidDataException($"{table.m_path} has {table.m_columns.Count} columns where {columns.Length} belong: {string.Join(", ", columns)}");

        table.m_columns.Clear();
        foreach (var column in columns) table.m_columns.Add(column, table.m_columns.Count);
        return table;
    }

    public static ContentTable Parse(string name, string text) => new(name, text.Split('\n', StringSplitOptions.TrimEntries));

    internal int Column(string name) =>
        m_columns.TryGetValue(name, out var index) ? index : throw new InvalidDataException($"{m_path} has no column {name}");

    /// <summary>Without its column a member would be 0 in every row.</summary>
    internal void CheckColumnsFor(Type record)
    {
        if (m_checkedFor == record) return;

        foreach (var member in ContentMember.NeededBy(record))
            if (!m_columns.ContainsKey(member)) throw new InvalidDataException($"{m_path} has no column {member}");
        m_checkedFor = record;
    }

    internal InvalidDataException Fault(int line, string column, string problem) => new($"{m_path}({line}), {column}: {problem}");

    void ReadColumns(int number, string line)
    {
        foreach (var name in Split(number, line.TrimEnd(',')))
            if (!m_columns.TryAdd(name, m_columns.Count)) throw Fault(number, name, "the column stands twice");
    }

    string[] ReadRow(int number, string line)
    {
        var cells = Split(number, line);
        for (var i = m_columns.Count; i < cells.Length; i++)
            if (cells[i].Length > 0)
                throw Fault(number, $"behind {m_columns.Keys.Last()}", $"'{cells[i]}' has no column. Does a value before it hold a comma? A decimal sign is a point, and a text with commas stands in quotes");
        return cells;
    }

    string[] Split(int number, string line)
    {
        if (!line.Contains('"')) return line.Split(',');

        var cells = new List<string>();
        var cell = new System.Text.StringBuilder();
        var quoted = false;
        for (var i = 0; i < line.Length; i++)
        {
            var c = line[i];
            if (c == '"' && quoted && i + 1 < line.Length && line[i + 1] == '"') cell.Append(line[++i]);
            else if (c == '"') quoted = !quoted;
            else if (c == ',' && !quoted) { cells.Add(cell.ToString()); cell.Clear(); }
            else cell.Append(c);
        }
        if (quoted) throw Fault(number, m_columns.Keys.ElementAtOrDefault(cells.Count) ?? cell.ToString(), "a quote is not closed. A line break is written \\n");

        cells.Add(cell.ToString());
        return [.. cells];
    }
}

/// <summary>One line of a content table. An empty cell gives null, or the value that the caller names.</summary>
public readonly struct ContentRow(ContentTable table, int line, string[] cells)
{
    public string Text(string column)
    {
        var index = table.Column(column);
        return index < cells.Length && cells[index].Length > 0 ? cells[index] : null;
    }

    public bool HasColumn(string column) => table.Columns.Contains(column);

    public int Int(string column, int otherwise = 0) => Value(column, typeof(int)) as int? ?? otherwise;
    public float Float(string column, float otherwise = 0) => Value(column, typeof(float)) as float? ?? otherwise;
    public double Double(string column) => Value(column, typeof(double)) as double? ?? 0;

    /// <summary>A number that something could not do without, such as a speed.</summary>
    public double Positive(string column) => Double(column) is > 0 and var number ? number : throw Fault(column, $"'{Text(column)}' is not above 0");

    /// <summary>How many there are of something of which there is at least one, such as the floors of a dungeon.</summary>
    public int Count(string column) => Int(column) is > 0 and var number ? number : throw Fault(column, $"'{Text(column)}' is not above 0");
    public bool Bool(string column) => Value(column, typeof(bool)) is true;
    public T Enum<T>(string column, T otherwise = default) where T : struct, Enum => Value(column, typeof(T)) is T value ? value : otherwise;

    /// <summary>The key of a text, which must exist.</summary>
    public string TextKey(string column) =>
        Text(column) is not { } key || ConfigLoca.HasKey(key) ? Text(column) : throw Fault(column, $"there is no text '{key}'");

    public List<string> Texts(string column) => Cell<List<string>>(column);
    public List<int> Ints(string column) => Cell<List<int>>(column);
    public List<T> Enums<T>(string column) where T : struct, Enum => Cell<List<T>>(column);

    /// <summary>A cell such as "Coin=3;Gem=1". Where there is a number for bare names, "Coin" will do.</summary>
    public List<(T Value, int Number)> Pairs<T>(string column, int? ofBareName = null) where T : struct, Enum =>
        (List<(T, int)>)Read(column, text => text.Split(';', StringSplitOptions.TrimEntries).Select(pair => pair.Split('=') switch
        {
            [var name, var number] => ((T)ContentValue.Parse(typeof(T), name), (int)ContentValue.Parse(typeof(int), number)),
            [var name] when ofBareName is { } number => ((T)ContentValue.Parse(typeof(T), name), number),
            _ => throw InvalidValueException.NoPair(pair),
        }).ToList());

    public T Cell<T>(string column) => (T)Value(column, typeof(T));

    /// <summary>A cell that names one of the things that are known.</summary>
    public string Name<T>(string column, IReadOnlyDictionary<string, T> known)
    {
        var name = Text(column);
        return name == null || known.ContainsKey(name) ? name : throw Fault(column, $"there is no '{name}'");
    }

    public List<string> Names<T>(string column, IReadOnlyDictionary<string, T> known)
    {
        var names = Texts(column);
        return names?.Find(name => !known.ContainsKey(name)) is { } unknown ? throw Fault(column, $"there is no '{unknown}'") : names;
    }

    /// <summary>A record whose members are named by the columns. The first column may just name the row.</summary>
    public T To<T>() where T : new()
    {
        table.CheckColumnsFor(typeof(T));
        return (T)Fill(new T());
    }

    /// <summary>Sets the members for which the row has a value.</summary>
    public object Fill(object record)
    {
        foreach (var column in table.Columns)
        {
            if (Text(column) == null) continue;

            if (ContentMember.Find(record.GetType(), column) is not { } member)
            {
                if (column == table.Columns.First()) continue;
                throw Fault(column, $"{record.GetType().Name} has no such member");
            }
            if (member.Set(record, Value(column, member.Type)) is { } fault) throw Fault(column, fault);
        }
        return record;
    }

    /// <summary>Reports a cell that reads well but means nothing, such as the name of an unknown monster.</summary>
    public Exception Fault(string column, string problem) => table.Fault(line, column, problem);

    object Value(string column, Type type) => Read(column, text => ContentValue.Parse(type, text));

    object Read(string column, Func<string, object> parse)
    {
        var text = Text(column);
        if (text == null) return null;

        try { return parse(text); }
        catch (InvalidValueException fault) { throw Fault(column, fault.Message); }
    }
}
