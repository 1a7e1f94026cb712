/*
 * Counts opened chests per chest type and turns the counts into chances for ancient items.
 * GetCount and SetCount map a type to its counter, and the other methods reach the counters
 * through them. The rate for a chest is built from the rates of its single rolls.
 */
using MessagePack;

namespace GameLogic;

/// <summary>How long the player has opened chests without luck.</summary>
[MessagePackObject]
public class PitySystem
{
    [Key(0)] public int OpenedChestsGrande { get; set; }
    [Key(1)] public int OpenedChestsLuxury { get; set; }
    [Key(2)] public int OpenedChestsFireItems { get; set; }
    [Key(3)] public int OpenedChestsFrostItems { get; set; }
    [Key(4)] public int OpenedChestsVoidItems { get; set; }
    [Key(5)] public int OpenedChestsPhysicalItems { get; set; }
    [Key(6)] public int OpenedPlatinumChest { get; set; }

    /// <summary>
    /// For a type without a counter this changes nothing: GetCount gives 0 and SetCount ignores the
    /// write.
    /// </summary>
    public void IncreaseOpenedChestsItemsCount(ChestType chest) => SetCount(chest, GetCount(chest) + 1);
    public void ResetOpenedChestsItemsCount(ChestType chest) => SetCount(chest, 0);

    /// <summary>In ten thousand. From the start point on it rises, at the guaranteed count it is certain.</summary>
    public int CalculateAncientDropRate(ChestType chest, ConfigLoot.ChestsAncientPity pity, int offset)
    {
        // The offset says which coming roll is meant, 1 being the next.
        var count = GetCount(chest) + offset;
        if (count <= pity.PityStartPoint) return pity.DropChance;
        if (count >= pity.PityGuarantied) return 10000;

        // Here the count lies strictly between start and guarantee, so the divisor cannot be zero.
        // With start 10, guarantee 14, power 1 and base chance 100, a count of 12 gives (1+2) /
        // (1+2+3+4) = 0.3, hence 3100.
        var way = Steps(count - pity.PityStartPoint, pity.ProgressionPower) / Steps(pity.PityGuarantied - pity.PityStartPoint, pity.ProgressionPower);
        return pity.DropChance + (int)Math.Round(way * 10000);
    }

    /// <summary>In percent, with one decimal: that a chest of this type holds anything ancient.</summary>
    public double CalculateAncientDropRatePerChest(DynamicConfiguration dc, ChestType chest, ConfigLoot.ChestsAncientPity pity)
    {
        var rolls = dc.Chests.GetChestRollCount(chest);
        // One of this chest's rolls reaches the guaranteed count.
        if (GetCount(chest) + rolls >= pity.PityGuarantied) return 100;
        if (rolls == 0) return 0;

        // The average chance stands for each roll: two rolls at 1000 and 3000 average 0.2, and 1 -
        // 0.8 * 0.8 gives 36 percent.
        var sum = Enumerable.Range(1, rolls).Sum(offset => CalculateAncientDropRate(chest, pity, offset) / 10000.0);
        return Math.Round((1 - Math.Pow(1 - sum / rolls, rolls)) * 100, 1);
    }

    /// <summary>
    /// Adds up 1^power to count^power, so Steps(3, 2) is 1 + 4 + 9 = 14; a count below 1 gives 0.
    /// </summary>
    static double Steps(int count, int power)
    {
        var sum = 0.0;
        for (var i = 1; i <= count; i++) sum += Math.Pow(i, power);
        return sum;
    }

    int GetCount(ChestType chest) => chest switch
    {
        ChestType.Grande => OpenedChestsGrande,
        ChestType.Luxury => OpenedChestsLuxury,
        ChestType.FireItems => OpenedChestsFireItems,
        ChestType.FrostItems => OpenedChestsFrostItems,
        ChestType.VoidItems => OpenedChestsVoidItems,
        ChestType.PhysicalItems => OpenedChestsPhysicalItems,
        _ => 0,
    };

    /// <summary>
    /// Keep these cases in step with GetCount, or a count would be read from one place and lost in
    /// the other.
    /// </summary>
    void SetCount(ChestType chest, int count)
    {
        switch (chest)
        {
            case ChestType.Grande: OpenedChestsGrande = count; break;
            case ChestType.Luxury: OpenedChestsLuxury = count; break;
            case ChestType.FireItems: OpenedChestsFireItems = count; break;
            case ChestType.FrostItems: OpenedChestsFrostItems = count; break;
            case ChestType.VoidItems: OpenedChestsVoidItems = count; break;
            case ChestType.PhysicalItems: OpenedChestsPhysicalItems = count; break;
        }
    }
}
