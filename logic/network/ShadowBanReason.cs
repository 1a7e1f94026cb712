/*
 * Numbers the reasons from 1, so an unset value names none.
 */
namespace App;

public enum ShadowBanReason
{
    PowerDelta = 1,
    RumblePowerDelta = 2,
    RumbleWinRate = 3,
    TournamentPowerDelta = 4,
    Manual = 5,
}
