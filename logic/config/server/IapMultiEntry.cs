/*
 * Sells a list of rewards as one product; the list starts empty.
 */
using MessagePack;

namespace GameLogic;

[UnionKey(1)]
[MessagePackObject]
public class IapMultiEntry : IapStoreProduct
{
    [Key(5)] public List<RewardBlueprint> RewardBlueprints { get; set; } = [];
    [Key(6)] public int StackSize { get; set; }
}
