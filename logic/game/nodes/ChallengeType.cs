/*
 * Tells friendly duels from combat duels, which have a daily count and prizes.
 */
namespace GameLogic;

partial class PlayerChallenge
{
    public enum ChallengeType
    {
        Friendly = 0,
        Combat = 1,
    }
}
