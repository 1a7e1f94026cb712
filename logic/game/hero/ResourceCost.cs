/*
 * Names a price as one resource type and its amount.
 */
using MessagePack;

namespace GameLogic;

[MessagePackObject]
public class ResourceCost
{
    [Key(0)] public ResourceType ResourceType { get; set; }
    [Key(1)] public long Amount { get; set; }
}
