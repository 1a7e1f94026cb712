/*
 * Builds the panel of the HUD: a content area for the open place above a bar with four tabs, a
 * bounty button and a button back to the fight. Listen then wires the fade and the tabs to the
 * handlers, and the panel starts hidden until Show switches it on.
 */
namespace View;

partial class NavHud
{
    const float BarHeight = 196;

    TabBar m_tabs;
    GuildEmblemCell m_emblem;

    public RectTransform ContentAreaTm;
    public CanvasGroupAlphaFading RootPanel;
    public PrettyButton InstantReturnButton, BountiesButton;
    public IReadOnlyList<PrettyButton> TabButtons => m_tabs.Buttons;

    [Template("Assets/Menu/NavHud")]
    static SceneObject Layout() => Ui.Screen<NavHud>(hud =>
    [
        hud.RootPanel = Ui.Put(Ui.Make("Places"),
            hud.ContentAreaTm = Ui.Make("Content").Fill(0, BarHeight, 0, 0),
            Ui.Fill(Tone.Navy.Dark).Bottom().Height(BarHeight),
            Ui.Row(20,
                (hud.m_tabs = Ui.Tabs(150, ("sprite2_botmenu_icon_map", ""), ("sprite4_icon_mystery_helmet", ""), ("sprite_floater_goodiebox_closed", ""), ("icon_mini_group", ""))).Grow(),
                hud.BountiesButton = Ui.IconButton("icon_mini_milestone", hud.OnBountyClicked, size: 150).Named("Quests"),
                hud.InstantReturnButton = Ui.IconButton("sprite4_modifier_2swords", hud.OnInstantReturnClicked, Tone.Gold, 150).Named("Battle")).Size(1180, 0).At(Align.Down, 0, 24))
            .Object.Add<CanvasGroupAlphaFading>().OverWindow().With(hud.Listen).Hidden(),
    ]);

    void Listen(CanvasGroupAlphaFading panel)
    {
        // OnFaded depends on this callback to finish an animated Show or Hide.
        panel.AnimationCompleteCallback = OnFaded;
        m_tabs.Pressed += OnTabClicked;
        var guild = m_tabs.Buttons[TAB_IDX_GUILD].Icon!;
        // Only the icon's image is disabled, not its object, so the emblem placed inside it can
        // still be drawn.
        guild.Enabled = false;
        Ui.Put(guild.Transform, (m_emblem = GuildEmblemCell.Make(124)).At(Align.Center));
        // Names are paired by position and must follow the order of the tabs.
        foreach (var (button, name) in m_tabs.Buttons.Zip(["Map", "Hero", "Shop", "Guild"])) button.Object.Name = name;
    }
}
