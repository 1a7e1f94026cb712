/*
 * Describes a promo code with its promotion, time span and rewards, and whether the player has
 * claimed it.
 */
using MessagePack;

namespace GameLogic;

[MessagePackObject]
public class PromoCode
{
    [Key(0)] public string PromotionId { get; set; }
    [Key(1)] public long TimestampStart { get; set; }
    [Key(2)] public long TimestampEnd { get; set; }
    [Key(3)] public string PromoKey { get; set; }
    [Key(4)] public bool PromoClaimed { get; set; }
    [Key(5)] public List<RewardBlueprint> RewardBlueprints { get; set; }
}
