using System.Collections.Generic;
using System.IO;
using System.Linq;
using System.Text;
using System.Text.RegularExpressions;
using Microsoft.CodeAnalysis;
using Microsoft.CodeAnalysis.Text;

namespace Generators;

/// <summary>
/// Makes two members for each text in content/Loca/en.json: its key, App.LocaId.UnitDaysShort, and the text in the player's
/// language, App.Loca.UnitDaysShort(3). A placeholder of the text becomes a parameter; numbers can be coloured.
/// </summary>
[Generator]
public sealed class Texts : IIncrementalGenerator
{
    static readonly Regex s_entry = new("^\\s*\"(\\w+)\"\\s*:\\s*\"(.*)\"\\s*,?\\s*$", RegexOptions.Multiline);
    static readonly Regex s_placeholder = new("\\$([A-Za-z0-9]+)\\$");

    static readonly HashSet<string> s_numbers =
    [
        "ActivePlaytimeLimit", "Count", "CountMax", "Damage", "DamagePerSecond", "ErrorCode", "FrostDamagePct", "HpLimitPct",
        "KillLimit", "Length", "Level", "ModifierInt", "NodeCount", "NodeNumber", "NumEncounters", "NumEncountersTriggered",
        "Number", "Number2", "Power", "SkillLimit", "TimeWindow", "VoidDamagePct",
    ];

    public void Initialize(IncrementalGeneratorInitializationContext context)
    {
        var english = context.AdditionalTextsProvider
            .Where(file => file.Path.Replace('\\', '/').EndsWith("Loca/en.json"))
            .Select((file, cancel) => file.GetText(cancel)?.ToString() ?? "");

        context.RegisterSourceOutput(english, (output, text) => output.AddSource("Loca.g.cs", SourceText.From(Write(text), Encoding.UTF8)));
    }

    static string Write(string english)
    {
        var keys = new StringBuilder();
        var accessors = new StringBuilder();
        foreach (Match entry in s_entry.Matches(english))
        {
            var key = entry.Groups[1].Value;
            keys.AppendLine($"    public const string {key} = \"{key}\";");
            accessors.AppendLine("    " + Accessor(key, entry.Groups[2].Value));
        }
        return $"namespace App;\npublic static partial class LocaId\n{{\n{keys}}}\npublic static partial class Loca\n{{\n{accessors}}}\n";
    }

    static string Accessor(string key, string text)
    {
        var names = s_placeholder.Matches(text).Cast<Match>().Select(match => match.Groups[1].Value).Distinct().ToList();
        if (names.Count == 0) return $"public static string {key} => ConfigLoca.Lookup(\"{key}\");";

        var parameters = names.Select(name => $"{Type(name)} {name}")
            .Concat(names.Where(IsNumber).Select(name => $"ColorInt? {name}Color = null"));
        var pairs = names.Select(name => $"new(\"${name}$\", {(IsNumber(name) ? $"Numeral({name}, {name}Color)" : name)})");
        return $"public static string {key}({string.Join(", ", parameters)}) => ConfigLoca.Lookup(\"{key}\", {string.Join(", ", pairs)});";
    }

    static bool IsNumber(string name) => name == "NumberLong" || s_numbers.Contains(name);
    static string Type(string name) => name == "NumberLong" ? "long" : IsNumber(name) ? "int" : "string";
}
