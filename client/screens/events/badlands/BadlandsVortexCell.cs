/*
 * Shows one vortex choice with icon, name and description, and hands itself to the click callback
 * so that the receiver can read Modifier.
 */
namespace View;

/// <summary>A vortex that can rage in the Badlands, or none.</summary>
public sealed class BadlandsVortexCell : RuleCell<BadlandsVortexCell>
{
    public DungeonModifierType Modifier { get; private set; }

    /// <summary>
    /// The check comes before the config lookup, so NONE and other modifiers that are no vortex get
    /// the "no modifier" text instead of being looked up.
    /// </summary>
    public static string NameOf(DungeonModifierType vortex) => IsVortex(vortex) ? ConfigDungeonModifiers.GetDungeonModifierConfig(vortex).NameLoca : Loca.BadlandsNoModifierName;

    public static SpriteAtlasEntry IconOf(DungeonModifierType vortex) => vortex switch
    {
        DungeonModifierType.FireVortex => ConfigUi.ELEMENT_TYPE_VISUAL_CONFIGS[ElementType.Fire].Sprite!,
        DungeonModifierType.FrostVortex => ConfigUi.ELEMENT_TYPE_VISUAL_CONFIGS[ElementType.Frost].Sprite!,
        DungeonModifierType.VoidVortex => ConfigUi.ELEMENT_TYPE_VISUAL_CONFIGS[ElementType.Void].Sprite!,
        _ => new("Menu", "icon_stat_attack"),
    };

    static bool IsVortex(DungeonModifierType type) => type is DungeonModifierType.FireVortex or DungeonModifierType.FrostVortex or DungeonModifierType.VoidVortex;

    public void Initialize(DungeonModifierType vortex, bool isActive, Action<BadlandsVortexCell> clicked)
    {
        Modifier = vortex;
        // A vortex whose config has no description shows an empty text rather than null.
        var description = IsVortex(vortex) ? ConfigDungeonModifiers.GetDungeonModifierConfig(vortex).DescriptionLoca ?? "" : Loca.BadlandsNoModifierDescription;
        Show(IconOf(vortex), NameOf(vortex), description, isActive, clicked);
    }
}
