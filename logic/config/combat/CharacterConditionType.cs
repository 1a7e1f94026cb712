/*
 * Numbers the conditions that can afflict a character; ConfigConditions lists them without NONE
 * and gives their base durations.
 */
namespace GameLogic;

public enum CharacterConditionType
{
    NONE = 0,
    Burning = 1,
    Charm = 2,
    Confusion = 3,
    Frozen = 4,
    Marked = 5,
    Panicked = 6,
    Poisoned = 7,
    Slowed = 8,
    Staggered = 9,
    Stun = 10,
    Trapped = 11,
    Taunted = 12,
    Silenced = 13,
    Bleeding = 14,
    Bound = 15,
    Invulnerable = 16,
}
