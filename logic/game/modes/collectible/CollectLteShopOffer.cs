/*
 * Describes one offer of the event's shop, with its three prices, its reward and a count of
 * purchases.
 */
using MessagePack;

namespace GameLogic;

[MessagePackObject]
public class CollectLteShopOffer
{
    [Key(0)] public string SlotId { get; set; }
    [Key(1)] public long ItemACostAmount { get; set; }
    [Key(2)] public long ItemBCostAmount { get; set; }
    [Key(3)] public ResourceType ItemCCostType { get; set; }
    [Key(4)] public long ItemCCostAmount { get; set; }
    [Key(5)] public int StackSize { get; set; }
    [Key(6)] public int TimesPurchased { get; set; }
    [Key(7)] public RewardBlueprint RewardBlueprint { get; set; }

    /// <summary>
    /// Never negative: a StackSize of 10 with 3 purchases leaves 7, and with 12 it leaves 0, at
    /// which the purchase is refused.
    /// </summary>
    public int StacksRemaining => Math.Max(StackSize - TimesPurchased, 0);
}
