/*
 * Lists the kinds of cards that can be wished for.
 */
namespace GameLogic;

public enum WishType
{
    /// <summary>
    /// WishItem is serialized with these numbers, so they must not change.
    /// </summary>
    Skill = 0,
    Talent = 1,
    Pet = 2,
}
