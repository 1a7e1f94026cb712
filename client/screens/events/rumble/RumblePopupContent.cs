/*
 * Shows the player and the rival who waits in the arena, or a spinner until one is found. OnFrame
 * compares the rumble's current opponent with m_shown and calls Reconstruct when they differ, so a
 * new rival appears without an event. From here the player starts the fight, inspects the rival or
 * pays gems for another.
 */
namespace View;

/// <summary>Who waits in the arena: both heroes on one picture, and the way into the fight.</summary>
public sealed class RumblePopupContent : MenuContent
{
    PrettyButton m_rerollButton;
    DuelPanel m_players;
    DuelStage m_stage;
    LinearLayout m_finding, m_found;
    /// <summary>
    /// The opponent now drawn, or null while one is sought; Reconstruct is what brings it into line
    /// with the rumble.
    /// </summary>
    RumbleOpponentData? m_shown;

    static RumbleInstance? Rumble => Player.Rumbles.CurrentRumble;
    static long RerollPrice => App.Binder.DynamicConfig.Balance.RerollPrice;

    public static void Open() => OpenPopup<RumblePopupContent>();

    protected override void OnPreShow(object? parameter)
    {
        // Forgetting the last one makes Reconstruct draw the heroes again on each opening, even if
        // the opponent is the same.
        m_shown = null;
        Reconstruct();
    }

    public override void Refresh()
    {
        m_rerollButton.ShowPrice(ResourceType.Gem, RerollPrice);
        if (m_shown != null) m_stage.Enter();
    }

    public override void Reconstruct()
    {
        var opponent = Rumble?.CurrentOpponent;
        // Set before the comparison below. On opening without an opponent both sides are null, and
        // an earlier return would leave the panels as they were.
        m_finding.Object.ActiveSelf = opponent == null;
        m_found.Object.ActiveSelf = opponent != null;
        if (opponent == m_shown) return;

        m_shown = opponent;
        if (opponent == null) return;

        m_players.Initialize(Rumble!, opponent);
        m_stage.Show(Player.Characters.ActiveCharacter, opponent.Rival.CharacterInstance);
        m_rerollButton.ShowPrice(ResourceType.Gem, RerollPrice);
    }

    /// <summary>Somebody is found while one waits.</summary>
    protected override void OnFrame()
    {
        // This also notices an opponent who has gone, which brings the spinner back.
        if (Rumble?.CurrentOpponent != m_shown) Reconstruct();
    }

    void OnPlayButtonClicked()
    {
        if (Rumble is { CurrentOpponent: not null } rumble) RunShow.StartRun(rumble.GetNode(1));
    }

    void OnInspectButtonClick()
    {
        if (m_shown?.Rival is not { } rival) return;
        // The data that came with the rival is preferred. Failing that he is looked up by his id,
        // and with a default id nothing opens.
        if (rival.InspectData is { } seen) InspectMenuContent.Open(seen, InspectPlayerRequest.InspectPlayerRequestSource.Rumble);
        else if (rival.Id != default) InspectMenuContent.Open(rival.Id, InspectPlayerRequest.InspectPlayerRequestSource.Rumble);
    }

    void OnRerollButtonClicked()
    {
        // Too few gems lead to the gems menu and no command. After an accepted one the new rival
        // is not set here; OnFrame picks up the change.
        if (!Player.Resources.HasEnoughResources(ResourceType.Gem, RerollPrice)) MenuHelpers.TryOpenOutOfGemsMenu(RerollPrice);
        else if (Rumble != null && Execute(new CmdRerollRumbleOpponent { UserInitiated = true })) m_found.Pop(from: 0.9f);
    }

    [Template("Assets/Menu/RumblePopupContent")]
    static SceneObject Layout() => Ui.Screen<RumblePopupContent>(screen =>
    [
        Ui.Popup(Loca.RumbleTitle, screen.Close,
            screen.m_finding = Ui.Column(40, Ui.Space(200), Ui.Spinner(), Ui.Label(Loca.RumbleFindingOpponent), Ui.Space(200)).Gather(Align.Center),
            screen.m_found = Ui.Column(20,
                screen.m_players = DuelPanel.Make(),
                Ui.Stack(
                    Ui.Glow(Tone.Frost, 620, 0.5f).At(Align.Left, -60),
                    Ui.Glow(Tone.Fire, 620, 0.5f).At(Align.Right, -60),
                    (screen.m_stage = DuelStage.Make(1260)).At(Align.Center, 0, 130),
                    Ui.Icon("sprite4_modifier_2swords", 150).At(Align.Up, 0, 10),
                    Ui.IconButton("icon_mini_info", screen.OnInspectButtonClick, size: 110).At(Align.UpperRight, 0, 10).Named("Inspect")).Size(936, 760),
                Ui.Row(24,
                    (screen.m_rerollButton = Ui.PriceButton(Loca.UiPromptReroll, "", "icon_resource_gem_green", screen.OnRerollButtonClicked)).Size(360, 170),
                    Ui.Button(Loca.UiPromptFight, screen.OnPlayButtonClicked, Tone.Gold).OnEnter().Size(552, 170).Named("Fight"))).Gather(Align.Center)),
    ]);
}
