/*
 * Names the possible outcomes of resolving a tournament, with fixed numbers.
 */
namespace GameLogic;

public enum TournamentResolveResult
{
    PlayerNotFound = 0,
    TournamentNotEnded = 1,
    Success = 2,
    AlreadyResolved = 3,
    ErrorResolution = 4,
}
