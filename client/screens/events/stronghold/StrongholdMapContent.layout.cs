/*
 * Builds the map screen and fills the fields that the other half of the class writes to. The way
 * with its places comes first, then the card with tower and milestones, the title plate, and the
 * column of buttons. Reconstruct and Refresh rely on these fields, so a part taken out here must
 * go there as well.
 */
namespace View;

partial class StrongholdMapContent
{
    const float PortraitSize = 190, ButtonSize = 128, BarWidth = 440;

    /// <summary>
    /// GetLook gives this platform and the number colour below to every place, so they are made
    /// once and shared.
    /// </summary>
    static readonly SpriteAtlasEntry s_island = new("Map", "stronghold_platform");
    static readonly Color s_openNumber = Color.Hex("D1F2FA");

    PrettyButton m_towerButton, m_leaderboardButton;
    /// <summary>
    /// m_subtitle holds the time left, written by ShowClock, and stands under the milestone bar.
    /// </summary>
    Text m_subtitle, m_towerLevel, m_milestoneLevel;
    ProgressBar m_milestones;

    /// <summary>The player can pay for stronger towers.</summary>
    Image m_canUpgrade;

    /// <summary>
    /// The milestone card and the milestone icon share one handler, so both open the same popup.
    /// </summary>
    [Template("Assets/Menu/StrongholdMapContent")]
    static SceneObject Layout() => Ui.Screen<StrongholdMapContent>(screen =>
    [
        screen.MakeWay(Country.Snow),
        Ui.Card(
            screen.m_towerButton = Ui.Pressable(StrongholdTowerPopupContent.Open, Ui.Portrait(PortraitSize, 540, -106)).Named("Tower"),
            Ui.Column(0,
                Ui.Caption(StrongholdTexts.Towers),
                Ui.Row(10, screen.m_towerLevel = Ui.Heading().Golden(), screen.m_canUpgrade = Ui.Icon("icon_mini_upgrade", 64))).Gather(Align.Left),
            Ui.Space(),
            Ui.Pressable(screen.OnMilestonesButtonClicked, Ui.Column(6,
                screen.m_milestoneLevel = Ui.Label(),
                screen.m_milestones = Ui.Bar(Tone.Gold, height: 56),
                screen.m_subtitle = Ui.Caption()).Width(BarWidth)).Named("Milestones")).Width(1160).At(Align.Up, 0, 76).With(static card => card.Padding = card.Padding with { Top = 48 }),
        Ui.Plate(Loca.StrongholdTitle).At(Align.Up, 0, 20),
        Ui.Column(20,
            screen.m_leaderboardButton = Ui.IconButton("sprite_rumble_trophy", StrongholdLeaderboardPopupContent.Open, Tone.Gold, ButtonSize),
            Ui.IconButton("icon_mini_milestone", screen.OnMilestonesButtonClicked, size: ButtonSize),
            Ui.IconButton("icon_mini_info", StrongholdInfoPopupContent.Open, size: ButtonSize)).At(Align.LowerRight, 30, 30),
    ]);
}
