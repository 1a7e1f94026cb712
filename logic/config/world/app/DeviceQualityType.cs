/*
 * Numbers the quality levels so that Low, Med and High rise in order, while Auto is what an unset
 * field holds.
 */
namespace App;

public enum DeviceQualityType
{
    Auto = 0,
    Low = 1,
    Med = 2,
    High = 3,
}
