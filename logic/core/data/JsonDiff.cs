/*
 * Compares two JSON trees by looking up each member of the source in the target, and returns the
 * differences as text, empty if none were found. Compare calls itself for nested objects and
 * alternates with its array overload, extending the path on the way down. CompareStrictly uses the
 * same walk below the top level, then adds extra top-level keys and a comparison of the printed
 * text. JsonUtils passes either one as a delegate, so their signatures have to stay alike.
 */
using System.Text;
using Newtonsoft.Json;
using Newtonsoft.Json.Linq;

namespace App;

/// <summary>Writes down where one record differs from another.</summary>
static class JsonDiff
{
    public static string Compare(JObject source, JObject target, string path)
    {
        var report = new StringBuilder();
        // Plain values wait here so that they stand together under one heading, after the reports
        // of nested members. With Gold 5 against 7 at path Player, the output is "Player", then "
        // Gold 5 != 7".
        var values = new List<string>();
        foreach (var (name, value) in source)
        {
            var place = path == "" ? name : $"{path}.{name}";
            if (!target.TryGetValue(name, out var other)) report.AppendLine($"Key {place} not found");
            else if (value is JObject inner) report.Append(other is JObject match ? Compare(inner, match, place) : $"Key {place} is not an object in target{Environment.NewLine}");
            else if (value is JArray array) report.Append(Compare(array, other as JArray ?? [], place));
            else if (!JToken.DeepEquals(value, other)) values.Add($"{name} {value} != {other}");
        }
        if (values.Count == 0) return report.ToString();

        report.AppendLine(path);
        foreach (var difference in values) report.AppendLine($"   {difference}");
        return report.ToString();
    }

    /// <summary>
    /// Goes by position and only as far as the source reaches; further elements of the target are
    /// not reported. Arrays directly inside arrays are compared as a whole.
    /// </summary>
    static string Compare(JArray source, JArray target, string path)
    {
        var report = new StringBuilder();
        for (var i = 0; i < source.Count; i++)
        {
            var place = $"{path}[{i}]";
            // Past the target's end an object is compared with an empty one, so each of its keys
            // is reported as not found. For [1, 2] against [1] at Slots the line is "Slots[1]: 2
            // != ".
            var other = i < target.Count ? target[i] : null;
            if (source[i] is JObject inner) report.Append(Compare(inner, other as JObject ?? [], place));
            else if (!JToken.DeepEquals(source[i], other ?? "")) report.AppendLine($"{place}: {source[i]} != {other}");
        }
        return report.ToString();
    }

    public static string CompareStrictly(JObject source, JObject target, string path)
    {
        var report = new StringBuilder();
        var values = new List<string>();
        foreach (var (name, value) in source)
        {
            var place = $"{path}.{name}";
            if (!target.TryGetValue(name, out var other)) report.AppendLine($"Key {place} not found in target");
            else if (value is JObject inner) report.Append(other is JObject match ? Compare(inner, match, place) : $"Key {place} is not an object in target{Environment.NewLine}");
            else if (value is JArray array) report.Append(Compare(array, other as JArray ?? [], place));
            else if (!JToken.DeepEquals(value, other)) values.Add($"{place}: {value} != {other}");
        }
        // The loop above sees only the source's keys, so the target's own need this second pass.
        foreach (var (name, _) in target)
            if (!source.ContainsKey(name)) values.Add($"Extra key {path}.{name} found in target");

        if (values.Count > 0) report.AppendLine($"Differences found at {path}:");
        foreach (var difference in values) report.AppendLine(difference);
        // Lookup by name can't see the order of members, nor extra keys deeper down; both show in
        // the printed text.
        return report.Append(CompareLines(source.ToString(Formatting.Indented), target.ToString(Formatting.Indented), path)).ToString();
    }

    /// <summary>
    /// Pairs lines by index, without realigning: one inserted line shifts those after it, and they
    /// are reported too wherever they differ from their new partner.
    /// </summary>
    static string CompareLines(string source, string target, string path)
    {
        if (source == target) return "";

        var report = new StringBuilder().AppendLine($"Serialized form mismatch at {path}.");
        var (own, other) = (Lines(source), Lines(target));
        for (var i = 0; i < Math.Max(own.Length, other.Length); i++)
        {
            var (a, b) = (own.ElementAtOrDefault(i) ?? "<missing>", other.ElementAtOrDefault(i) ?? "<missing>");
            if (a != b) report.AppendLine($"Difference at line {i + 1}:").AppendLine($"   Source: {a}").AppendLine($"   Target: {b}");
        }
        return report.ToString();
    }

    /// <summary>
    /// Splitting at either character cuts "\r\n" twice; dropping empty entries removes the blank
    /// line between.
    /// </summary>
    static string[] Lines(string text) => text.Split(['\r', '\n'], StringSplitOptions.RemoveEmptyEntries);
}
