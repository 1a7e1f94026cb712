/*
 * Describes a resource reward by size rather than by a fixed amount, with a multiplier, a rounding
 * step and a drift flag.
 */
using MessagePack;

namespace GameLogic;

[UnionKey(6)]
[MessagePackObject]
public class RewardBlueprintDynamicResource : RewardBlueprint
{
    [Key(0)] public ShopCardConfigResourceType ResourceType { get; set; }
    [Key(1)] public ResourceBundleSize Size { get; set; }
    [Key(2)] public bool UseDriftInSizing { get; set; }
    [Key(3)] public int RewardMultiplier { get; set; }
    [Key(4)] public int RoundToGranularity { get; set; }
}
