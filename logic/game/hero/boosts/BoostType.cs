/*
 * Names the boosts; the numbers are part of serialized data, so keep them.
 */
namespace GameLogic;

public enum BoostType
{
    NONE = 0,
    TournamentChampion = 1,
    GuildEmblemBorderGold = 2,
    GuildEmblemBorderSilver = 3,
    GuildEmblemBorderBronze = 4,
    RumbleChampion = 5,
    BadlandsChampion = 6,
    CarnivalKeyRegen = 7,
}
