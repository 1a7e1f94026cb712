using MessagePack;

namespace GameLogic;

[MessagePackObject]
public class MultiEntryOfferInstance
{
    [Key(0)] public IapMultiEntry Iap { get; set; }
    [Key(1)] public long StartTimestamp { get; set; }
    [Key(2)] public int TimesPurchased { get; set; }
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
}
