/*
 * Carries the placement and promotion id of an in-game offer that the player claims.
 */
using MessagePack;

namespace GameLogic;

[UnionKey(142)]
[MessagePackObject]
public class CmdClaimIngameMultiEntryOffer : ClientInitiatedPlayerCommand
{
    [Key(6)] public ShopOffers.IngamePlacement Placement { get; set; }
    [Key(7)] public string PromotionId { get; set; }
}
