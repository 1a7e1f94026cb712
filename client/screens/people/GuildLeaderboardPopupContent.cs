/*
 * Shows the members of one guild on a leaderboard, either for Stronghold or for Badlands. The
 * abstract base takes the guild's id as the popup's parameter, asks its subclass through FindLook
 * which board to show, and hands the answer to the list. Each subclass brings its own Open, its
 * title and the event on which it closes.
 */
namespace View;

/// <summary>What each member of another guild has added to its place on a board.</summary>
public abstract class GuildLeaderboardPopupContent : MenuContent
{
    LeaderboardList m_board;

    protected abstract LeaderboardLook? FindLook(Guid guild);

    protected sealed override void OnPreShow(object? parameter)
    {
        // The list is filled only if the parameter is a Guid and FindLook finds a look; otherwise
        // Show is not called. The member count is set here, so the subclasses need not give it.
        if (parameter is Guid guild && FindLook(guild) is { } look) m_board.Show(look with { Counted = ConfigLeaderboards.STRONGHOLD_GUILD_SCORE_MEMBER_COUNT });
    }

    /// <summary>
    /// A subclass's Layout has to call this, since it is what assigns m_board, which OnPreShow
    /// uses.
    /// </summary>
    private protected Element[] Parts(string mode) => [Ui.Popup(mode, Close, m_board = Ui.Leaderboard(1500))];
}

public sealed class StrongholdInspectLeaderboardPopupContent : GuildLeaderboardPopupContent
{
    public static void Open(Guid guild) => OpenPopup<StrongholdInspectLeaderboardPopupContent>(guild);

    protected override void OnEnable() => Hear(() => Close(), On.StrongholdRefreshed);

    protected override LeaderboardLook? FindLook(Guid guild) => Player.Strongholds.CurrentStronghold is not { } stronghold ? null
        : new(Board.OfMembers(stronghold, guild, LeaderboardLevel.EnemyGuild), Loca.StrongholdLeaderboardColumnScorePlayerTitle);

    [Template("Assets/Menu/StrongholdInspectLeaderboardPopupContent")]
    static SceneObject Layout() => Ui.Screen<StrongholdInspectLeaderboardPopupContent>(screen => screen.Parts(Loca.StrongholdTitle));
}

public sealed class BadlandsInspectLeaderboardPopupContent : GuildLeaderboardPopupContent
{
    public static void Open(Guid guild) => OpenPopup<BadlandsInspectLeaderboardPopupContent>(guild);

    protected override void OnEnable() => Hear(() => Close(), On.BadlandsRefreshed);

    /// <summary>
    /// The board is asked for by the number of the current season, so without a season there is
    /// nothing to ask for and the answer is null.
    /// </summary>
    protected override LeaderboardLook? FindLook(Guid guild) => Player.Badlands.CurrentBadlandsInstance is not { } season ? null
        : new(Board.OfBadlands(season.BadlandsNumber, LeaderboardLevel.EnemyGuild, guild), Loca.BadlandsLeaderboardColumnScorePlayerTitle);

    [Template("Assets/Menu/BadlandsInspectLeaderboardPopupContent")]
    static SceneObject Layout() => Ui.Screen<BadlandsInspectLeaderboardPopupContent>(screen => screen.Parts(Loca.BadlandsTitle));
}
