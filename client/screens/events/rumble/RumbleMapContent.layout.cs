/*
 * Builds the arena's screen and holds the controls that the other half of the class fills and
 * animates. Layout puts the parts in place, while Arena, MakePanel and MakeFame build the larger
 * ones and store their controls in fields along the way. Each field has to be assigned here,
 * because the other half uses them without a null check.
 */
namespace View;

partial class RumbleMapContent
{
    PrettyButton m_node, m_milestoneRewardsButton, m_leaderboardsButton;
    Text m_time, m_nextReward;
    Counter m_fame;
    Image m_fameIcon, m_milestoneCard;
    IconWithText m_rank;
    ProgressBar m_progress;
    ResourceGainVisualizer m_gains;
    AnswerWait m_wait;
    /// <summary>
    /// Lies at the same place as the arena's node, and its visibility doubles as the sign that a
    /// search is on.
    /// </summary>
    LinearLayout m_finding;

    [Template("Assets/Menu/RumbleMapContent")]
    static SceneObject Layout() => Ui.Screen<RumbleMapContent>(screen =>
    [
        Ui.Backdrop(Scenery.Arena),
        Ui.Column(6, Ui.Plate(Loca.RumbleTitle), screen.m_time = Ui.Label()).At(Align.Up, 0, 40),
        Ui.IconButton("icon_mini_info", screen.OnInfoClicked, size: 128).At(Align.UpperRight, 36, 40).Named("Info"),
        (screen.m_node = Ui.Pressable(screen.OnNodeClicked, screen.Arena())).OnEnter().At(Align.Center, 0, 230).Named("Arena"),
        (screen.m_finding = Ui.Panel(Ui.Spinner(), Ui.Label(Loca.RumbleFindingOpponent))).At(Align.Center, 0, 230),
        screen.MakePanel().At(Align.Down, 0, 50),
        screen.m_wait = Ui.SilentWait(),
        screen.m_gains = Ui.Make("Gains").Object.Add<ResourceGainVisualizer>().OverWindow(),
    ]);

    /// <summary>
    /// The fight button calls the same handler as the pressable node around it, so a tap on either
    /// has the same effect.
    /// </summary>
    StackLayout Arena() => Ui.Stack(
        Ui.Rays(Tone.Gold, 1000, 0.25f),
        Ui.Glow(Tone.Gold, 820, 0.6f),
        Ui.Icon("map_node_rumble", 520).With(static sign => sign.Object.Add<UIElementPulse>().MaxScale = 1.05f),
        Ui.Button(Loca.UiPromptFight, OnNodeClicked, Tone.Gold).Width(420).At(Align.Down, 0, 20)).Size(700, 760);

    /// <summary>
    /// The milestone card hands out its Image here, because ShowNextReward swaps the sprite between
    /// gold and navy. The bar's own change of tone is set up here too.
    /// </summary>
    LinearLayout MakePanel() => Ui.Panel(
        Ui.Row(70, MakeFame(), m_rank = Ui.Stat("sprite4_icon_simplecrown", Loca.LeaderboardYourRank)).Wide(),
        m_milestoneRewardsButton = Ui.Pressable(OnMilestonesButtonClicked, Ui.Card(
            Ui.Icon("sprite_rumblebox", 150),
            Ui.Column(14,
                m_nextReward = Ui.Label(),
                m_progress = Ui.Bar(Tone.Frost, height: 48).With(static bar => bar.ToneWhenFull = Tone.Gold)).Gather(Align.Center).Width(800)).Gather(Align.Center).Size(1040, 200).With(card => m_milestoneCard = card.Object.Get<Image>()!)).Size(1040, 200).Named("Milestones"),
        Ui.Row(24,
            Ui.Button(Loca.RumbleLogTitle, OnLogButtonClicked).With(static button => button.Text!.Sized(42)).Size(508, 130),
            m_leaderboardsButton = Ui.Button(Loca.LeaderboardTitle, OnLeaderboardButtonClicked).With(static button => button.Text!.Sized(42)).Size(508, 130))).Width(1120);

    LinearLayout MakeFame()
    {
        // The label is kept in a local because it is needed twice: Counting makes the counter for
        // m_fame from it, and the label itself goes into the row.
        var amount = Ui.Label().Golden();
        m_fame = amount.Counting();
        return Ui.Row(20, m_fameIcon = Ui.Icon("sprite_rumble_trophy", 72), Ui.Label(Loca.RumbleFame), Ui.Space(), amount).Wide();
    }
}
