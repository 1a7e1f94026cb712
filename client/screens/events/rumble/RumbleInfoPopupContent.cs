/*
 * Explains the rules of the arena in a popup and lets the player join from there. OnPreShow
 * decides between the welcome text and the special modifier of the current rumble, and shows the
 * join button to those who have not joined. A successful join closes the popup and leads on to the
 * arena's map screen.
 */
namespace View;

/// <summary>What the duels are about and what is special about them this time. Whoever is not in them yet joins them here.</summary>
public sealed class RumbleInfoPopupContent : MenuContent
{
    PrettyButton m_joinButton;
    IconWithText m_modifier;
    Text m_welcome, m_modifierTitle;

    static ConfigRumbleDynamic Rules => App.Binder.DynamicConfig.Rumble;

    public static void Open() => OpenPopup<RumbleInfoPopupContent>();

    protected override void OnPreShow(object? parameter)
    {
        // A missing rumble, node or modifier ends up as NONE, which brings up the welcome text
        // below.
        var modifier = Player.Rumbles.CurrentRumble?.GetNode(1)?.GetFirstNonDefaultModifier() ?? DungeonModifierType.NONE;
        m_modifier.Show(modifier);
        // The title copies the visibility of the modifier row, so this has to follow Show.
        m_modifierTitle.Object.ActiveSelf = m_modifier.Object.ActiveSelf;
        m_welcome.Object.ActiveSelf = modifier == DungeonModifierType.NONE;
        // The pattern fails on null too, so the button is hidden without a rumble as well as after
        // joining.
        m_joinButton.Object.ActiveSelf = Player.Rumbles.CurrentRumble is { Joined: false };
    }

    void OnJoinClick()
    {
        // It may have ended meanwhile.
        if (Player.Rumbles.CurrentRumble is not { Joined: false } || !Execute(new CmdJoinRumble())) Close();
        else Close(static () => Binder.NavHud.Show(NavHud.TAB_IDX_MAP, MenuContentType.RumbleMapContent));
    }

    /// <summary>
    /// The power cap and the overtime seconds are read while the layout is built; OnPreShow does
    /// not set them again.
    /// </summary>
    [Template("Assets/Menu/RumbleInfoPopupContent")]
    static SceneObject Layout() => Ui.Screen<RumbleInfoPopupContent>(screen =>
    [
        Ui.Popup(Loca.RumbleTitle, screen.Close,
            Ui.Icon("map_node_rumble", 300),
            screen.m_welcome = Ui.Label(Loca.RumbleInfoWelcomeText).Wrapped().Aligned(Align.Center),
            Ui.Column(12,
                screen.m_modifierTitle = Ui.Label(Loca.RumbleInfoSubtitle).Golden(),
                screen.m_modifier = Ui.Fact(null, "", ""),
                Ui.Fact("icon_mini_power", Loca.RumbleInfoBox1Title, Loca.RumbleInfoBox1Description(Rules.PowerCap)),
                Ui.Fact("icon_mini_time", Loca.RumbleInfoBox2Title, Loca.RumbleInfoBox2Description(Rules.OvertimeTriggeredAfterSeconds)),
                Ui.Fact("sprite_rumble_trophy", Loca.RumbleInfoBox3Title, Loca.RumbleInfoBox3Description)).Wide(),
            screen.m_joinButton = Ui.Button(Loca.UiPromptTakePart, screen.OnJoinClick, Tone.Gold).OnEnter().Wide()),
    ]);
}
