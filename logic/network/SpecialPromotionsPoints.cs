/*
 * Holds three signed point totals in slots 0 to 2 and three unsigned reset dates in slots 3 to 5.
 */
using MessagePack;

namespace GameLogic;

[MessagePackObject]
public class SpecialPromotionsPoints
{
    [Key(0)] public long CurrencyPoints { get; set; }
    [Key(1)] public long GemsPoints { get; set; }
    [Key(2)] public long TokenPoints { get; set; }
    [Key(3)] public ulong TopupRewardsResetDate { get; set; }
    [Key(4)] public ulong DailySpecialResetDate { get; set; }
    [Key(5)] public ulong GemShopResetDate { get; set; }
}
