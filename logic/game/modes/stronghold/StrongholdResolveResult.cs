/*
 * Names the possible outcomes of resolving a stronghold for a player.
 */
namespace GameLogic;

public enum StrongholdResolveResult
{
    PlayerNotFound = 0,
    NotEnded = 1,
    Success = 2,
    AlreadyResolved = 3,
    NotInGuild = 4,
    ErrorResolution = 5,
    NoScore = 6,
}
