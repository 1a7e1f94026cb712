/*
 * Holds the survival settings of a schedule, which SurvivalInstanceTemplate.Generate copies one by
 * one into the template of an event.
 */
using MessagePack;

namespace GameLogic;

[MessagePackObject]
public class ScheduledSurvivalTemplate : ScheduledLteTemplate
{
    [Key(2)] public DungeonModifierType DungeonModifier { get; set; }
    [Key(3)] public string BossId { get; set; }
    [Key(4)] public int SurvivalNumber { get; set; }
    [Key(5)] public int SurvivalVersion { get; set; }
}
