/*
 * Numbers the ad placements explicitly, so reordering them changes no value.
 */
namespace App;

public enum AdPlacement
{
    NONE = 0,
    TaskPanelMysteryBox = 1,
    TestAd = 2,
    DoubleGoodieBox = 3,
    Revive = 4,
}
