/*
 * Works out how much a farm node can pay and how much of it is left. The size is not stored but
 * calculated from resource type, power and time, then reduced by ResourcesCollected. FarmRun sets
 * the type, clears the collected amounts when a run begins and asks whether the pool is exhausted.
 */
using MessagePack;

namespace GameLogic;

/// <summary>The pool from which a farm node pays in one visit.</summary>
[MessagePackObject]
public class FarmDungeonParameters
{
    const long Granularity = 100;

    [Key(0)] public ResourceType ResourceType { get; set; }
    [Key(1)] public long ResourcePoolMax { get; set; }
    [Key(2)] public long ResourcePoolCurrent { get; set; }
    [Key(3)] public long ResourcesCollected { get; set; }
    [Key(4)] public long BonusResourcesCollected { get; set; }

    public long GetResourcePoolSize(DynamicConfiguration dc, int power, long now)
    {
        // Neither coin nor shard: the size stays 1 and is lifted by the minimum below.
        var (size, bonusPct) = (1L, 0);
        var multiplier = dc.Loot.FarmResourcePoolRewardMultipliers.GetValueOrDefault(ResourceType);
        if (ResourceType == ResourceType.Coin)
        {
            size = dc.Balance.CalculateStandardCoinValue(power, multiplier);
            bonusPct = dc.Loot.FarmResourceMultipliers.FarmNodeCoinsGetMultiplier(now);
        }
        else if (dc.Resources.GetResourceTypeConfig(ResourceType).IsShard)
        {
            size = dc.Balance.CalculateStandardShardValue(power, multiplier);
            bonusPct = dc.Loot.FarmResourceMultipliers.FarmNodeShardsGetMultiplier(now);
        }
        size += Math.Max(bonusPct, 0) * size / 100;
        // Rounds to whole hundreds, upwards only with a bonus: 1250 without one gives 1200, while
        // 10 percent makes 1375 and then 1400.
        var rounded = (bonusPct > 0 ? MathUtil.DivideRoundUp(size, Granularity) : size / Granularity) * Granularity;
        return Math.Max(Math.Max(rounded, Granularity), ConfigGameplayModes.Farm.ReferenceMinionKills);
    }

    /// <summary>
    /// Collecting more than the pool holds leaves 0, not a negative rest.
    /// </summary>
    public long GetRemainingResources(DynamicConfiguration dc, int power, long now) => Math.Max(GetResourcePoolSize(dc, power, now) - ResourcesCollected, 0);
    public bool IsResourcePoolExhausted(DynamicConfiguration dc, int power, long now) => GetRemainingResources(dc, power, now) < 1;
}
