/*
 * Ties a shop placement and a promotion to the limits by which PromotedPopup decides whether to
 * show it.
 */
using MessagePack;

namespace App;

/// <summary>Shows one of the shop's offers on the map.</summary>
[MessagePackObject]
public class IapPopupAnnouncement : PromotedPopup
{
    [Key(0)] public ShopOffers.IngamePlacement Placement { get; set; }
    [Key(1)] public string PromotionId { get; set; }
    [Key(2)] public string PopupTitle { get; set; }
    [Key(3)] public SpriteAtlasEntry PopupBackgroundId { get; set; }
    [Key(4)] public int PopupShowCount { get; set; }
    /// <summary>
    /// In hours: 1.5 asks for 5400 seconds between two showings.
    /// </summary>
    [Key(5)] public float PopupCooldown { get; set; }

    protected override (string Id, int Times, float CooldownHours) Limit => (PromotionId ?? "", PopupShowCount, PopupCooldown);
}
