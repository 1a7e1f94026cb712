/*
 * Travels as a number in requests; the results' union keys differ.
 */
namespace Network;

public enum LeaderboardType
{
    Unknown = 0,
    Badlands = 1,
    Tournament = 2,
    Stronghold = 3,
    Rumble = 4,
    BossSurvival = 5,
}
