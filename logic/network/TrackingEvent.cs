/*
 * Names a tracked event and holds its loosely typed payload; ClientTrackingSystem wraps it with a
 * session id and sequence number before it is sent.
 */
using MessagePack;

namespace App;

[MessagePackObject]
public class TrackingEvent
{
    [Key(0)] public string EventName { get; set; }
    [Key(1)] public Dictionary<string, object> Payload { get; set; }

    public static TrackingEvent CreateGameLoadEvent(long seconds) => new() { EventName = "game_load", Payload = new() { ["loadingtime_s"] = seconds } };

    /// <summary>
    /// A server time of 12 is written as the text "12000"; the stronghold number becomes text too,
    /// whereas the load time above stays a number.
    /// </summary>
    public static TrackingEvent CreateStrongholdJoined(long number) => new()
    {
        EventName = "stronghold", Payload = new() { ["$utc-stamp"] = $"{Binder.Time.ServerSynchronizedTime * 1000}", ["action"] = "joined", ["stronghold_id"] = $"{number}" },
    };
}
