using SkiaSharp;

namespace View;

/// <summary>Whose thing it is shows at a glance: cloth or metal, a second colour, the trim, and a sign.</summary>
readonly record struct Maker(SKColor Main, SKColor Second, SKColor Trim, string Sign)
{
    static readonly Lazy<Dictionary<string, Maker>> s_all = new(() =>
        ContentTable.Load("Icons/Makers").Rows.ToDictionary(row => row.Text("Maker"), Read, StringComparer.OrdinalIgnoreCase));

    public Tints Tints => new() { ["main"] = Main, ["second"] = Second, ["trim"] = Trim };

    public static Maker Find(string name) =>
        s_all.Value.TryGetValue(name, out var found) ? found : throw new KeyNotFoundException($"content/Icons/Makers.csv has no maker \"{name}\".");

    public static Maker? TryFind(string name) => s_all.Value.TryGetValue(name, out var found) ? found : null;

    static Maker Read(ContentRow row) => new(SKColor.Parse(row.Text("Main")), SKColor.Parse(row.Text("Second")), SKColor.Parse(row.Text("Trim")), row.Text("Sign"));
}
