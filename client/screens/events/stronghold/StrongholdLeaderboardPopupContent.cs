/*
 * Shows one leaderboard list under two tabs, guilds against guilds and the members of the player's
 * guild. Opening selects the first tab and calls Reconstruct, which a change of tab calls too.
 * Reconstruct sets the heading and asks FindLook which board to show, how to name the score and
 * whose line is the player's own. A new stronghold closes the popup.
 */
namespace View;

/// <summary>Which guilds have come how far in this stronghold, and what each member of the player's own has added. Without a server the player stands among others like him.</summary>
public sealed class StrongholdLeaderboardPopupContent : MenuContent
{
    const int TAB_GUILD = 1;

    Text m_header;
    GuildTabs m_tabs;
    LeaderboardList m_board;

    static Guild? Guild => GameLogic.Binder.GameState.ClientsideGuildState.Guild;

    public static void Open() => OpenPopup<StrongholdLeaderboardPopupContent>();

    /// <summary>
    /// The boards belong to one stronghold, so the popup closes when that is refreshed rather than
    /// show old lines.
    /// </summary>
    protected override void OnEnable() => Hear(() => Close(), On.StrongholdRefreshed);

    protected override void OnPreShow(object? parameter)
    {
        // The tab must be set first, since Reconstruct picks both heading and board by it.
        m_tabs.Selected = 0;
        Reconstruct();
    }

    public override void Reconstruct()
    {
        if (Player.Strongholds.CurrentStronghold is not { } stronghold) return;

        m_tabs.Show(guildTabs: 1);
        m_header.Value = (ServerSelection.OfflineSelected ? Loca.LeaderboardTitle : m_tabs.Selected == TAB_GUILD ? Loca.LeaderboardLevelGuildTitle(Guild!.Name.Plain()) : Loca.LeaderboardLevelGuildsTitle).ToUpperLoca();
        m_header.Sized(56, width: 760);
        m_board.Show(FindLook(stronghold));
    }

    /// <summary>
    /// Chooses among three cases. Without a guild it is the guild board, offline with the player's
    /// own line and no tiers, online with tiers and no own line. With a guild, the selected tab
    /// decides between members and guilds.
    /// </summary>
    LeaderboardLook FindLook(StrongholdInstance stronghold)
    {
        LeaderboardEntry Own() => LeaderboardEntry.Of(Player, stronghold.GetHighestCompletedNodeNumber(), stronghold.LastNodePowerUsed);
        if (Guild is not { } guild) return new(Board.OfGuilds(stronghold), ServerSelection.OfflineSelected ? Loca.StrongholdLeaderboardColumnScorePlayerTitle : Loca.StrongholdLeaderboardColumnScoreGuildTitle)
        {
            Tiers = ServerSelection.OfflineSelected ? null : App.Binder.GlobalDynamicConfiguration.Stronghold.StrongholdTierConfigurations, Own = ServerSelection.OfflineSelected ? Own : null,
        };

        // Both tabs use the member board: one shows it, the other names it in Needs, because the
        // guild's own entry is worked out from its members' lines.
        var members = Board.OfMembers(stronghold, guild.Id, LeaderboardLevel.Guild);
        return m_tabs.Selected == TAB_GUILD
            ? new(members, Loca.StrongholdLeaderboardColumnScorePlayerTitle) { Own = Own, Rest = lines => WithoutScore(guild, lines), Counted = ConfigLeaderboards.STRONGHOLD_GUILD_SCORE_MEMBER_COUNT }
            : new(Board.OfGuilds(stronghold), Loca.StrongholdLeaderboardColumnScoreGuildTitle)
            {
                Tiers = App.Binder.GlobalDynamicConfiguration.Stronghold.StrongholdTierConfigurations, Needs = members, Own = () => LeaderboardEntry.Of(guild, members.FindLines() ?? []),
            };
    }

    /// <summary>
    /// Members missing from the board are added with score 0. If a guild has members 1, 2 and 3 and
    /// the lines hold 1 and 3, this yields member 2.
    /// </summary>
    static IEnumerable<LeaderboardEntry> WithoutScore(Guild guild, List<LeaderboardEntry> lines) =>
        guild.Players.Values.Where(member => !lines.Exists(line => line.PlayerId == member.Id)).Select(member => LeaderboardEntry.Of(guild, member, score: 0));

    [Template("Assets/Menu/StrongholdLeaderboardPopupContent")]
    static SceneObject Layout() => Ui.Screen<StrongholdLeaderboardPopupContent>(screen =>
    [
        Ui.Popup(screen.m_header = Ui.Heading(), screen.Close,
            screen.m_tabs = GuildTabs.Make(screen.Reconstruct, Loca.LeaderboardLevelGuildsTab),
            screen.m_board = Ui.Leaderboard(1270)),
    ]);
}
