/*
 * Places the title of a carnival; an unset field means Center.
 */
namespace GameLogic;

public enum CarnivalTitlePosition
{
    Center = 0,
    Left = 1,
    Right = 2,
}
