/*
 * Lays out the tournament popup: prizes on top, then the facts, and at the bottom the countdown
 * and the join button. Layout stores the parts that change in fields, and Reconstruct and Refresh
 * fill, show or hide them.
 */
namespace View;

partial class TournamentInfoPopupContent
{
    public PrettyButton JoinButton;
    /// <summary>
    /// TournamentItems is kept because its tooltip opens beside it; the other two are kept so that
    /// Reconstruct can fill or hide them.
    /// </summary>
    public IconWithText PowerCap, TournamentItems, WeeklyDungeonModifier;
    LeaderboardTierCell m_prizes;
    /// <summary>
    /// Takes turns with JoinButton, and both are hidden for a player who is already in.
    /// </summary>
    Text m_nextTournament;

    /// <summary>
    /// The modifier's line starts empty and waits for Reconstruct. The power cap's number is
    /// written in while the layout is built, and Reconstruct only switches that line on or off.
    /// </summary>
    [Template("Assets/Menu/TournamentInfoPopupContent")]
    static SceneObject Layout() => Ui.Screen<TournamentInfoPopupContent>(screen =>
    [
        Ui.Popup(Loca.TournamentInfoTitle, screen.Close,
            Ui.Well(Ui.Label(Loca.TournamentInfoSubtitle).Golden(), screen.m_prizes = LeaderboardTierCell.Make()).Wide(),
            Ui.Column(12,
                Ui.Fact("sprite_rumble_trophy", Loca.TournamentInfoWeeklyCompetitionTitle, Loca.TournamentInfoWeeklyCompetitionDescription),
                screen.WeeklyDungeonModifier = Ui.Fact(null, "", ""),
                screen.PowerCap = Ui.Fact("icon_mini_power", Loca.TournamentInfoTournamentPowerCapTitle, Loca.TournamentInfoTournamentPowerCapDescription(App.Binder.DynamicConfig.Tournament.PowerCap)),
                screen.TournamentItems = Ui.Fact("icon_mini_mint", Loca.TournamentInfoTournamentItemsTitle, Loca.TournamentInfoTournamentItemsDescription, screen.OnPromotedItemsClick),
                Ui.Fact(ConfigUi.GetResourceTypeVisualConfig(ResourceType.TournamentChip).Icon.SpriteId, Loca.TournamentInfoChipsTitle, Loca.TournamentInfoChipsDescription, screen.OnTournamentChipsClick)).Wide(),
            screen.m_nextTournament = Ui.Label().Wrapped().Aligned(Align.Center),
            screen.JoinButton = Ui.Button(Loca.UiPromptTakePart, screen.OnJoinClicked, Tone.Gold).OnEnter().Wide()),
    ]);
}
