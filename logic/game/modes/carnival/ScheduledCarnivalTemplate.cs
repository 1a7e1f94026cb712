/*
 * Holds the planned side of a carnival: its look, host, bonuses and pass product, next to the
 * start and duration it inherits. CarnivalInstanceTemplate.Generate copies these values and adds
 * the tasks of a CarnivalTemplate.
 */
using MessagePack;

namespace GameLogic;

[MessagePackObject]
public class ScheduledCarnivalTemplate : ScheduledLteTemplate
{
    [Key(2)] public string TemplateKey { get; set; }
    [Key(3)] public string IapRewardPassQuorvProductId { get; set; }
    /// <summary>
    /// When false, Generate leaves the vendor's offers empty, even if the carnival template
    /// configures slots.
    /// </summary>
    [Key(4)] public bool VendorEnabled { get; set; }
    [Key(5)] public long TaskCompletionGemCost { get; set; }
    [Key(6)] public CarnivalHostId HostId { get; set; }
    [Key(7)] public string HostPetCosmeticId { get; set; }
    [Key(8)] public LocaField Title { get; set; }
    [Key(9)] public SpriteAtlasEntry BackgroundSprite { get; set; }
    [Key(10)] public SpriteAtlasEntry BannerSprite { get; set; }
    [Key(11)] public ElementType BonusWeaponElementType { get; set; }
    [Key(12)] public int BonusWeaponDamagePercentage { get; set; }
    [Key(13)] public int KeyRegenerationBonusPercentage { get; set; }
    [Key(14)] public SpriteAtlasEntry ActivitiesBannerSprite { get; set; }
    [Key(15)] public LocaField TitleInActivities { get; set; }
    [Key(16)] public LocaField Subtitle { get; set; }
    /// <summary>
    /// Becomes Theme in the instance template, and from there in the CarnivalInstance.
    /// </summary>
    [Key(17)] public string CarnivalTheme { get; set; }
    [Key(18)] public CarnivalTitlePosition CarnivalTitlePosition { get; set; }
    [Key(19)] public string CarnivalId { get; set; }
    [Key(20)] public int CarnivalVersion { get; set; }
    [Key(21)] public int CarnivalNumber { get; set; }
}
