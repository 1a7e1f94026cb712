/*
 * Turns the English text list into C# members while the game compiles. Write reads the file line
 * by line with a pattern instead of a JSON parser, so each entry must keep to its own line. Sound
 * entries are gathered first; then Accessor writes a property or method for each, which looks the
 * text up by key at run time. Damaged lines become build errors, but Loca.g.cs is still written
 * from the others.
 */
using System.Text;
using System.Text.RegularExpressions;
using Microsoft.CodeAnalysis;
using Microsoft.CodeAnalysis.Text;

namespace Generators;

/// <summary>
/// Makes two members for each text in content/Loca/en.json: its key, App.LocaId.UnitDaysShort, and the text in the player's
/// language, App.Loca.UnitDaysShort(3). A placeholder of the text becomes a parameter; numbers can be coloured. The only number in a
/// text also chooses its form: for one thing a language may say UnitDaysLongOne instead of UnitDaysLong.
/// </summary>
[Generator]
public sealed class Texts : IIncrementalGenerator
{
    /// <summary>
    /// The second group keeps escapes as they are written, and \" does not end the text. The comma
    /// is optional here because Write checks it.
    /// </summary>
    static readonly Regex s_entry = new("^\"(\\w+)\": \"((?:[^\"\\\\]|\\\\.)*)\",?$", RegexOptions.CultureInvariant);

    /// <summary>
    /// Placeholders that become int parameters. A name that is neither here nor "NumberLong"
    /// becomes a string, without colour and without a say in the form.
    /// </summary>
    static readonly HashSet<string> s_numbers =
    [
        "ActivePlaytimeLimit", "Count", "CountMax", "Damage", "DamagePerSecond", "ErrorCode", "FrostDamagePct", "HpLimitPct",
        "KillLimit", "Length", "Level", "ModifierInt", "NodeCount", "NodeNumber", "NumEncounters", "NumEncountersTriggered",
        "Number", "Number2", "Power", "SkillLimit", "TimeWindow", "VoidDamagePct",
    ];

    static readonly DiagnosticDescriptor s_damaged =
        new("TEXT001", "Damaged text", "{0}", "Texts", DiagnosticSeverity.Error, isEnabledByDefault: true);

    public void Initialize(IncrementalGeneratorInitializationContext context)
    {
        var english = context.AdditionalTextsProvider
            .Where(file => file.Path.Replace('\\', '/').EndsWith("Loca/en.json"))
            .Select((file, cancel) => (file.Path, Text: file.GetText(cancel)?.ToString() ?? ""));

        context.RegisterSourceOutput(english, (output, file) => Write(output, file.Path, file.Text));
    }

    static void Write(SourceProductionContext output, string path, string english)
    {
        var texts = new Dictionary<string, string>();
        var keys = new StringBuilder();
        var lines = english.Split('\n');
        // The last line with a colon counts as the last entry, the only one that must end without
        // a comma.
        var last = Array.FindLastIndex(lines, line => line.Contains(':'));
        for (var i = 0; i < lines.Length; i++)
        {
            var line = lines[i].Trim();
            if (line is "{" or "}" or "") continue;

            var entry = s_entry.Match(line);
            var key = entry.Groups[1].Value;
            if (!entry.Success || texts.ContainsKey(key) || line.EndsWith(",") == (i == last))
            {
                var place = Location.Create(path, default, new LinePositionSpan(new(i, 0), new(i, lines[i].Length)));
                var fault = entry.Success && texts.ContainsKey(key)
                    ? $"The key {key} stands twice"
                    : "A line here is a key and its text: \"Key\": \"Text\", with a comma behind all but the last";
                output.ReportDiagnostic(Diagnostic.Create(s_damaged, place, fault));
                // Goes on after a fault, so that one build reports all damaged lines.
                continue;
            }
            texts.Add(key, entry.Groups[2].Value);
            keys.Append("    public const string ").Append(key).Append(" = \"").Append(key).Append("\";\n");
        }
        var accessors = new StringBuilder();
        foreach (var text in texts) Accessor(accessors, text.Key, text.Value);
        output.AddSource("Loca.g.cs", SourceText.From(
            $"namespace App;\npublic static partial class LocaId\n{{\n{keys}}}\npublic static partial class Loca\n{{\n{accessors}}}\n", Encoding.UTF8));
    }

    /// <summary>The English text stands above its accessor, where an editor shows it.</summary>
    static void Accessor(StringBuilder source, string key, string text)
    {
        // The ampersand goes first; the other way round, the one in "&lt;" would be escaped again.
        source.Append("    /// <summary>").Append(text.Replace("&", "&amp;").Replace("<", "&lt;")).Append("</summary>\n    public static string ").Append(key);

        // Pieces with an odd index stand between two dollar signs: "$Count$ of $CountMax$" splits
        // into "", Count, " of ", CountMax, "". A name used twice gives one parameter.
        var names = text.Split('$').Where((_, i) => i % 2 == 1).Distinct().ToList();
        if (names.Count > 0)
        {
            // Colours have defaults, and C# wants optional parameters behind all required ones.
            var colours = names.Where(IsNumber).Select(name => $"ColorInt? {name}Color = null");
            source.Append('(').Append(string.Join(", ", names.Select(name => $"{Type(name)} {name}").Concat(colours))).Append(')');
        }
        var counted = names.Where(IsNumber).ToList();
        // With two numbers neither can choose the form, so the plain lookup is used, as it is with
        // none.
        source.Append(counted.Count == 1 ? " => ConfigLoca.LookupCounted(\"" : " => ConfigLoca.Lookup(\"").Append(key).Append('"');
        if (counted.Count == 1) source.Append(", ").Append(counted[0]);
        foreach (var name in names)
            source.Append(", new(\"$").Append(name).Append("$\", ").Append(IsNumber(name) ? $"Numeral({name}, {name}Color)" : name).Append(')');
        source.Append(");\n");
    }

    static bool IsNumber(string name) => name == "NumberLong" || s_numbers.Contains(name);
    static string Type(string name) => name == "NumberLong" ? "long" : IsNumber(name) ? "int" : "string";
}
