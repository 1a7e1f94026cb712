/*
 * Describes one survival event for the commands that start or update it. Generate fills it from a
 * schedule.
 */
using MessagePack;

namespace GameLogic;

[UnionKey(6)]
[MessagePackObject]
public class SurvivalInstanceTemplate : LteInstanceTemplate
{
    [Key(3)] public DungeonModifierType DungeonModifier { get; set; }
    [Key(4)] public string BossId { get; set; }
    [Key(5)] public int SurvivalNumber { get; set; }
    [Key(6)] public int SurvivalVersion { get; set; }

    /// <summary>
    /// EventNumber comes from the argument and SurvivalNumber from the schedule, so they can
    /// differ; StartSurvival gives both the same value.
    /// </summary>
    public static SurvivalInstanceTemplate Generate(int eventNumber, ScheduledSurvivalTemplate schedule) => new()
    {
        EventNumber = eventNumber,
        StartTimeEpoch = schedule.StartTimeEpoch,
        EndTimeEpoch = schedule.EndTimeEpoch,
        DungeonModifier = schedule.DungeonModifier,
        BossId = schedule.BossId,
        SurvivalNumber = schedule.SurvivalNumber,
        SurvivalVersion = schedule.SurvivalVersion,
    };
}
