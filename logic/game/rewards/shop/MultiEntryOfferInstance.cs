using MessagePack;

namespace GameLogic;

/// <summary>An offer to one player: rewards for money, for something he earns in the game, or for points.</summary>
[MessagePackObject]
public class MultiEntryOfferInstance : INamesContent
{
    /// <summary>What the store sells; null when the game itself does.</summary>
    [Key(0)] public IapMultiEntry Iap { get; set; }
    [Key(1)] public long StartTimestamp { get; set; }
    [Key(2)] public int TimesPurchased { get; set; }

    /// <summary>-1 has no end.</summary>
    [Key(3)] public int DurationSeconds { get; set; }
    [Key(4)] public string LocalizedTitle { get; set; }
    [Key(5)] public string AvatarId { get; set; }
    [Key(6)] public int ValueStickerNumber { get; set; }
    [Key(7)] public int Priority { get; set; }
    [Key(8)] public bool Inspected { get; set; }
    [Key(9)] public string PromotionId { get; set; }
    [Key(10)] public bool AvatarShowOnlySpecialCosmetic { get; set; }
    [Key(11)] public int StackSize { get; set; }
    [Key(12)] public string AbTestTrackingParameter { get; set; }
    [Key(13)] public KeyValuePair<ResourceType, long> IngamePrice { get; set; }
    [Key(14)] public List<RewardBlueprint> IngameRewardBlueprints { get; set; }
    [Key(15)] public int ViewCount { get; set; }
    [Key(16)] public int PointsRequired { get; set; }
    [Key(17)] public SpriteAtlasEntry ShopCardBackground { get; set; }

    /// <summary>What was just bought stays in sight until the next start.</summary>
    [IgnoreMember] public bool PurchasedDuringCurrentSession { get; set; }

    /// <summary>Where the shop shows it among others.</summary>
    [IgnoreMember] public int CarouselPosition { get; set; } = -1;

    public bool IsIap => Iap != null;
    public int StacksRemaining => Math.Max(StackSize - TimesPurchased, 0);
    public List<RewardBlueprint> GetRewardBlueprints() => Iap?.RewardBlueprints ?? IngameRewardBlueprints;

    public long SecondsRemaining(long timeNow) => StartTimestamp + DurationSeconds - timeNow;
    public bool HasEnded(long timeNow) => DurationSeconds != -1 && SecondsRemaining(timeNow) <= 0;
    public bool IsVisible(long timeNow) => !HasEnded(timeNow) && (StacksRemaining > 0 || PurchasedDuringCurrentSession);

    /// <summary>Nobody pays the whole price for a part of it.</summary>
    public bool IsKnown(StaticConfiguration sc, DynamicConfiguration dc) => PromotionValidator.ValidateRewardBlueprintList(GetRewardBlueprints(), sc, dc);

    public bool IsValid(StaticConfiguration sc, DynamicConfiguration dc) =>
        (string.IsNullOrEmpty(PromotionId) || !dc.KillSwitches.DisabledPromotions.Contains(PromotionId))
        && StackSize > 0 && StartTimestamp >= 0 && TimesPurchased >= 0 && ValueStickerNumber >= 0 && IngamePrice.Value >= 0
        && IsKnown(sc, dc) && PromotionValidator.ValidateAvatarId(AvatarId, sc);

    public void CountPurchase()
    {
        PurchasedDuringCurrentSession = Inspected = true;
        TimesPurchased++;
    }
}
