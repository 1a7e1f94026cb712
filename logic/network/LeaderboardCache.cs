using System.Runtime.InteropServices;

namespace Network;

static partial class Binder
{
    public static LeaderboardCache Leaderboards { get; set; }
}

/// <summary>The boards that the server has sent. Each is good for half a minute.</summary>
public sealed class LeaderboardCache
{
    readonly Dictionary<(LeaderboardType, string), LeaderboardCacheItem> m_boards = [];

    sealed record LeaderboardCacheItem(List<LeaderboardEntry> Lines, PlayerInspectData? Leader, long CachedTimestamp);

    static long Now => App.Binder.Time.ServerSynchronizedTime;

    public bool ContainsLeaderboard(string id, LeaderboardType type) => m_boards.ContainsKey((type, id));

    public bool TimeToRefreshLeaderboard(string id, LeaderboardType type) =>
        !m_boards.TryGetValue((type, id), out var board) || Now - board.CachedTimestamp > ConfigLeaderboards.LEADERBOARD_CACHE_TIME;

    public void ClearLeaderboard(string id, LeaderboardType type) => m_boards.Remove((type, id));

    public void AddLeaderboard(GetLeaderboardResult result)
    {
        var leader = (result as TournamentLeaderboardResult)?.LeaderInspectData;
        leader?.Welcome();
        m_boards[(result.Type, result.LeaderboardId)] = new(result.Show(), leader, Now);
        Binder.EventBus.LeaderboardRefreshed(result.LeaderboardId);
    }

    /// <summary>Null for one that is not there.</summary>
    public List<LeaderboardEntry>? GetLeaderboard(string id, LeaderboardType type)
    {
        if (!m_boards.TryGetValue((type, id), out var board)) return null;

        if (type == LeaderboardType.Tournament) PlaceAnew(board.Lines);
        return board.Lines;
    }

    /// <summary>Who leads the player's bracket, as long as it is the one who led it when the board was sent.</summary>
    public PlayerInspectData? GetLeader(string id) => m_boards.GetValueOrDefault((LeaderboardType.Tournament, id))?.Leader;

    /// <summary>The player sees at once who he is now, and how far his last fight has brought him.</summary>
    static void PlaceAnew(List<LeaderboardEntry> lines)
    {
        if (GameLogic.Binder.GameState.Player is not { Tournaments.CurrentTournamentInstance: { } tournament } player) return;

        var (place, score) = (lines.FindIndex(line => line.PlayerId == player.Id), tournament.GetHighestCompletedNodeNumber());
        if (place < 0) return;

        var (old, guild) = (lines[place], GameLogic.Binder.GameState.ClientsideGuildState.DisplayData);
        lines[place] = old with
        {
            Score = score, PlayerName = player.Name, EquippedTitle = player.Titles.EquippedTitle,
            GuildId = guild?.Id ?? default, GuildName = guild?.Name, GuildEmblemId = guild?.GuildEmblemId ?? GuildEmblemId.Default,
        };
        if (old.Score == score) return;

        List<LeaderboardEntry> sorted = [.. lines.OrderByDescending(static line => line.Score).ThenBy(static line => line.Timestamp).ThenBy(static line => Hash(line.PlayerId))];
        lines.Clear();
        lines.AddRange(sorted);
    }

    static int Hash(Guid id)
    {
        var words = MemoryMarshal.Cast<Guid, int>([id]);
        return words[0] ^ words[1] ^ words[2] ^ words[3];
    }
}
