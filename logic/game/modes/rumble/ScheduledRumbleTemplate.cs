/*
 * A schedule entry for one rumble, from which RumbleInstanceTemplate.Generate fills its template.
 */
using MessagePack;

namespace GameLogic;

[MessagePackObject]
public class ScheduledRumbleTemplate : ScheduledLteTemplate
{
    [Key(2)] public DungeonModifierType DungeonModifier { get; set; }
    [Key(3)] public int RumbleNumber { get; set; }
    [Key(4)] public int RumbleVersion { get; set; }
}
