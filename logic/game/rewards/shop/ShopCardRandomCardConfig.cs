using MessagePack;

namespace GameLogic;

[UnionKey(3)]
[MessagePackObject]
public class ShopCardRandomCardConfig : DynamicShopCardConfig
{
    [Key(2)] public PreferredCardOwnershipType PreferredPlayerOwnership { get; set; }
    [Key(3)] public LootTable<RewardCategory> CardType { get; set; }
    [Key(4)] public int Amount { get; set; }
}
