/*
 * Task for opening chests of one ChestType, serialized under key 0.
 */
using MessagePack;

namespace GameLogic;

[UnionKey(13)]
[MessagePackObject]
public class OpenChestsTask : TaskTemplate
{
    [Key(0)] public ChestType ChestType { get; set; }
}
