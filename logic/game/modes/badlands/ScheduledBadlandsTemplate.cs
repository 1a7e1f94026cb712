/*
 * Extends a scheduled event with the Badlands season and version, which the instance template
 * copies from it.
 */
using MessagePack;

namespace GameLogic;

[MessagePackObject]
public class ScheduledBadlandsTemplate : ScheduledLteTemplate
{
    [Key(2)] public int BadlandsSeason { get; set; }
    [Key(3)] public int BadlandsVersion { get; set; }
}
