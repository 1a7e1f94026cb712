/*
 * Describes a kind of boost: its texts, sprite, length, and perk or emblem border. BoostInstance
 * takes its perk from here, and CmdStartBoost its duration.
 */
namespace GameLogic;

/// <summary>A bonus that runs out: a perk for the hero, or a border for the guild's emblem.</summary>
public partial class BoostTemplate
{
    public BoostType Type { get; init; }
    [TextKey] public string Name { get; init; }
    [TextKey] public string Description { get; init; }
    public SpriteAtlasEntry Sprite { get; init; }
    public PerkInstance PerkInstance { get; init; }
    public long DurationSeconds { get; init; }
    public short? GuildEmblemBorderId { get; init; }

    public string NameLoca => ConfigLoca.Lookup(Name);

    public string DescriptionLoca
    {
        get
        {
            var text = ConfigLoca.Lookup(Description);
            // Without a perk there is no number to fill in, so the text is returned as it stands.
            if (PerkInstance == null) return text;

            var isScaled = PerkInstance.GetConfig().ModifierUsesScaledLootPercentage;
            // An unscaled modifier of 25 replaces the placeholder with "+25%"; a scaled one is
            // converted first.
            return text.Replace("$ModifierPct$", $"+{(isScaled ? ConfigLoot.FromScaledLootPercentage(PerkInstance.Modifier) : PerkInstance.Modifier)}%");
        }
    }

    public bool IsGuildBoost => GuildEmblemBorderId.HasValue;
}
