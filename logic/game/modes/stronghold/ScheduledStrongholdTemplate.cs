/*
 * A schedule entry for one stronghold, with its modifier, number and version beside the inherited
 * timing.
 */
using MessagePack;

namespace GameLogic;

[MessagePackObject]
public class ScheduledStrongholdTemplate : ScheduledLteTemplate
{
    [Key(2)] public DungeonModifierType DungeonModifier { get; set; }
    [Key(3)] public int StrongholdNumber { get; set; }
    [Key(4)] public int StrongholdVersion { get; set; }
}
