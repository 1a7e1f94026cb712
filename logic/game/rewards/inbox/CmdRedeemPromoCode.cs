/*
 * Carries the promo code to redeem, under union key 133.
 */
using MessagePack;

namespace GameLogic;

[UnionKey(133)]
[MessagePackObject]
public class CmdRedeemPromoCode : ClientInitiatedPlayerCommand
{
    [Key(6)] public string PromoKey { get; set; }
}
