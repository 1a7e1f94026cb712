/*
 * Carries the settings of one rumble to the commands that start or update it. Generate copies them
 * from a schedule entry, while the event number comes from the caller.
 */
using MessagePack;

namespace GameLogic;

[UnionKey(2)]
[MessagePackObject]
public class RumbleInstanceTemplate : LteInstanceTemplate
{
    [Key(3)] public DungeonModifierType DungeonModifier { get; set; }
    [Key(4)] public int RumbleNumber { get; set; }
    /// <summary>
    /// Copied into the instance on start and on each update, unlike RumbleNumber, which is set on
    /// start alone.
    /// </summary>
    [Key(5)] public int RumbleVersion { get; set; }

    public static RumbleInstanceTemplate Generate(int eventNumber, ScheduledRumbleTemplate schedule) => new()
    {
        EventNumber = eventNumber,
        StartTimeEpoch = schedule.StartTimeEpoch,
        EndTimeEpoch = schedule.EndTimeEpoch,
        DungeonModifier = schedule.DungeonModifier,
        RumbleNumber = schedule.RumbleNumber,
        RumbleVersion = schedule.RumbleVersion,
    };
}
