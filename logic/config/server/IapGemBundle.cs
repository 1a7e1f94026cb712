/*
 * Adds gem amounts and a bonus with an end time to a store product.
 */
using MessagePack;

namespace GameLogic;

[UnionKey(0)]
[MessagePackObject]
public class IapGemBundle : IapStoreProduct
{
    [Key(5)] public int Amount { get; set; }
    [Key(6)] public int BonusAmount { get; set; }
    [Key(7)] public long BonusEndTimeEpoch { get; set; }
}
