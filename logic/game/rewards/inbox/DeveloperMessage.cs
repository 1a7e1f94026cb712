/*
 * Holds one message to the player with its texts, picture, link and possible gifts, together with
 * what the player has done with it. Inspected and RewardsClaimed are separate marks, so a message
 * can be read while its rewards still wait. The Find methods check avatar, item and rewards
 * against the configuration.
 */
using MessagePack;

namespace GameLogic;

[MessagePackObject]
public class DeveloperMessage
{
    [Key(0)] public long Timestamp { get; set; }
    [Key(1)] public bool ShowBannerPopup { get; set; }
    [Key(2)] public bool Inspected { get; set; }
    [Key(3)] public bool RewardsClaimed { get; set; }
    [Key(4)] public string LocalizedTitle { get; set; }
    [Key(5)] public string LocalizedText { get; set; }
    [Key(6)] public string LocalizedTextShort { get; set; }
    [Key(7)] public SpriteAtlasEntry ImageSprite { get; set; }
    [Key(8)] public List<RewardBlueprint> RewardBlueprints { get; set; }
    [Key(9)] public string AvatarId { get; set; }
    [Key(10)] public string ItemId { get; set; }
    [Key(11)] public string DeepLinkTarget { get; set; }
    [Key(12)] public string DeepLinkLocalizedText { get; set; }

    public bool HasRewards => RewardBlueprints is { Count: > 0 };
    /// <summary>
    /// Without rewards this is false even while RewardsClaimed is false, so a plain letter never
    /// counts as waiting.
    /// </summary>
    public bool HasUnclaimedRewards => HasRewards && !RewardsClaimed;

    // A letter may name what only a newer version of the game knows. Then it comes without that.
    public string? FindAvatarId(StaticConfiguration sc) => !string.IsNullOrEmpty(AvatarId) && PromotionValidator.ValidateAvatarId(AvatarId, sc) ? AvatarId : null;
    /// <summary>
    /// Nothing is tested beforehand here: the validator judges a null id too.
    /// </summary>
    public string? FindItemId(StaticConfiguration sc) => PromotionValidator.ValidateItemId(ItemId, optional: false, sc) ? ItemId : null;
    public IReadOnlyList<RewardBlueprint> FindRewards(StaticConfiguration sc, DynamicConfiguration dc) => PromotionValidator.FindKnown(RewardBlueprints, sc, dc);
}
