/*
 * Builds the table of week-long boosts and finds them by type. Champion makes the rows that carry
 * a perk, Border those that carry an emblem border, and GetTemplate reads the dictionary built
 * from both.
 */
namespace App;

/// <summary>Bonuses that run for a week: what champions of the modes win, and the borders of a guild's emblem.</summary>
public static class ConfigBoosts
{
    /// <summary>
    /// In seconds: 7 * 86,400 = 604,800.
    /// </summary>
    const long Week = 7 * 24 * 60 * 60;

    /// <summary>
    /// Has to stand above TemplatesByType, because static initialisers run in the order of the
    /// text.
    /// </summary>
    public static readonly List<BoostTemplate> Templates =
    [
        // One percent of these two is written as 100.
        Champion(BoostType.TournamentChampion, PerkType.TournamentChampion, 2500, "sprite_boost_tournamentchampion"),
        Border(BoostType.GuildEmblemBorderGold, GuildEmblemBorderId.Gold, "gold"),
        Border(BoostType.GuildEmblemBorderSilver, GuildEmblemBorderId.Silver, "silver"),
        Border(BoostType.GuildEmblemBorderBronze, GuildEmblemBorderId.Bronze, "bronze"),
        Champion(BoostType.RumbleChampion, PerkType.RumbleChampion, 2500, "sprite_boost_rumblechampion"),
        Champion(BoostType.BadlandsChampion, PerkType.BadlandsChampion, 50, "badlands_champion_badge"),
        Champion(BoostType.CarnivalKeyRegen, PerkType.CarnivalKeyRegen, 50, "key_booster_badge"),
    ];

    /// <summary>
    /// ToDictionary throws if two rows share a type.
    /// </summary>
    public static Dictionary<BoostType, BoostTemplate> TemplatesByType { get; set; } = Templates.ToDictionary(template => template.Type);

    /// <summary>
    /// Gives null for a type without a row.
    /// </summary>
    public static BoostTemplate GetTemplate(BoostType type) => TemplatesByType.GetValueOrDefault(type);

    /// <summary>
    /// The text keys come from the perk and not from the boost type: RumbleChampion gives
    /// PerkRumbleChampionName.
    /// </summary>
    static BoostTemplate Champion(BoostType type, PerkType perk, int modifier, string sprite) => new()
    {
        Type = type,
        Name = $"Perk{perk}Name",
        Description = $"Perk{perk}Description",
        Sprite = new("Menu", sprite),
        PerkInstance = new() { Type = perk, BaseModifier = modifier },
        DurationSeconds = Week,
    };

    /// <summary>
    /// Names differ by type, but the borders share one description. No PerkInstance is set.
    /// </summary>
    static BoostTemplate Border(BoostType type, short border, string metal) => new()
    {
        Type = type,
        Name = $"Boost{type}Name",
        Description = "BoostGuildEmblemBorderDescription",
        Sprite = new("GuildEmblem", $"guild_emblem_border_{metal}"),
        DurationSeconds = Week,
        GuildEmblemBorderId = border,
    };
}
