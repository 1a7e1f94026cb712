/*
 * Numbers the states of the action log, each but Disabled with a bit of its own: 64 is not 16 + 8
 * + 1.
 */
namespace GameLogic;

public enum ActionLogState
{
    Disabled = 0,
    EnabledBadlands = 1,
    EnabledConquest = 2,
    EnabledStronghold = 4,
    EnabledTournament = 8,
    EnabledRumble = 16,
    EnabledCampaign = 32,
    EnabledRumbleAndTournamentAndBadlands = 64,
}
