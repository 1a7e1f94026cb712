namespace View;

/// <summary>Who came how far in a season of the Badlands, this one or an earlier one, in the world or in the player's region.</summary>
public sealed class BadlandsLeaderboardPopupContent : MenuContent
{
    const int TAB_LOCAL = 1;

    Text m_header, m_season;
    TabBar m_tabs;
    LeaderboardList m_board;
    LeaderboardCell m_own;
    PrettyButton m_earlier, m_later;
    int m_visibleBadlandsNumber;

    static BadlandsInstance? Season => Player.Badlands.CurrentBadlandsInstance;

    public static void Open() => OpenPopup<BadlandsLeaderboardPopupContent>();

    protected override void OnPreShow(object? parameter)
    {
        m_visibleBadlandsNumber = Season?.BadlandsNumber ?? ConfigBadlands.BadlandsLegacyNumber;
        m_tabs.Selected = 0;
        Reconstruct();
    }

    public override void Reconstruct()
    {
        if (Season is not { } season) return;

        var (number, isRegional) = (m_visibleBadlandsNumber, m_tabs.Selected == TAB_LOCAL);
        m_header.Value = (isRegional ? Loca.LeaderboardLevelLocalTitle : Loca.LeaderboardLevelGlobalTitle).ToUpperLoca();
        m_header.Sized(56, width: 760);
        m_season.Value = (number == season.BadlandsNumber ? $"{Loca.UiStatusCurrent}: {Loca.BadlandsTitle} {number}" : $"{Loca.BadlandsTitle} {number}").ToUpperLoca();
        m_earlier.Interactable = number > ConfigBadlands.BadlandsLegacyNumber;
        m_later.Interactable = number < season.BadlandsNumber;

        var board = OfflineServer.RankBadlands(Player, number, isRegional);
        m_board.Show(LeaderboardType.Badlands, board, Loca.BadlandsLeaderboardColumnScorePlayerTitle, number >= ConfigBadlands.LTERewardsStartNumber ? TiersOf(isRegional) : null);
        var rank = board.FindIndex(static entry => entry.PlayerId == Player.Id);
        m_own.Initialize(LeaderboardType.Badlands, rank < 0 ? OfflineServer.Rank(Player, score: 0) : board[rank], rank < 0 ? null : rank + 1);
    }

    static IReadOnlyList<LeaderboardTier> TiersOf(bool isRegional)
    {
        var tiers = App.Binder.GlobalDynamicConfiguration.Badlands;
        return isRegional ? tiers.BadlandsLocalPlayerTierConfigurations : tiers.BadlandsPlayerTierConfigurations;
    }

    void OnSeasonSelectionNavigationButtonClicked(int offset)
    {
        m_visibleBadlandsNumber += offset;
        Reconstruct();
    }

    [Template("Assets/Menu/BadlandsLeaderboardPopupContent")]
    static SceneObject Layout() => Ui.Screen<BadlandsLeaderboardPopupContent>(screen =>
    [
        Ui.Popup(screen.m_header = Ui.Heading(), screen.Close,
            (screen.m_tabs = Ui.Tabs(96, ("", Loca.LeaderboardLevelGlobalTab.ToUpperLoca()), ("", Loca.LeaderboardLevelLocalTab.ToUpperLoca()))).With(tabs => tabs.Changed += _ => screen.Reconstruct()),
            Ui.Row(24,
                screen.m_earlier = CampaignMapContent.Arrow(() => screen.OnSeasonSelectionNavigationButtonClicked(-1), 90),
                Ui.Stack(screen.m_season = Ui.Label().Heavy()).Width(600),
                screen.m_later = CampaignMapContent.Arrow(() => screen.OnSeasonSelectionNavigationButtonClicked(1), -90)),
            screen.m_board = Ui.Leaderboard(1050),
            screen.m_own = LeaderboardCell.Make()),
    ]);
}
