/*
 * Builds the screen of the tournament map: the way, the card with leader, rank and clock, and the
 * column of buttons. Layout stores the parts that change in fields, which the other half of the
 * class fills from Reconstruct and OnFrame, so a part must be assigned here before it is written
 * there.
 */
namespace View;

partial class TournamentMapContent
{
    /// <summary>
    /// LeaderWidth also limits the leader's name in ShowBoard, so column and text keep the same
    /// width.
    /// </summary>
    const float LeaderWidth = 330, PortraitSize = 190, ButtonSize = 128;

    /// <summary>
    /// Handed to every node's look by GetLook.
    /// </summary>
    static readonly Color s_openNumber = Color.Hex("8FEAFF");

    public PrettyButton MilestonesButton;
    /// <summary>
    /// Reconstruct begins this wait, and its end leads to ShowBoard.
    /// </summary>
    AnswerWait m_wait;
    /// <summary>
    /// All three start empty here; the first is the clock's text, rewritten once a second.
    /// </summary>
    Text m_subtitle, m_rank, m_leaderName;

    [Template("Assets/Menu/TournamentMapContent")]
    static SceneObject Layout() => Ui.Screen<TournamentMapContent>(screen =>
    [
        screen.MakeWay(Country.Meadow),
        Ui.Card(
            Ui.Pressable(screen.OnLeaderAvatarClicked, Ui.Portrait(PortraitSize, 520, 60)).Named("Leader"),
            Ui.Column(0, Ui.Caption(Loca.TournamentLeaderTitle), screen.m_leaderName = Ui.Label().Heavy()).Gather(Align.Left).Width(LeaderWidth),
            Ui.Space(),
            Ui.Column(0, Ui.Caption(Loca.TournamentPersonalRankTitle), screen.m_rank = Ui.Heading().Golden()),
            Ui.Space(),
            screen.m_subtitle = Ui.Label()).Width(1160).At(Align.Up, 0, 76).With(static card => card.Padding = card.Padding with { Top = 48 }),
        screen.m_wait = Ui.SilentWait(),
        Ui.Plate(Loca.TournamentTitle).At(Align.Up, 0, 20),
        Ui.Column(20,
            Ui.IconButton("sprite_rumble_trophy", TournamentLeaderboardPopupContent.Open, Tone.Gold, ButtonSize),
            screen.MilestonesButton = Ui.IconButton("icon_mini_milestone", screen.OnMilestonesButtonClicked, size: ButtonSize),
            Ui.IconButton("icon_coin_tournament", screen.OnBadgesClicked, size: ButtonSize),
            Ui.IconButton("icon_mini_info", TournamentInfoPopupContent.Open, size: ButtonSize)).At(Align.LowerRight, 30, 30),
    ]);
}
