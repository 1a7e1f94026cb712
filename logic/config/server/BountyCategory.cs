/*
 * Numbers the bounty categories explicitly; an unset field reads as UNSPECIFIED.
 */
namespace GameLogic;

public enum BountyCategory
{
    UNSPECIFIED = 0,
    BossChallenge = 1,
    Gold = 2,
    Silver = 3,
}
