/*
 * Pairs a vendor slot's loot table with its free-first switch.
 */
using MessagePack;

namespace GameLogic;

[MessagePackObject]
public class VendorSlotConfig
{
    [Key(0)] public LootTable<VendorLootTableEntry> LootTable { get; set; } = new();
    [Key(1)] public bool FirstIsFree { get; set; }
}
