/*
 * Stores the player's title instances by id, and apart from them the worn title as an id with a
 * tier. The worn one is resolved through the dictionary when asked for, so its instance can be
 * null although a title is set. Other queries search for titles that are ready for their next
 * tier, and Inject prepares the achievements after loading.
 */
using MessagePack;

namespace GameLogic;

/// <summary>What the player has achieved towards each title, and the one that he shows.</summary>
[MessagePackObject]
public class Titles
{
    [Key(0)] public Dictionary<short, TitleInstance> Instances { get; set; } = [];
    [Key(1)] public TitleInfo? EquippedTitle { get; set; }

    public void Inject()
    {
        foreach (var title in Instances.Values) title.Inject();
    }

    public TitleInstance? GetInstance(short id) => Instances.GetValueOrDefault(id);
    public bool HasInstance(short id) => Instances.ContainsKey(id);
    public TitleInstance? GetEquippedInstance() => EquippedTitle is { } title ? GetInstance(title.TitleId) : null;
    public int CountUnlockedTitles() => Instances.Values.Count(title => title.IsUnlocked());

    /// <summary>
    /// The order of ActiveTitles decides which title comes first. Ids without an instance are
    /// skipped.
    /// </summary>
    public TitleInstance? GetFirstUnlockableInstance()
    {
        foreach (var id in ConfigTitles.ActiveTitles)
            if (GetInstance(id) is { } title && title.CanUnlockNextTier()) return title;
        return null;
    }

    /// <summary>
    /// Notifies when a next tier is ready or an achievement of the tier in progress can be
    /// completed now. Titles without a template are left out, and the kill switch silences all.
    /// </summary>
    public bool HasNotifiers(PlayerState state, DynamicConfiguration dc, StaticConfiguration sc, long now) => !dc.KillSwitches.TitlesDisabled
        && Instances.Values.Where(title => title.Template != null).Any(title => title.CanUnlockNextTier() || title.HasCompletableAchievementInstance(title.GetInProgressTier(), state, sc, now));

    /// <summary>
    /// Either the campaign node or the tutorial is enough.
    /// </summary>
    public static bool IsFeatureUnlocked(Player player, DynamicConfiguration dc) =>
        player.CampaignV2.HasCompletedNode(dc.UnlockUdi.BountiesAndTitlesUnlockUdi) || player.Tutorials.CompletedTutorials.Contains("CT001");
}

[MessagePackObject]
public record struct TitleInfo : INamesContent
{
    [Key(0)] public short TitleId;
    [Key(1)] public int Tier;

    public TitleInfo(short titleId, int tier = 0) => (TitleId, Tier) = (titleId, tier);

    /// <summary>
    /// Checks the id only, not whether the tier exists.
    /// </summary>
    public readonly bool IsKnown(StaticConfiguration sc, DynamicConfiguration dc) => ConfigTitles.GetTemplate(TitleId) != null;
    /// <summary>
    /// Title 12 at tier 2 gives "12_2".
    /// </summary>
    public override readonly string ToString() => $"{TitleId}_{Tier}";
}
