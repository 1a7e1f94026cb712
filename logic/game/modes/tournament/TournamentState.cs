/*
 * Names a tournament's phases, on which joining depends.
 */
namespace GameLogic;

public enum TournamentState
{
    Future = 0,
    Joinable = 1,
    OngoingGracePeriod = 2,
    OngoingUnjoinable = 3,
    Ended = 4,
}
