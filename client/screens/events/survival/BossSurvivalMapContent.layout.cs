/*
 * Lays out the boss hunt's map: a lava sea with islets behind, the boss in the middle, and the
 * buttons and milestones below. Layout creates the parts and stores them in the fields, which
 * Reconstruct and Refresh in the other half of the class then fill. Most labels, the boss icon and
 * the play button's word therefore start empty.
 */
namespace View;

partial class BossSurvivalMapContent
{
    /// <summary>
    /// SeaHeight serves both the size of m_sea and the spreading of the islets; a separate number
    /// for either would let them drift apart.
    /// </summary>
    const float MilestonesHeight = 500, SeaHeight = 1700;

    /// <summary>
    /// PlayButton and BuyEntryButton share one place in the column, and Refresh keeps exactly one
    /// of them active while there is a hunt.
    /// </summary>
    public PrettyButton PlayButton, BuyEntryButton, LeaderboardsButton;
    Text m_subtitle, m_bossName, m_chances, m_recharge;
    Image m_bossIcon;
    RectTransform m_sea;
    CellGrid<DungeonModifierCell> m_modifiers;
    MilestoneLadder m_milestones;

    /// <summary>
    /// Offers lava islets of kinds 0 to 3 to be spread over the sea. It needs m_sea, so Layout must
    /// have built the screen before.
    /// </summary>
    protected override void OnAwake() => CampaignMapContent.ShowIslets(m_sea, [], [.. Enumerable.Range(0, 4).Select(static kind => Land.Islet(Country.Lava, kind))], SeaHeight);

    /// <summary>
    /// The sea picture comes first and gives up its aspect ratio to cover the window; the rest is
    /// placed over it. Both main buttons are bound with OnEnter, which works because one of them is
    /// hidden.
    /// </summary>
    [Template("Assets/Menu/BossSurvivalMapContent")]
    static SceneObject Layout() => Ui.Screen<BossSurvivalMapContent>(screen =>
    [
        Ui.Image(Land.Around(Country.Lava)).With(static sea => sea.KeepsAspect = false).OverWindow(),
        screen.m_sea = Ui.Make("Sea").Size(1242, SeaHeight).At(Align.Down),
        Ui.Column(4, Ui.Plate(Loca.SurvivorInfoBox1Title), screen.m_subtitle = Ui.Label()).At(Align.Up, 0, 40),
        Ui.IconButton("icon_mini_info", BossSurvivalInfoPopupContent.Open, size: 128).At(Align.UpperLeft, 36, 40),
        (screen.LeaderboardsButton = Ui.IconButton("sprite_rumble_trophy", screen.OnLeaderboardButtonClicked, Tone.Gold, 128)).At(Align.UpperRight, 36, 40),
        Ui.Stack(Ui.Rays(Tone.Fire, 1100), Ui.Glow(Tone.Fire, 900), screen.m_bossIcon = Ui.Icon(null, 500)).At(Align.Down, 0, 700),
        (screen.m_modifiers = Ui.DungeonModifiers(20)).At(Align.LowerRight, 90, 1050),
        Ui.Column(14,
            screen.m_bossName = Ui.Heading(),
            screen.PlayButton = Ui.Button("", screen.OnPlayClicked, Tone.Gold).OnEnter().Size(620, 150),
            screen.BuyEntryButton = Ui.PriceButton(Loca.SurvivorBuyEntry, "", "icon_resource_gem_green", screen.OnBuyEntryClicked).OnEnter().Size(620, 150),
            Ui.Row(40, screen.m_chances = Ui.Label(), screen.m_recharge = Ui.Label().Golden()),
            Ui.Panel(Ui.Label(Loca.SurvivorMilestonesSubTitle).Golden(), screen.m_milestones = Ui.Milestones(MilestonesHeight)).Width(1180)).At(Align.Down, 0, 24),
    ]);
}
