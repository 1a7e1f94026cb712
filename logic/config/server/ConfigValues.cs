/*
 * Turns short tuples into the curves, prices and loot tables of the configuration, with a new
 * value on each call, so that settings do not share one.
 */
namespace App;

/// <summary>Short forms in which the configuration writes its tables.</summary>
static class ConfigValues
{
    public static KeyValuePair<ResourceType, long> Price(ResourceType type, long amount) => new(type, amount);

    public static SegmentCurveInt Curve(params (int X, int Y)[] points) =>
        new() { Points = [.. points.Select(point => new KeyValuePair<int, int>(point.X, point.Y))] };

    /// <summary>
    /// Keeps the slopes in the order given, without sorting or checking them.
    /// </summary>
    public static StepCurveInt Steps(params (int Position, int Increment)[] slopes) =>
        new() { SlopesList = [.. slopes.Select(slope => new StepCurveIntSlope { Position = slope.Position, Increment = slope.Increment })] };

    /// <summary>
    /// Takes weights as they are; EventRewards.Draw refuses negative ones before it calls this.
    /// </summary>
    public static LootTable<T> Weighted<T>(params (T Value, int Weight)[] entries) =>
        new() { Entries = [.. entries.Select(entry => new LootTableEntry<T> { Value = entry.Value, Weight = entry.Weight })] };

    public static LootTable<T> Only<T>(T value, int weight = 1) => Weighted((value, weight));

    public static SpriteAtlasEntry MenuSprite(string sprite) => new("Menu", sprite);
}
