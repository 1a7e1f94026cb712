/*
 * Declares the keyed fields in which the server sends a purchase: rewards, blueprints and product
 * id.
 */
using MessagePack;

namespace GameLogic;

[UnionKey(3)]
[MessagePackObject]
public class SiCmdReceiveIapPurchaseRewards : ServerInitiatedPlayerCommand
{
    [Key(8)] public List<ShopEntry> Rewards { get; set; }
    [Key(9)] public List<RewardBlueprint> RewardBlueprints { get; set; }
    [Key(10)] public string ProductId { get; set; }
}
