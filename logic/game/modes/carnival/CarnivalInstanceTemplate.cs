/*
 * Describes one concrete carnival, ready to be sent in a start command and turned into a
 * CarnivalInstance. Generate merges two sources: the CarnivalTemplate gives tasks and vendor
 * slots, the schedule gives times, look, host and bonuses. Vendor offers are rolled here, from a
 * random source seeded with the event number, so that the result holds finished offers and not the
 * rules for them.
 */
using MessagePack;

namespace GameLogic;

[UnionKey(4)]
[MessagePackObject]
public class CarnivalInstanceTemplate : LteInstanceTemplate
{
    /// <summary>
    /// Keys start at 3 because the class shares its key range with its base class; a new key must
    /// collide with neither.
    /// </summary>
    [Key(3)] public List<CarnivalTaskInstance> Tasks { get; set; }
    [Key(4)] public List<VendorLootTableEntry> VendorSlotContents { get; set; } = [];
    [Key(5)] public string IapRewardPassQuorvProductId { get; set; }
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
    [Key(17)] public string Theme { get; set; }
    [Key(18)] public CarnivalTitlePosition CarnivalTitlePosition { get; set; }
    [Key(19)] public string CarnivalId { get; set; }
    [Key(20)] public int CarnivalVersion { get; set; }
    [Key(21)] public int CarnivalNumber { get; set; }

    /// <param name="eventNumber">Decides what the vendor offers.</param>
    public static CarnivalInstanceTemplate Generate(
        int eventNumber, CarnivalTemplate template, ScheduledCarnivalTemplate scheduledCarnivalTemplate, ConfigCarnivalGlobalDynamic configCarnivalDynamic)
    {
        // The same event number gives the same seed. All slots draw from this one source in list
        // order, so adding or reordering slots also changes what later slots roll.
        var (schedule, rand) = (scheduledCarnivalTemplate, new SynchronizedRandom((uint)eventNumber));
        // The end is computed from the duration: a start of 1000 and 604800 seconds end at 605800.
        // Tasks are deep-copied because commands write flags such as Inspected and Completed into
        // them, and these must not reach the shared template. The dynamic configuration is read
        // only when the vendor is enabled, so an empty one will do otherwise. Bonuses come from
        // the schedule, not from the fields of the same name in the template.
        return new()
        {
            EventNumber = eventNumber,
            CarnivalId = schedule.CarnivalId,
            CarnivalVersion = schedule.CarnivalVersion,
            CarnivalNumber = schedule.CarnivalNumber,
            StartTimeEpoch = schedule.StartTimeEpoch,
            EndTimeEpoch = schedule.StartTimeEpoch + schedule.DurationSeconds,
            Tasks = MsgPackUtils.DeepCopy(template.Tasks),
            VendorSlotContents = !schedule.VendorEnabled ? []
                : template.ShopVendorSlotConfigs.ConvertAll(slot => LteVendor.RollSlot(configCarnivalDynamic.VendorSlotTemplates[slot.TemplateId], slot.CostType, slot.CostAmount, slot.StackSize, rand)),
            BackgroundSprite = schedule.BackgroundSprite,
            BannerSprite = schedule.BannerSprite,
            ActivitiesBannerSprite = schedule.ActivitiesBannerSprite,
            IapRewardPassQuorvProductId = schedule.IapRewardPassQuorvProductId,
            HostId = schedule.HostId,
            HostPetCosmeticId = schedule.HostPetCosmeticId,
            Title = schedule.Title,
            TitleInActivities = schedule.TitleInActivities,
            Subtitle = schedule.Subtitle,
            BonusWeaponElementType = schedule.BonusWeaponElementType,
            BonusWeaponDamagePercentage = schedule.BonusWeaponDamagePercentage,
            KeyRegenerationBonusPercentage = schedule.KeyRegenerationBonusPercentage,
            Theme = schedule.CarnivalTheme,
            CarnivalTitlePosition = schedule.CarnivalTitlePosition,
        };
    }
}
