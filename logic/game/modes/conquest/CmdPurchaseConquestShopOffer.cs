/*
 * Carries an offer's refresh id in a client-initiated command, under union key 89.
 */
using MessagePack;

namespace GameLogic;

[UnionKey(89)]
[MessagePackObject]
public class CmdPurchaseConquestShopOffer : ClientInitiatedPlayerCommand
{
    [Key(6)] public int OfferRefreshId { get; set; }
}
