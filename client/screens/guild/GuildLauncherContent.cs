/*
 * Shows a player without a guild some emblems, the benefits, and either the search and create
 * buttons or the reason why guilds are closed. Layout makes the emblem cells once, through Emblem,
 * which also collects them in m_emblems. OnPreShow gives them new emblems and calls Reconstruct,
 * which chooses between buttons and reason.
 */
namespace View;

/// <summary>Tells whoever has no guild what one is good for, and leads into one.</summary>
public sealed class GuildLauncherContent : MenuContent
{
    readonly List<GuildEmblemCell> m_emblems = [];
    LinearLayout m_open;
    Text m_closed;

    protected override void OnPreShow(object? parameter)
    {
        // Done here and not in Reconstruct, so the emblems stay the same when the screen is drawn
        // again while open.
        foreach (var emblem in m_emblems) emblem.Initialize(GuildSettingsPopupContent.RollEmblem(default));
        Reconstruct();
    }

    public override void Reconstruct()
    {
        var state = ClientFeatureState.Guilds(App.Binder.DynamicConfig);
        // One of the two is shown: the buttons when the state is Enabled, the explanation in any
        // other state.
        m_open.Object.ActiveSelf = state == FeatureState.Enabled;
        m_closed.Object.ActiveSelf = state != FeatureState.Enabled;
        m_closed.Value = MenuHelpers.ExplainClosed(state) ?? "";
    }

    /// <summary>
    /// Called from within Layout's tree; a cell made without it would get no emblem in OnPreShow.
    /// </summary>
    GuildEmblemCell Emblem(float size)
    {
        m_emblems.Add(GuildEmblemCell.Make(size));
        return m_emblems[^1];
    }

    /// <summary>
    /// The fourth benefit's icon is read from the chest configuration, which must be there when the
    /// layout is built.
    /// </summary>
    [Template("Assets/Menu/GuildLauncherContent")]
    static SceneObject Layout() => Ui.Screen<GuildLauncherContent>(screen =>
    [
        Ui.Backdrop(Scenery.Hall),
        Ui.Column(46,
            Ui.Plate(Loca.GuildsTitle),
            Ui.Stack(Ui.Rays(Tone.Gold, 1000, 0.2f), Ui.Row(10, screen.Emblem(250), screen.Emblem(390), screen.Emblem(250)).Gather(Align.Center)).Height(430),
            Ui.Panel(
                Ui.Heading(Loca.GuildFeatureBenefitsTitle).Golden(),
                Benefit("icon_mini_bubble_empty", Loca.GuildFeatureBenefit1), Benefit("sprite2_dungeonmodifier_companion", Loca.GuildFeatureBenefit2),
                Benefit("sprite2_dungeonmodifier_tournament", Loca.GuildFeatureBenefit3), Benefit(ConfigUi.ChestTypeVisualConfigs[ChestType.Guild].FloaterClosed.SpriteId, Loca.GuildFeatureBenefit4),
                screen.m_open = Ui.Row(24,
                    Ui.Button(Loca.UiPromptSearch, GuildSearchPopupContent.Open).Wide(),
                    Ui.Button(Loca.UiPromptCreate, GuildSettingsPopupContent.OpenForNew, Tone.Gold).Wide()).Wide(),
                screen.m_closed = Ui.Story().Wrapped().Aligned(Align.Center)).Width(980)).Gather(Align.Center).At(Align.Center),
    ]);

    static LinearLayout Benefit(string icon, string name) => Ui.Card(Ui.Icon(icon, 96), Ui.Label(name).Sized(42, 720)).Padding(28, 10).Wide();
}
