/*
 * Rolls the loot of each enemy in an encounter and gathers it in one pool. For every enemy,
 * SetChances fills an array with one slot for each Part, MultiProc turns the chances into results
 * in place, and CreateDrop reads a 1 as a hit. Minions come first, then wild elites, then
 * champions, all from the same m_random, so this order is part of the result.
 */
namespace GameLogic;

/// <summary>What the enemies of an encounter will drop.</summary>
partial class CmdRefreshDungeonFrame
{
    /// <summary>
    /// The scale of the chances, and so also the chance of a part that is sure to drop.
    /// </summary>
    const int Certain = 10000;

    /// <summary>In the order of their chances. Items have one, though no monster carries any; the last is free.</summary>
    enum Part { Coins, Shards, Item, Token, FarmResources, Xp, DungeonPoints, Free, Count }

    EncounterLootPool GenerateLootForEncounter(EncounterStepEnemyCounts enemies)
    {
        var pool = new EncounterLootPool();
        // One array serves all enemies, as it is refilled for each.
        var chances = new int[(int)Part.Count];
        GenerateDropsForEnemyType(pool, enemies.MinionCountsPerId, CharacterType.Minion, false, chances);
        GenerateDropsForEnemyType(pool, enemies.WildElitesCountPerId, CharacterType.Minion, true, chances);
        GenerateDropsForEnemyType(pool, enemies.ChampionsCountPerId, CharacterType.Champion, false, chances);
        return pool;
    }

    void GenerateDropsForEnemyType(EncounterLootPool pool, Dictionary<string, int> counts, CharacterType type, bool isElite, int[] chances)
    {
        foreach (var (id, count) in counts)
        {
            var enemy = Sc.CharacterDatabase.GetEntry(id);
            for (var i = 0; i < count; i++)
            {
                // Has to be inside the loop: the last roll left its results where the chances
                // were.
                SetChances(type, isElite, chances);
                MathUtil.MultiProc(chances, m_random, Certain);
                pool.AddDrop(type, isElite, id, CreateDrop(enemy, isElite, chances));
            }
        }
    }

    void SetChances(CharacterType type, bool isElite, int[] chances)
    {
        var hasXp = !Player.IsAtMaxRank(Dc.Balance) && Run.Node.PaysXpAndCoins;
        // Champions get zeros here, so they bring only XP and dungeon points.
        var (coins, shards, items, tokens, farm) = type == CharacterType.Champion ? default : isElite
            ? (Run.WildEliteCoinDropChance, Run.WildEliteShardDropChance, Run.WildEliteItemDropChance, Run.WildEliteTokenDropChance, Run.WildEliteFarmResourceDropChance)
            : (Run.MinionCoinDropChance, Run.MinionShardDropChance, Run.MinionItemDropChance, Run.MinionTokenDropChance, Run.MinionFarmResourceDropChance);
        // Must keep the order of Part, and have as many values as Count, for CreateDrop finds each
        // by its index.
        ReadOnlySpan<int> all = [coins, shards, items, tokens, farm, hasXp ? Certain : 0, Certain, 0];
        all.CopyTo(chances);
    }

    EncounterDrop CreateDrop(CharacterTemplate enemy, bool isElite, int[] drops)
    {
        var drop = new EncounterDrop();
        var power = Run.Node.GetPower(Player);
        // An amount below zero becomes 0.
        if (Has(Part.Coins))
            drop.Coins = Math.Max(Dc.Balance.CalculateStandardCoinValue(power, isElite ? Dc.Loot.WildEliteCoinDropRewardMultiplier : Dc.Loot.MinionCoinDropRewardMultiplier), 0);
        if (Has(Part.Shards))
        {
            var type = Run.Node.GetShardType(m_random);
            var amount = Dc.Balance.CalculateStandardShardValue(power, isElite ? Dc.Loot.WildEliteShardDropRewardMultiplier : Dc.Loot.MinionShardDropRewardMultiplier);
            if (amount > 0) drop.AddShards(type, amount);
        }
        if (Has(Part.Token)) drop.Tokens = 1;
        if (Has(Part.FarmResources) && Run.Node.FarmDungeonParameters is { } farm)
        {
            // The pool is shared out over a set number of minion kills: 5000 over 100 gives 50,
            // and an elite with a multiplier of 3 brings 150.
            var share = farm.GetResourcePoolSize(Dc, power, Run.DungeonStartTimestamp) / ConfigGameplayModes.Farm.ReferenceMinionKills;
            drop.FarmResources = isElite ? share * Run.WildEliteFarmResourceDropMultiplier : share;
        }
        if (Has(Part.Xp)) drop.Xp = Dc.Balance.XpGainNonBoss;
        // An elite multiplier equal to HundredPercent changes nothing, and one twice as large
        // doubles the points.
        if (Has(Part.DungeonPoints))
            drop.DungeonPoints = isElite ? enemy.DungeonPointMultiplier * Dc.Loot.EliteDungeonPointMultiplier / ConfigLoot.HundredPercent : enemy.DungeonPointMultiplier;
        return drop;

        bool Has(Part part) => drops[(int)part] == 1;
    }
}
