/*
 * Describes a fixed amount of a resource whose type comes from a loot table.
 */
using MessagePack;

namespace GameLogic;

[UnionKey(17)]
[MessagePackObject]
public class RewardBlueprintRandomResource : RewardBlueprint
{
    [Key(0)] public LootTable<ResourceType> LootTable { get; set; }
    [Key(1)] public long Amount { get; set; }
}
