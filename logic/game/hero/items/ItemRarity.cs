/*
 * Ranks items by rarity, with numbers rising from Common to Mythic.
 */
namespace GameLogic;

public enum ItemRarity
{
    Common = 0,
    Rare = 1,
    Epic = 2,
    Legendary = 3,
    Mythic = 4,
}
