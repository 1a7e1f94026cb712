/*
 * Keys elemental damage modifiers, reductions and immunities; NONE is the default.
 */
namespace GameLogic;

public enum ElementType
{
    NONE = 0,
    Fire = 1,
    Frost = 2,
    Void = 3,
}
