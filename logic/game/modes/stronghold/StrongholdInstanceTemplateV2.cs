/*
 * Describes one scheduled stronghold as an event, adding modifier, number and version to what its
 * base holds. Generate builds it from a schedule entry.
 */
using MessagePack;

namespace GameLogic;

[UnionKey(1)]
[MessagePackObject]
public class StrongholdInstanceTemplateV2 : LteInstanceTemplate
{
    [Key(3)] public DungeonModifierType DungeonModifier { get; set; }
    [Key(4)] public int StrongholdNumber { get; set; }
    [Key(5)] public int StrongholdVersion { get; set; }

    /// <summary>
    /// Only the event number comes from the caller; the rest is taken from the schedule.
    /// </summary>
    public static StrongholdInstanceTemplateV2 Generate(int eventNumber, ScheduledStrongholdTemplate schedule) => new()
    {
        EventNumber = eventNumber,
        StartTimeEpoch = schedule.StartTimeEpoch,
        EndTimeEpoch = schedule.EndTimeEpoch,
        DungeonModifier = schedule.DungeonModifier,
        StrongholdNumber = schedule.StrongholdNumber,
        StrongholdVersion = schedule.StrongholdVersion,
    };
}
