/*
 * Names how a price grows; 0, the default value, is no growth.
 */
namespace GameLogic;

public enum PriceIncreaseFunction
{
    None = 0,
    Linear = 1,
    Exponential = 2,
}
