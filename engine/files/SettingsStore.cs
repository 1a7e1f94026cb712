/*
 * Keeps named strings in one dictionary, read from a JSON file at the first use of Values and
 * written back whole after a change. Load decides whether the file may be written at all: after a
 * failed read, s_isFileOutOfReach turns Write into a no-op. A write that fails leaves s_isBehind
 * raised, and Save tries again. Reload drops the dictionary, so the next access reads the file
 * anew.
 */
using System.Buffers;
using System.Text.Json;

namespace Engine;

/// <summary>Small values that outlive the game, each under its name. A change is written at once.</summary>
public static class SettingsStore
{
    const string FileName = "settings.json";

    static Dictionary<string, string>? s_values;

    /// <summary>What could not be read is not written over: this time, changes last as long as the game runs.</summary>
    static bool s_isFileOutOfReach;

    /// <summary>The last change could not be written.</summary>
    static bool s_isBehind;

    static Dictionary<string, string> Values => s_values ??= Load();

    public static bool Has(string name) => Values.ContainsKey(name);
    public static string Text(string name, string otherwise = "") => Values.GetValueOrDefault(name, otherwise);
    /// <summary>
    /// A missing name gives an empty text, which does not parse, so it ends at otherwise just as
    /// "1.5" or "abc" does.
    /// </summary>
    public static int Number(string name, int otherwise = 0) => int.TryParse(Text(name), out var number) ? number : otherwise;

    public static void Set(string name, string value)
    {
        // An equal value costs no write, so callers may set the same thing again and again.
        if (Values.TryGetValue(name, out var known) && known == value) return;
        Values[name] = value;
        Write();
    }

    public static void Set(string name, int value) => Set(name, value.ToString());

    public static void Delete(string name)
    {
        if (Values.Remove(name)) Write();
    }

    public static void DeleteAll()
    {
        Values.Clear();
        Write();
    }

    /// <summary>Returns when all changes are on the disk.</summary>
    public static void Save()
    {
        if (s_isBehind) Write();
    }

    /// <summary>Forgets what was read, as at the next start of the game.</summary>
    public static void Reload() => s_values = null;

    static void Write()
    {
        // Comes before the check, because this access may run Load, which sets the flag; after
        // Reload the old flag would otherwise decide.
        var values = Values;
        if (s_isFileOutOfReach) return;

        var json = new ArrayBufferWriter<byte>();
        using (var writer = new Utf8JsonWriter(json, new() { Indented = true }))
        {
            writer.WriteStartObject();
            foreach (var (name, value) in values) writer.WriteString(name, value);
            writer.WriteEndObject();
        }
        // Raised before the attempt, so that a failure of whatever kind leaves it up for Save.
        s_isBehind = true;
        try
        {
            Files.Write(FileName, json.WrittenSpan);
            s_isBehind = false;
        }
        catch (Exception fault) when (fault is IOException or UnauthorizedAccessException) { Log.Exception(fault, "The settings cannot be written"); }
    }

    static Dictionary<string, string> Load()
    {
        s_isFileOutOfReach = false;
        try
        {
            return Files.Read(FileName) is { } json ? Parse(json) : [];
        }
        catch (Exception fault) when (fault is IOException or UnauthorizedAccessException)
        {
            Log.Exception(fault, "The settings cannot be read just now. They stay as they are, and the game starts with its own");
            s_isFileOutOfReach = true;
            return [];
        }
    }

    static Dictionary<string, string> Parse(byte[] json)
    {
        var values = new Dictionary<string, string>();
        try
        {
            var reader = new Utf8JsonReader(json);
            reader.Read();
            if (reader.TokenType != JsonTokenType.StartObject) throw new JsonException("They do not begin with a brace.");
            // Ends at the closing brace; a file that breaks off earlier makes Read throw a
            // JsonException. Of two equal names the later wins.
            while (reader.Read() && reader.TokenType == JsonTokenType.PropertyName)
            {
                var name = reader.GetString()!;
                reader.Read();
                // Null becomes an empty text. A number or a nested object makes GetString throw
                // InvalidOperationException, and the whole file counts as damaged.
                values[name] = reader.GetString() ?? "";
            }
            return values;
        }
        catch (Exception fault) when (fault is JsonException or InvalidOperationException)
        {
            Log.Exception(fault, $"The settings make no sense. They are kept as {FileName}.damaged, and the game starts with its own");
            // Moved away before the caller gets its empty dictionary, since the next Write would
            // replace the file.
            KeepDamaged();
            return [];
        }
    }

    static void KeepDamaged()
    {
        try { Files.Rename(FileName, FileName + ".damaged", overwrite: true); }
        catch (Exception fault) when (fault is IOException or UnauthorizedAccessException) { Log.Exception(fault, "They stay where they are"); }
    }
}
