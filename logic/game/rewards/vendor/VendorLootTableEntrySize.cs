/*
 * Names three sizes with fixed numbers, from Small 0 to Large 2.
 */
namespace GameLogic;

public enum VendorLootTableEntrySize
{
    Small = 0,
    Medium = 1,
    Large = 2,
}
