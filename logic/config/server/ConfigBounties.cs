/*
 * Supplies bounty templates from a content table, together with the slots, refresh time and look
 * of each category. Lookups by id and by category go through two private indexes that are derived
 * from the template list on first use and then kept. A new template list must therefore be set
 * before the first lookup, because later changes don't reach an index that already exists.
 */
using MessagePack;
using static App.ConfigValues;

namespace App;

/// <summary>Bounties: goals of the day, by category.</summary>
[MessagePackObject]
public class ConfigBounties
{
    /// <summary>
    /// Building this index throws if two templates share an id, and asking for an unknown id throws
    /// too.
    /// </summary>
    Dictionary<short, BountyTemplate> m_bountyTemplatesById;
    Dictionary<BountyCategory, List<BountyTemplate>> m_bountyTemplatesByCategory;

    [Key(0)] public List<BountyTemplate> BountyTemplates { get; set; } = [.. ContentTable.Load<short, BountyTemplate>("Rewards/Bounties").Values];

    [Key(1)] public Dictionary<BountyCategory, BountyCategoryConfig> BountyCategoryConfigs { get; set; } = new()
    {
        [BountyCategory.UNSPECIFIED] = new(),
        [BountyCategory.BossChallenge] = new()
        {
            NumSlots = 2,
            RefreshTimerSeconds = 86400,
            TextHighlightColor = "#9CF3FF",
            BgSprite = MenuSprite("icon_backdrop_mystery"),
            BgColor = new(255, 255, 255),
            Icon = MenuSprite("sprite2_floater_chest_epic_closed"),
            Name = LocaId.BountyBossChallengeDefaultName,
            Description = LocaId.BountyBossChallengeDefaultDescription,
        },
        [BountyCategory.Gold] = new()
        {
            NumSlots = 2,
            RefreshTimerSeconds = 43200,
            TextHighlightColor = "#AC63DC",
            BgSprite = new("DungeonHud", "uix_container_tooltip"),
            BgColor = new(253, 249, 232),
        },
        [BountyCategory.Silver] = new()
        {
            NumSlots = 4,
            RefreshTimerSeconds = 14400,
            TextHighlightColor = "#AC63DC",
            BgSprite = new("DungeonHud", "uix_container_tooltip"),
            BgColor = new(240, 245, 244),
        },
    };

    /// <summary>
    /// Gold has settings above but isn't in this default list; having a configuration doesn't make
    /// a category active.
    /// </summary>
    [Key(2)] public List<BountyCategory> ActiveBountyCategories { get; set; } = [BountyCategory.Silver, BountyCategory.BossChallenge];

    /// <summary>Both indexes are built at the first question: the server's templates may replace ours before.</summary>
    public BountyTemplate GetTemplate(short id) => (m_bountyTemplatesById ??= BountyTemplates.ToDictionary(template => template.Id))[id];

    /// <summary>
    /// A category without templates has no group, so asking for it throws, even if it has a
    /// configuration. The returned list is the cached one: changing it changes later answers.
    /// </summary>
    public List<BountyTemplate> GetTemplatesForCategory(BountyCategory category) =>
        (m_bountyTemplatesByCategory ??= BountyTemplates.GroupBy(template => template.Category).ToDictionary(group => group.Key, group => group.ToList()))[category];
}
