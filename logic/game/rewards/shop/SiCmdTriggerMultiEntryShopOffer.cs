/*
 * Data of a server command that describes one offer for a placement: what it gives, what it costs,
 * how long it lasts and how it looks.
 */
using MessagePack;

namespace GameLogic;

[UnionKey(9)]
[MessagePackObject]
public class SiCmdTriggerMultiEntryShopOffer : ServerInitiatedPlayerCommand
{
    [Key(8)] public IapMultiEntry Iap { get; set; }
    [Key(9)] public ShopOffers.IngamePlacement Placement { get; set; }
    /// <summary>
    /// An offer treats -1 as having no end.
    /// </summary>
    [Key(10)] public int DurationSeconds { get; set; }
    [Key(11)] public string LocalizedTitle { get; set; }
    [Key(12)] public string AvatarId { get; set; }
    [Key(13)] public int ValueStickerNumber { get; set; }
    [Key(14)] public int Priority { get; set; }
    [Key(15)] public string PromotionId { get; set; }
    [Key(16)] public bool AvatarShowOnlySpecialCosmetic { get; set; }
    [Key(17)] public int StackSize { get; set; }
    [Key(18)] public string AbTestTrackingParameter { get; set; }
    [Key(19)] public List<RewardBlueprint> IngameRewardBlueprints { get; set; }
    /// <summary>
    /// A KeyValuePair is a struct, so a price left unset is a default key with value 0, never null.
    /// </summary>
    [Key(20)] public KeyValuePair<ResourceType, long> IngamePrice { get; set; }
    [Key(21)] public int PointsRequired { get; set; }
    [Key(22)] public ulong StartDate { get; set; }
    [Key(23)] public SpriteAtlasEntry ShopCardBackground { get; set; }
}
