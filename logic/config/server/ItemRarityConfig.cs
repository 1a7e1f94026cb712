/*
 * Lists the numbers that belong to one item rarity: perks, empowering, crafting, selling, minting
 * and power stone slots. It computes and checks nothing, so ranges and units are up to the code
 * that reads it. The Key numbers fix each value's place in the serialized form; a new property
 * takes an unused number.
 */
using MessagePack;

namespace App;

partial class ConfigItems
{
    [MessagePackObject]
    public class ItemRarityConfig
    {
        [Key(0)] public ItemRarity Rarity { get; set; }
        [Key(1)] public int PowerOffset { get; set; }
        [Key(2)] public int NumRandomPerks { get; set; }
        [Key(3)] public int NumEmpowerSteps { get; set; }
        [Key(4)] public long EmpowerLimitResetCost { get; set; }
        [Key(5)] public long EmpowerLimitResetCostMint { get; set; }
        [Key(6)] public long CraftingCost { get; set; }
        [Key(7)] public int SellCoinRewardMultiplier { get; set; }
        [Key(8)] public int SellShardRewardMultiplier { get; set; }
        [Key(9)] public long SellTokenValue { get; set; }
        [Key(10)] public int MintChance100 { get; set; }
        [Key(11)] public MinMaxInt RandomPerkModifierPctRange { get; set; }
        [Key(12)] public int NumPowerStoneSlots { get; set; }
        [Key(13)] public MinMaxInt AncientRandomPerkModifierPctRange { get; set; }
        [Key(14)] public long UnlockingCost { get; set; }
    }
}
