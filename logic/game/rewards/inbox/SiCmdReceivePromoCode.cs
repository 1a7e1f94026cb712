/*
 * Brings one promo code from the server, under union key 25.
 */
using MessagePack;

namespace GameLogic;

[UnionKey(25)]
[MessagePackObject]
public class SiCmdReceivePromoCode : ServerInitiatedPlayerCommand
{
    [Key(8)] public PromoCode PromoCode { get; set; }
}
