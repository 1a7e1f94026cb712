/*
 * Names the in-game offer that the player buys, by placement and promotion id.
 */
using MessagePack;

namespace GameLogic;

[UnionKey(113)]
[MessagePackObject]
public class CmdPurchaseIngameMultiEntryOffer : ClientInitiatedPlayerCommand
{
    [Key(6)] public ShopOffers.IngamePlacement Placement { get; set; }
    [Key(7)] public string PromotionId { get; set; }
}
