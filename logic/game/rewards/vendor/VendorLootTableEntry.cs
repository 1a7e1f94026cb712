/*
 * One possible result of a slot's loot table, from which RollForSlot builds a card; a StackSize
 * below 1 means endless stacks.
 */
using MessagePack;

namespace GameLogic;

[MessagePackObject]
public class VendorLootTableEntry
{
    [Key(0)] public DynamicShopCardConfig CardConfig { get; set; }
    [Key(1)] public int StackSize { get; set; } = 1;
    [Key(2)] public PriceIncreaseFunction PriceIncreaseFunction { get; set; }
}
