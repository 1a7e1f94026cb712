/*
 * Holds a player's running carnival: its times, look, bonuses, tasks and shop cards, serialized
 * with MessagePack. The constructor copies settings and look from a template but not the tasks,
 * vendor slots or pass product, so Tasks, ShopVendorCards and RewardPassOffer have to be filled
 * separately. Inject must then link the tasks back to the carnival, and again after loading,
 * because that link isn't serialized. UpdateCarnivalSettings can run again on a live instance
 * without touching the tasks. Progress and notifier queries are answered by asking the tasks.
 */
using MessagePack;

namespace GameLogic;

[MessagePackObject]
public class CarnivalInstance
{
    public CarnivalInstance() { }

    public CarnivalInstance(CarnivalInstanceTemplate template)
    {
        UpdateCarnivalSettings(template);
        CarnivalNumber = template.CarnivalNumber;
        (BackgroundSprite, BannerSprite, ActivitiesBannerSprite) = (template.BackgroundSprite, template.BannerSprite, template.ActivitiesBannerSprite);
        (Title, TitleInActivities, Subtitle, CarnivalTitlePosition) = (template.Title, template.TitleInActivities, template.Subtitle, template.CarnivalTitlePosition);
        HostPetCosmeticId = template.HostPetCosmeticId;
        // Must follow UpdateCarnivalSettings, which sets the HostId tested here. A later update
        // doesn't repeat this replacement, so HostTemplate makes the same test on reading.
        if (!ConfigCarnival.HasHostTemplate(HostId)) HostId = ConfigCarnival.DefaultHostId;
    }

    [Key(0)] public long StartTimeEpoch { get; set; }
    [Key(1)] public long EndTimeEpoch { get; set; }
    [Key(2)] public List<CarnivalTaskInstance> Tasks { get; set; } = [];
    /// <summary>
    /// Null means that no pass is offered: tasks then report no unclaimed bonus reward, and
    /// claiming one is refused.
    /// </summary>
    [Key(3)] public CarnivalRewardPassOfferInstance RewardPassOffer { get; set; }
    [Key(4)] public List<VendorShopCard> ShopVendorCards { get; set; } = [];
    [Key(5)] public bool DropCarnivalTicketsFromSilverChests { get; set; }
    [Key(6)] public int CarnivalNumber { get; set; }
    [Key(7)] public CarnivalHostId HostId { get; set; }
    [Key(8)] public string HostPetCosmeticId { get; set; }
    [Key(9)] public LocaField Title { get; set; }
    [Key(10)] public SpriteAtlasEntry BackgroundSprite { get; set; }
    [Key(11)] public SpriteAtlasEntry BannerSprite { get; set; }
    [Key(12)] public ElementType BonusWeaponElementType { get; set; }
    [Key(13)] public int BonusWeaponDamagePercentage { get; set; }
    [Key(14)] public int KeyRegenerationBonusPercentage { get; set; }
    [Key(15)] public SpriteAtlasEntry ActivitiesBannerSprite { get; set; }
    [Key(16)] public LocaField TitleInActivities { get; set; }
    [Key(17)] public LocaField Subtitle { get; set; }
    /// <summary>
    /// Neither the constructor nor UpdateCarnivalSettings sets this, so it stays 0 until something
    /// else assigns it.
    /// </summary>
    [Key(18)] public int PlayerTier { get; set; }
    [Key(19)] public string Theme { get; set; }
    [Key(20)] public CarnivalTitlePosition CarnivalTitlePosition { get; set; }
    [Key(21)] public int CarnivalVersion { get; set; }
    [Key(22)] public string CarnivalId { get; set; }

