/*
 * Carries a stronghold's number, time span and single modifier as serialised data, without logic
 * of its own.
 */
using MessagePack;

namespace GameLogic;

[MessagePackObject]
public class StrongholdInstanceTemplate
{
    [Key(0)] public int StrongholdNumber { get; set; }
    [Key(1)] public long StartTimeEpoch { get; set; }
    [Key(2)] public long EndTimeEpoch { get; set; }
    [Key(3)] public DungeonModifierType DungeonModifier { get; set; }
}
