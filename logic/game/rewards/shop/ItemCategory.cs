/*
 * Numbers the categories by which the conquest card chooses its item.
 */
namespace GameLogic;

partial class ShopCardConquestExclusiveItemConfig
{
    public enum ItemCategory
    {
        Weapon = 0,
        NonWeapon = 1,
        Random = 2,
    }
}
