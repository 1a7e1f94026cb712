/*
 * Its numbers travel in GetLeaderboardRequest, so existing ones must not change.
 */
namespace GameLogic;

public enum LeaderboardLevel
{
    Global = 0,
    Local = 1,
    Guild = 2,
    Guilds = 3,
    TournamentBucket = 4,
    EnemyGuild = 5,
}
