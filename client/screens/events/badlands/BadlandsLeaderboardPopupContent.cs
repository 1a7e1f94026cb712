/*
 * Shows the standings of one season at one level. Two things steer it, m_visibleBadlandsNumber and
 * the selected tab: OnPreShow resets both, the arrows change the first, and Reconstruct then
 * rewrites header, season name, arrows and list from them. FindLook decides which board, column
 * title, tiers and own line the list gets. Without a current season Reconstruct returns before it
 * changes anything.
 */
namespace View;

/// <summary>Who came how far in a season of the Badlands, this one or an earlier one: in the world, in the player's region, by guilds, and in his own.</summary>
public sealed class BadlandsLeaderboardPopupContent : MenuContent
{
    /// <summary>
    /// The index of the selected tab picks the level, so the order must match the tabs in the
    /// layout: world, region, guilds, and the player's own guild at index 3.
    /// </summary>
    static readonly LeaderboardLevel[] s_levels = [LeaderboardLevel.Global, LeaderboardLevel.Local, LeaderboardLevel.Guilds, LeaderboardLevel.Guild];

    Text m_header, m_season;
    GuildTabs m_tabs;
    LeaderboardList m_board;
    PrettyButton m_earlier, m_later;
    int m_visibleBadlandsNumber;

    static BadlandsInstance? Season => Player.Badlands.CurrentBadlandsInstance;
    static Guild? Guild => GameLogic.Binder.GameState.ClientsideGuildState.Guild;

    public static void Open() => OpenPopup<BadlandsLeaderboardPopupContent>();

    protected override void OnPreShow(object? parameter)
    {
        // Starts at the current season, or at the lowest number the arrows allow if there is none.
        m_visibleBadlandsNumber = Season?.BadlandsNumber ?? ConfigBadlands.BadlandsLegacyNumber;
        m_tabs.Selected = 0;
        Reconstruct();
    }

    public override void Reconstruct()
    {
        if (Season is not { } season) return;

        m_tabs.Show(guildTabs: 2);
        var (number, level) = (m_visibleBadlandsNumber, s_levels[m_tabs.Selected]);
        // The level of the own guild needs a guild, as its name goes into the header.
        m_header.Value = (level switch
        {
            LeaderboardLevel.Local => Loca.LeaderboardLevelLocalTitle,
            LeaderboardLevel.Guilds => Loca.LeaderboardLevelGuildsTitle,
            LeaderboardLevel.Guild => Loca.LeaderboardLevelGuildTitle(Guild!.Name.Plain()),
            _ => Loca.LeaderboardLevelGlobalTitle,
        }).ToUpperLoca();
        m_header.Sized(56, width: 760);
        var name = $"{Loca.BadlandsTitle} {number}";
        // The running season is marked as current; an earlier one shows its bare name and number.
        m_season.Value = (number == season.BadlandsNumber ? Loca.UiStatusLabelled(Loca.UiStatusCurrent, name) : name).ToUpperLoca();
        m_earlier.Interactable = number > ConfigBadlands.BadlandsLegacyNumber;
        m_later.Interactable = number < season.BadlandsNumber;
        m_board.Show(FindLook(season, number, level));
    }

    static LeaderboardLook FindLook(BadlandsInstance season, int number, LeaderboardLevel level)
    {
        // The board of the player's own guild serves twice: as the list itself at the guild level,
        // and as the source of the guild's own line among the guilds. It is null for a player
        // without a guild.
        var members = Guild == null ? null : Board.OfBadlands(number, LeaderboardLevel.Guild, Guild.Id);
        // Leaves early, so this board gets no tiers, no needed board and no own line.
        if (level == LeaderboardLevel.Guild) return new(members!, Loca.BadlandsLeaderboardColumnScorePlayerTitle);

        var tiers = App.Binder.GlobalDynamicConfiguration.Badlands;
        var isOfGuilds = level == LeaderboardLevel.Guilds;
        // Seasons before LTERewardsStartNumber have no tiers. Among guilds the own line is made
        // from the members' lines, so their board is named in Needs, and lines not found count as
        // an empty list. Own is a function, so those lines are read when it is called and not when
        // the look is made.
        return new(Board.OfBadlands(number, level), isOfGuilds ? Loca.BadlandsLeaderboardColumnScoreGuildTitle : Loca.BadlandsLeaderboardColumnScorePlayerTitle)
        {
            Tiers = number < ConfigBadlands.LTERewardsStartNumber ? null
                : isOfGuilds ? tiers.BadlandsGuildsTierConfigurations : level == LeaderboardLevel.Local ? tiers.BadlandsLocalPlayerTierConfigurations : tiers.BadlandsPlayerTierConfigurations,
            Needs = isOfGuilds ? members : null,
            Own = () => isOfGuilds ? LeaderboardEntry.Of(Guild!, members!.FindLines() ?? []) : LeaderboardEntry.Of(Player, season.GetHighestCompletedNodeNumber(), season.LastNodePowerUsed),
        };
    }

    /// <summary>
    /// Takes -1 or 1 from the arrows and checks no bounds itself. Reconstruct keeps the number in
    /// range by disabling an arrow at its end.
    /// </summary>
    void OnSeasonSelectionNavigationButtonClicked(int offset)
    {
        m_visibleBadlandsNumber += offset;
        Reconstruct();
    }

    [Template("Assets/Menu/BadlandsLeaderboardPopupContent")]
    static SceneObject Layout() => Ui.Screen<BadlandsLeaderboardPopupContent>(screen =>
    [
        Ui.Popup(screen.m_header = Ui.Heading(), screen.Close,
            screen.m_tabs = GuildTabs.Make(screen.Reconstruct, Loca.LeaderboardLevelGlobalTab, Loca.LeaderboardLevelLocalTab, Loca.LeaderboardLevelGuildsTab),
            Ui.Row(24,
                screen.m_earlier = CampaignMapContent.Arrow(() => screen.OnSeasonSelectionNavigationButtonClicked(-1), 90),
                Ui.Stack(screen.m_season = Ui.Label().Heavy()).Width(600),
                screen.m_later = CampaignMapContent.Arrow(() => screen.OnSeasonSelectionNavigationButtonClicked(1), -90)),
            screen.m_board = Ui.Leaderboard(1050)),
    ]);
}
