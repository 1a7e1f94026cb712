/*
 * Grades item kinds by quality, separately from their rarity.
 */
namespace GameLogic;

public enum ItemQuality
{
    Normal = 0,
    Ancient = 1,
    Primeval = 2,
}
