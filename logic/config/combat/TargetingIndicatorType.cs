/*
 * Names the aiming marks of skills; an unset SharedData.TargetingIndicator is 0, Arrow.
 */
namespace GameLogic;

public enum TargetingIndicatorType
{
    Arrow = 0,
    Crosshair = 1,
    Circle = 2,
}
