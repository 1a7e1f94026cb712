/*
 * Grades a wish about owning a card, from indifference at 0 to a demand at 3.
 */
namespace GameLogic;

public enum PreferredCardOwnershipType
{
    Any = 0,
    ShouldNotOwn = 1,
    ShouldOwn = 2,
    MustOwn = 3,
}
