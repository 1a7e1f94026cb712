using System.Text.Json;

namespace App;

/// <summary>
/// Records in JSON below content/, for what is too deep for a table. A record that begins with "Like" starts as a copy
/// of an earlier one of the same file; one of several kinds says which with "$type". A wrong value fails with its file, line and place.
/// </summary>
public sealed class ContentJson
{
    static readonly JsonReaderOptions s_options = new() { CommentHandling = JsonCommentHandling.Skip, AllowTrailingCommas = true };

    readonly string m_path;
    readonly byte[] m_text;
    readonly Dictionary<string, int> m_starts = [];
    readonly Stack<string> m_place = [];

    /// <summary>Some editors begin a file with a mark of its encoding.</summary>
    ContentJson(string path, byte[] text) => (m_path, m_text) = (path, text.AsSpan().StartsWith(System.Text.Encoding.UTF8.Preamble) ? text[3..] : text);

    /// <summary>Reads a file: "Skills/Leap" is content/Skills/Leap.json.</summary>
    public static ContentJson Open(string name) => new($"content/{name}.json", ContentFile.Read($"{name}.json"));

    public static ContentJson Parse(string name, string text) => new(name, System.Text.Encoding.UTF8.GetBytes(text));

    public static T Load<T>(string name) => Open(name).Read<T>();

    public T Read<T>() => (T)Start(0, (ref Utf8JsonReader reader) => Value(ref reader, typeof(T), 0));

    /// <summary>Sets those members of a record that the file names.</summary>
    public void Fill(object record) => Start(0, (ref Utf8JsonReader reader) => Fill(ref reader, record, 0));

    delegate object Reading(ref Utf8JsonReader reader);

    object Start(int start, Reading read)
    {
        var reader = new Utf8JsonReader(m_text.AsSpan(start), s_options);
        try
        {
            reader.Read();
            return read(ref reader);
        }
        catch (Exception fault) when (fault is JsonException or FormatException or OverflowException or ArgumentException or InvalidOperationException)
        {
            var line = m_text.AsSpan(0, start + (int)reader.TokenStartIndex).Count((byte)'\n') + 1;
            throw new InvalidDataException($"{m_path}({line}), {string.Join('.', m_place.Reverse())}: {ProblemOf(fault)}");
        }
    }

    /// <summary>The reader adds a place of its own, which counts from 0.</summary>
    internal static string ProblemOf(Exception fault) => fault.Message.Split(" LineNumber:")[0];

    object Value(ref Utf8JsonReader reader, Type type, int start)
    {
        switch (reader.TokenType)
        {
            case JsonTokenType.Null: return null;
            case JsonTokenType.True or JsonTokenType.False when type == typeof(bool): return reader.GetBoolean();
            case JsonTokenType.String or JsonTokenType.Number when type != typeof(string) || reader.TokenType == JsonTokenType.String:
                var text = reader.TokenType == JsonTokenType.String ? reader.GetString() : System.Text.Encoding.UTF8.GetString(reader.ValueSpan);
                return ContentValue.Parse(type, text);
            case JsonTokenType.StartArray when ContentList.Of(type) is { } list: return list.Build(Items(ref reader, list.Item, start));
            case JsonTokenType.StartObject when ContentPairs.Of(type) is { } pairs: return pairs.Build(Members(ref reader, pairs, start));
            case JsonTokenType.StartObject: return Fill(ref reader, type.IsAbstract ? null : Activator.CreateInstance(type), start, type);
            default: throw new FormatException($"{reader.TokenType} is no {ContentValue.NameOf(type)}");
        }
    }

    List<object> Items(ref Utf8JsonReader reader, Type item, int start)
    {
        var items = new List<object>();
        while (reader.Read() && reader.TokenType != JsonTokenType.EndArray) items.Add(Value(ref reader, item, start));
        return items;
    }

    List<(object, object)> Members(ref Utf8JsonReader reader, ContentPairs pairs, int start)
    {
        var members = new List<(object, object)>();
        while (Next(ref reader, start, out var name))
        {
            members.Add((ContentValue.Parse(pairs.Key, name), Value(ref reader, pairs.Value, start)));
            m_place.Pop();
        }
        return members;
    }

    object Fill(ref Utf8JsonReader reader, object record, int start, Type family = null)
    {
        while (Next(ref reader, start, out var name))
        {
            if (name == "$type") record = Activator.CreateInstance(Kind(family, reader.GetString()));
            else if (name == "Like") Copy(reader.GetString(), record);
            else
            {
                var member = ContentMember.Find(record.GetType(), name) ?? throw new FormatException($"{record.GetType().Name} has no such member");
                var value = Deeper(ref reader, member, record) is { } inner ? Fill(ref reader, inner, start, member.Type) : Value(ref reader, member.Type, start);
                if (member.Set(record, value) is { } fault) throw new FormatException(fault);
            }
            m_place.Pop();
        }
        return record;
    }

    /// <summary>A record inside a copied one is changed, not replaced.</summary>
    static object Deeper(ref Utf8JsonReader reader, ContentMember member, object record) =>
        reader.TokenType == JsonTokenType.StartObject && ContentPairs.Of(member.Type) == null ? member.Get(record) : null;

    void Copy(string from, object record)
    {
        if (!m_starts.TryGetValue(from, out var at)) throw new FormatException($"'{from}' does not stand above");
        Start(at, (ref Utf8JsonReader reader) => Fill(ref reader, record, at));
    }

    /// <summary>Steps to the next member's value and notes where the members of the outermost record begin.</summary>
    bool Next(ref Utf8JsonReader reader, int start, out string name)
    {
        reader.Read();
        if (reader.TokenType == JsonTokenType.EndObject) { name = null; return false; }

        name = reader.GetString();
        m_place.Push(name);
        reader.Read();
        if (m_place.Count == 1) m_starts.TryAdd(name, start + (int)reader.TokenStartIndex);
        return true;
    }

    static Type Kind(Type family, string name) =>
        family.Assembly.GetType(family.DeclaringType == null ? $"{family.Namespace}.{name}" : $"{family.DeclaringType.FullName}+{name}")
        ?? throw new FormatException($"'{name}' is no kind of {family.Name}");
}
