/*
 * Holds the texts, texture and flags of a popup with a front and a back. PromotedPopup decides
 * from PromoId, Times and Cooldown whether it may appear, once PrepareInfo has loaded the earlier
 * showings. UpdateDisplayInfo counts a showing and saves it on the device under PromoId.
 */
using MessagePack;

namespace App;

/// <summary>Invites to the carnival and its pass.</summary>
[MessagePackObject]
public class PopupAnnouncement : PromotedPopup
{
    [Key(0)] public string Type { get; set; } = "";
    /// <summary>
    /// With 3, the popup stops being due when DisplayCount reaches 3; with 0 it is never due.
    /// </summary>
    [Key(1)] public int Times { get; set; }
    /// <summary>
    /// In hours: 0.5 asks for 1800 seconds since the last showing.
    /// </summary>
    [Key(2)] public float Cooldown { get; set; }
    [Key(3)] public string PromoId { get; set; } = "";
    [Key(4)] public string TextureUrl { get; set; } = "";
    [Key(5)] public string TextureName { get; set; } = "";
    [Key(6)] public string LocalizationJson { get; set; } = "";
    [Key(7)] public bool OverrideCarnival { get; set; }
    [Key(8)] public string LocalizedFrontTitle { get; set; }
    [Key(9)] public string LocalizedFrontShortDesc1 { get; set; }
    [Key(10)] public string LocalizedFrontShortDesc2 { get; set; }
    [Key(11)] public string LocalizedFrontAllPlayerItemsTitle { get; set; }
    [Key(12)] public string LocalizedFrontEventNewsTitle { get; set; }
    [Key(13)] public string LocalizedFrontEventNewsSubtitle { get; set; }
    [Key(14)] public string LocalizedBackTitle { get; set; }
    [Key(15)] public string LocalizedBackRewardPassTitle { get; set; }
    [Key(16)] public string LocalizedBackRewardPassDescription { get; set; }
    [Key(17)] public string SpecialRewardProprieties { get; set; } = "";
    [Key(18)] public bool SpecialReward { get; set; }

    protected override (string Id, int Times, float CooldownHours) Limit => (PromoId ?? "", Times, Cooldown);
}
