/*
 * Data of a dynamic shop card that carries its reward blueprint ready-made.
 */
using MessagePack;

namespace GameLogic;

[UnionKey(5)]
[MessagePackObject]
public class ShopCardGenericConfig : DynamicShopCardConfig
{
    [Key(2)] public RewardBlueprint RewardBlueprint { get; set; }
}
