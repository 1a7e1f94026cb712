using System.Globalization;
using MessagePack;

namespace App;

/// <summary>
/// Something that happened, for the statistics of whoever runs the server. Its names, keys and forms are a contract: most
/// numbers travel as text, and some keys only where they mean something.
/// </summary>
[MessagePackObject]
public partial class TrackingEvent
{
    [Key(0)] public string EventName { get; set; }
    [Key(1)] public Dictionary<string, object> Payload { get; set; }

    /// <summary>An event of this moment. A value without a key is left out.</summary>
    static TrackingEvent Now(string name, params ReadOnlySpan<(string? Key, object? Value)> values)
    {
        var evt = new TrackingEvent { EventName = name, Payload = new() { ["$utc-stamp"] = Text(Binder.Time.ServerSynchronizedTime * 1000) } };
        return evt.With(values);
    }

    TrackingEvent With(params ReadOnlySpan<(string? Key, object? Value)> values)
    {
        foreach (var (key, value) in values)
            if (key != null) Payload[key] = value;
        return this;
    }

    /// <summary>Adds to an amount that is there already.</summary>
    public void AddOrMergeKey(string key, long amount)
    {
        if (!Payload.TryGetValue(key, out var known)) Payload[key] = amount;
        else if (known is long sum) Payload[key] = sum + amount;
    }

    static string Text(long number) => number.ToString(CultureInfo.InvariantCulture);
    static string Text(bool value) => value ? "true" : "false";
    static string? If(bool condition, string key) => condition ? key : null;

    /// <summary>"Legendary" becomes "legendary".</summary>
    internal static string Lower<T>(T value) where T : struct, Enum => $"{value}".ToLowerInvariant();

    /// <summary>"Ice Wall" becomes "IceWall".</summary>
    internal static string NameWithoutBlanks(string textKey) => ConfigLoca.LookupDefaultEnglish(textKey).Replace(" ", "");
}
