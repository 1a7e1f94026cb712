namespace View;

/// <summary>A vortex that can rage in the Badlands, or none.</summary>
public sealed class BadlandsVortexCell : Component
{
    const float TextWidth = 430;

    Action<BadlandsVortexCell>? m_clicked;
    Image m_icon, m_selected;
    Text m_title, m_description;
    PrettyButton m_select;

    public DungeonModifierType Modifier { get; private set; }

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
        (Modifier, m_clicked) = (vortex, clicked);
        m_icon.Sprite = Sprites.Find(IconOf(vortex));
        m_title.Value = NameOf(vortex).ToUpperLoca();
        m_title.Sized(42, TextWidth);
        m_description.Value = IsVortex(vortex) ? ConfigDungeonModifiers.GetDungeonModifierConfig(vortex).DescriptionLoca ?? "" : Loca.BadlandsNoModifierDescription;
        m_selected.Object.ActiveSelf = isActive;
        m_select.Object.ActiveSelf = !isActive;
    }

    internal static BadlandsVortexCell Make() => Ui.Part<BadlandsVortexCell>(cell =>
    [
        Ui.Card(
            cell.m_icon = Ui.Icon(null, 130),
            Ui.Column(6, cell.m_title = Ui.Label().Heavy(), cell.m_description = Ui.Story().Aligned(Align.Left).Wrapped(TextWidth)).Gather(Align.Left).Grow(),
            cell.m_select = Ui.Button(Loca.UiPromptActivate.ToUpperLoca(), () => cell.m_clicked?.Invoke(cell)).With(static button => button.Text!.Sized(38)),
            cell.m_selected = Ui.Icon("icon_mini_checkmark", 90)).Wide(),
    ]).Wide();
}
