/*
 * Sets the rules of a timed run without a boss that pays from a limited pool. Furnish gives a new
 * node its FarmDungeonParameters, on which Begin and IsExhausted depend, so it must come first.
 * Begin empties the collected amounts, IsExhausted compares them with the pool, and End closes the
 * node again.
 */
namespace GameLogic;

using Farm = ConfigGameplayModes.Farm;

/// <summary>For two minutes the hero gathers what the place holds.</summary>
public sealed class FarmRun : RunKind
{
    public override GameplayMode GameplayMode => GameplayMode.Farm;
    public override int TimeLimitSeconds => Farm.TimeLimitSeconds;
    public override (bool IsFirstFree, long Keys) OpeningCost => (Farm.FirstEntryFree, Farm.OpeningCostKeys);
    public override bool HasBoss => false;
    public override bool AwardsBossRewards => false;
    public override bool AsksForPoints => false;
    public override bool IsLootFullySynchronized => true;
    public override bool WildElitesCanSpawn => true;
    public override DungeonLayoutType? Layout => DungeonLayoutType.Islands;
    /// <summary>
    /// Whole steps only: with 2 power for every 30 seconds, 65 seconds give 65 / 30 = 2 steps and
    /// so 4 power.
    /// </summary>
    public override int GetPowerIncrease(float playedSeconds, int encountersTriggered) => Farm.PowerIncreasePerStep * ((int)playedSeconds / Farm.PowerIncreaseStepIntervalSeconds);
    public override List<(DungeonTaskType Type, string Param)> GetTasks(ActiveDungeon dungeon) => [(DungeonTaskType.FarmResources, null)];
    public override void CountCompletion(HeroStats stats) => stats.NumFarmNodeCompletions++;

    public override void Furnish(DungeonNode node)
    {
        var type = node.GetNodeType();
        node.FarmDungeonParameters = new() { ResourceType = type.GetResourceTypeForNodeType() };
        // Coins get their own portal; other types that reach this point get the shard portal.
        node.DungeonModifiers.Add(type == DungeonNodeType.FarmCoins ? DungeonModifierType.CoinPortal : DungeonModifierType.ShardPortal);
        node.Closed = true;
    }

    /// <summary>
    /// Copied into the run, so a later change of the loot configuration does not alter these
    /// chances midway.
    /// </summary>
    public override void CopyChances(ActiveDungeonSynced run, ConfigLoot loot)
    {
        (run.MinionFarmResourceDropChance, run.WildEliteFarmResourceDropChance) = (loot.MinionFarmResourceDropChance, loot.WildEliteFarmResourceDropChance);
        run.WildEliteFarmResourceDropMultiplier = loot.WildEliteFarmResouceDropMultiplier;
    }

    public override void Begin(DungeonNode node) => (node.FarmDungeonParameters.ResourcesCollected, node.FarmDungeonParameters.BonusResourcesCollected) = (0, 0);
    public override void End(DungeonNode node, ActiveDungeonSynced run) => node.Closed = true;

    /// <summary>
    /// Takes the start of the run as the time, not the present, so a time-bound bonus that starts
    /// or stops meanwhile does not resize the pool.
    /// </summary>
    public override bool IsExhausted(ActiveDungeonSynced run, Player player, DynamicConfiguration dc) =>
        run.Node.FarmDungeonParameters.IsResourcePoolExhausted(dc, run.Node.GetPower(player), run.DungeonStartTimestamp);
}
