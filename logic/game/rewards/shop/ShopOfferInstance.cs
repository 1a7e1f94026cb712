/*
 * Holds one offer with its rewards, price and count of purchases, and checks it against the
 * configuration. ToCard builds a new MultiEntryOfferInstance that shares the reward list, prefers
 * Title over LocalizedTitle and has a duration of -1, so it does not run out.
 */
using MessagePack;

namespace GameLogic;

/// <summary>What a conquest offers besides its vendor's cards.</summary>
[MessagePackObject]
public class ShopOfferInstance
{
    [Key(0)] public int RefreshId { get; set; }
    [Key(1)] public string CreationHash { get; set; }
    [Key(2)] public List<RewardBlueprint> RewardBlueprints { get; set; } = [];
    [Key(3)] public KeyValuePair<ResourceType, long> Price { get; set; }
    [Key(4)] public int StackSize { get; set; }
    [Key(5)] public int TimesPurchased { get; set; }
    [Key(6)] public string LocalizedTitle { get; set; }
    [Key(7)] public string AvatarId { get; set; }
    [Key(8)] public int ValueStickerNumber { get; set; }
    [Key(9)] public bool Inspected { get; set; }
    [Key(10)] public LocaField Title { get; set; }
    [Key(11)] public string PromotionId { get; set; }
    [Key(12)] public bool AvatarShowOnlySpecialCosmetic { get; set; }

    /// <summary>
    /// Not serialized, so it is false again after loading.
    /// </summary>
    [IgnoreMember] public bool PurchasedDuringCurrentSession { get; set; }

    /// <summary>
    /// Never negative: a StackSize of 3 with 5 purchases gives 0, not -2.
    /// </summary>
    public int StacksRemaining => Math.Max(StackSize - TimesPurchased, 0);

    /// <summary>
    /// A sold-out offer is still valid, because the stack size is checked and not what remains of
    /// it.
    /// </summary>
    public bool IsValid(StaticConfiguration sc, DynamicConfiguration dc) =>
        StackSize > 0 && TimesPurchased >= 0 && ValueStickerNumber >= 0
        && PromotionValidator.ValidateRewardBlueprintList(RewardBlueprints, sc, dc) && PromotionValidator.ValidateAvatarId(AvatarId, sc);

    /// <summary>The same in the form in which all offers are shown.</summary>
    public MultiEntryOfferInstance ToCard() => new()
    {
        LocalizedTitle = Title == null ? LocalizedTitle : ConfigLoca.Lookup(Title), IngameRewardBlueprints = RewardBlueprints, IngamePrice = Price, StackSize = StackSize, TimesPurchased = TimesPurchased,
        AvatarId = AvatarId, AvatarShowOnlySpecialCosmetic = AvatarShowOnlySpecialCosmetic, ValueStickerNumber = ValueStickerNumber, Inspected = Inspected, PromotionId = PromotionId, DurationSeconds = -1,
    };
}
