/*
 * Builds the Badlands map screen for Country.Waste, with its title plate and three buttons, and
 * stores the buttons in the screen's fields while the tree is being made, so those fields hold
 * nothing until Layout has run.
 */
namespace View;

partial class BadlandsMapContent
{
    static readonly SpriteAtlasEntry s_ground = new("Map", "map_node_badlands"), s_border = new("Map", "map_node_badlands_goldborder"),
        s_unchartedGround = new("Map", "map_node_badlands_endgame"), s_unchartedBorder = new("Map", "map_node_badlands_goldborder_endgame");

    static readonly Color s_openNumber = Color.Hex("8FEAFF");

    /// <summary>
    /// Set from inside the Layout lambda. ElementalFlowButton gets an empty caption there and shows
    /// its icon alone until a text is given to it.
    /// </summary>
    public PrettyButton MilestoneRewardsButton, LeaderboardsButton, ElementalFlowButton;

    [Template("Assets/Menu/BadlandsMapContent")]
    static SceneObject Layout() => Ui.Screen<BadlandsMapContent>(screen =>
    [
        screen.MakeWay(Country.Waste),
        CampaignMapContent.Haze(Land.Haze(Country.Waste)),
        Ui.Plate(Loca.BadlandsTitle).At(Align.Up, 0, 40),
        screen.MilestoneRewardsButton = Ui.IconButton("icon_mini_milestone", screen.OnMilestonesButtonClicked, size: 140).At(Align.UpperLeft, 36, 40),
        screen.LeaderboardsButton = Ui.IconButton("sprite_rumble_trophy", screen.OnLeaderboardButtonClicked, size: 140).At(Align.UpperRight, 36, 40),
        screen.ElementalFlowButton = Ui.Button("", BadlandsVortexPopupContent.Open, Tone.Void, "icon_stat_attack").At(Align.Down, 0, 40),
    ]);
}
