using MessagePack;

namespace App;

/// <summary>Players meet the carnival's tasks in tiers of their power.</summary>
[MessagePackObject]
public class ConfigCarnivalDynamic
{
    /// <summary>Tiers are numbered from 1 without gaps.</summary>
    [Key(1)] public Dictionary<int, int> MinimumPowerForTier { get; set; } =
        new() { [1] = 0, [2] = 51, [3] = 101, [4] = 201, [5] = 301, [6] = 401, [7] = 501 };

    /// <summary>A power below every tier belongs to the highest one.</summary>
    public int GetTierByPower(int power)
    {
        for (var tier = MinimumPowerForTier.Count; tier >= 1; tier--)
            if (MinimumPowerForTier.TryGetValue(tier, out var minimum) && minimum <= power) return tier;
        return MinimumPowerForTier.Count;
    }
}
