/*
 * Tells the stages of unlocking apart; an unset value counts as Unlocked.
 */
namespace GameLogic;

public enum RewardState
{
    Unlocked = 0,
    Locked = 1,
    Unlocking = 2,
}