    /// <summary>What the server may still change while the carnival is open.</summary>
    public void UpdateCarnivalSettings(CarnivalInstanceTemplate template)
    {
        (CarnivalId, CarnivalVersion, Theme) = (template.CarnivalId, template.CarnivalVersion, template.Theme);
        (StartTimeEpoch, EndTimeEpoch) = (template.StartTimeEpoch, template.EndTimeEpoch);
        // Stored as it comes, even when no host template exists for it.
        HostId = template.HostId;
        (BonusWeaponElementType, BonusWeaponDamagePercentage) = (template.BonusWeaponElementType, template.BonusWeaponDamagePercentage);
        KeyRegenerationBonusPercentage = template.KeyRegenerationBonusPercentage;
    }

    /// <summary>
    /// Falls back to the default host on reading and leaves HostId itself unchanged.
    /// </summary>
    [IgnoreMember] public CarnivalHostTemplate HostTemplate => ConfigCarnival.GetHostTemplate(ConfigCarnival.HasHostTemplate(HostId) ? HostId : ConfigCarnival.DefaultHostId);

    /// <summary>Without one there are no tickets.</summary>
    [IgnoreMember] public bool HasShop => ShopVendorCards.Exists(card => card != null);

    /// <summary>
    /// Needed before a task is asked for its bonus reward, since it finds the pass offer through
    /// this link. A task added later needs the link too.
    /// </summary>
    public void Inject()
    {
        foreach (var task in Tasks) task.CarnivalInstance = this;
    }

    /// <summary>
    /// The index may come from a client command, so one out of range gives null instead of an
    /// exception; CarnivalTaskCommand turns that null into a refusal.
    /// </summary>
    public CarnivalTaskInstance? GetTaskInstanceAtIndex(int idx) => idx >= 0 && idx < Tasks.Count ? Tasks[idx] : null;
    /// <summary>
    /// Gives -1 for a task that isn't in this carnival, which GetTaskInstanceAtIndex answers with
    /// null.
    /// </summary>
    public int GetIndexForTaskInstance(CarnivalTaskInstance task) => Tasks.IndexOf(task);
    /// <summary>
    /// With several tasks of one type, the earliest in the list wins.
    /// </summary>
    public CarnivalTaskInstance? GetFirstTaskInstance(TaskType type) => Tasks.Find(task => task.Template.Type == type);
    public bool HasTaskInstance(TaskType type) => GetFirstTaskInstance(type) != null;

    /// <summary>In its last second it has not ended yet.</summary>
    public bool HasEnded(long timeNow) => EndTimeEpoch < timeNow;
    /// <summary>
    /// Never negative. With an end of 1000 it gives 0 at 1000, although HasEnded turns true only at
    /// 1001.
    /// </summary>
    public long GetSecondsRemaining(long timeNow) => Math.Max(EndTimeEpoch - timeNow, 0);

    /// <summary>
    /// Averages the tasks with equal weight, whatever their requirements, and rounds down: 100, 50
    /// and 50 give 200 / 3 = 66. An empty list gives 0, which avoids a division by zero.
    /// </summary>
    public int GetTaskTotalProgressNormalized0100(StaticConfiguration sc, Player player, HeroStats? cachedStats) =>
        Tasks.Count == 0 ? 0 : Tasks.Sum(task => task.GetProgressNormalized0100(sc, player, cachedStats)) / Tasks.Count;

    /// <summary>A task is new, or has something to collect.</summary>
    public bool HasTaskNotifiers(StaticConfiguration sc, Player player, HeroStats? cachedStats) =>
        Tasks.Exists(task => !task.Inspected || task.CanBeCompleted(sc, player, cachedStats));

    public string GetTitleLoca() => Title == null ? ConfigLoca.Lookup(ConfigCarnival.DefaultTitle) : ConfigLoca.Lookup(Title);
    public string GetTitleInActivitiesLoca() =>
        TitleInActivities == null ? ConfigLoca.Lookup(ConfigCarnival.DefaultTitleInActivities) : ConfigLoca.Lookup(TitleInActivities);
    /// <summary>
    /// Unlike the two titles, a missing subtitle has no default text and comes out empty.
    /// </summary>
    public string GetSubtitleLoca() => Subtitle == null ? "" : ConfigLoca.Lookup(Subtitle);
}
