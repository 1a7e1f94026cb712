/*
 * Fills a boss's chest through Run, which RewardBlueprintChest calls for a Silver chest that has
 * no fill steps. Run rolls for a pity rarity, adds the items, reports their rarities to the hero
 * stats, then adds money and treasures unless the node rules them out. Results collect in the
 * Reward of the shared ChestFill, whose Open also picks the items that are not charmed. The node
 * may be null, and every use of it allows for that.
 */
namespace GameLogic;

/// <summary>What a boss leaves. The longer the player had no luck, the likelier the first item is a rare one.</summary>
sealed class BossChestFill(ChestFill fill)
{
    readonly Player m_player = fill.Player;
    readonly DynamicConfiguration m_dc = fill.Dc;
    readonly ConfigLoot m_loot = fill.Dc.Loot;
    readonly IRandom m_random = fill.Random;
    readonly DungeonNode m_node = fill.Node;
    readonly HeroStats m_stats = fill.Player.GetHeroStats();

    public void Run()
    {
        // The pity roll comes before CountLuck, so it is judged on the stats as they stood before
        // this chest.
        var promised = RollPromisedRarity();
        if (promised != null) fill.Reward.Metadata.PityTimerTriggered = true;

        var count = m_node?.BossItemCount ?? 2;
        for (var i = 0; i < count; i++)
        {
            AddItem(promised ?? RollRarity());
            // The promise covers the first item only; later ones roll their rarity normally.
            promised = null;
        }
        // This has to follow the loop, since it reads the items just added. The set counts a
        // rarity once, however many items share it.
        m_stats.CountLuck(fill.Reward.Chest, fill.Items.Select(item => item.Rarity).ToHashSet());
        // A missing node gives null here, not false, so such a chest still gets money and
        // treasures.
        if (m_node?.HasTreasures == false) return;

        AddMoney();
        AddTreasures();
    }

    /// <summary>
    /// The chance grows with each chest that lacked the rarity: a base of 100 and an increment of
    /// 50 give 600 after ten such chests. Legendary is tried first, and epic is rolled only when
    /// that fails. Null means no promise.
    /// </summary>
    ItemRarity? RollPromisedRarity()
    {
        var (config, chest) = (fill.Config, fill.Reward.Chest);
        if (Happens(config.LegendaryPityTimerBasePercentage + m_stats.CountChestDroppedWithoutLegendary(chest) * config.LegendaryPityTimerIncrement)) return ItemRarity.Legendary;
        if (Happens(config.EpicPityTimerBasePercentage + m_stats.CountChestDroppedWithoutEpicPlus(chest) * config.EpicPityTimerIncrement)) return ItemRarity.Epic;
        return null;
    }

    /// <summary>Beginners find simple things.</summary>
    ItemRarity RollRarity()
    {
        // The thresholds are tested from rare up to legendary, so the first one the power falls
        // short of decides. Below the rare threshold no random number is drawn at all.
        var power = m_player.Characters.ActiveCharacter.GetAverageAlltimeHighestItemPower(rarityNormalized: false, m_dc);
        if (power < m_loot.MinAvgPowerForRareDrops) return ItemRarity.Common;

        var table = m_loot.GameplayItemDropRarityLootTable;
        if (power < m_loot.MinAvgPowerForEpicDrops) return table.Roll(m_random, entry => entry.Value is ItemRarity.Common or ItemRarity.Rare).Value;
        if (power < m_loot.MinAvgPowerForLegendaryDrops) return table.Roll(m_random, entry => entry.Value != ItemRarity.Legendary).Value;
        return table.Roll(m_random).Value;
    }

    /// <summary>
    /// Charmed items of the wanted rarity take precedence and are added directly. They bypass Open,
    /// so they neither consult nor use up the chest's one featured item.
    /// </summary>
    void AddItem(ItemRarity rarity)
    {
        var charmed = m_player.Characters.ActiveCharacter.ItemInventory.LuckyCharmedItemIds.FindAll(id => fill.Sc.ItemDatabase.GetItem(id).Rarity == rarity);
        if (charmed.Count > 0) fill.Reward.Contents.Add(new() { Category = RewardCategory.Item, Id = charmed[m_random.Range(0, charmed.Count)] });
        else fill.Reward.Contents.AddRange(fill.Open(new() { FixedMinRarity = rarity, FixedMaxRarity = rarity }, bonus: null).Contents);
    }

    void AddMoney()
    {
        // Without a node, the active character's own power sets the size of the payout.
        var power = m_node?.GetPower(m_player) ?? m_player.Characters.ActiveCharacter.GetPower(-1);
        // Coins and shards are drawn independently, so a chest can hold both, either or neither. A
        // node that pays no coins skips the coin draw but not the shard draw.
        if (m_node?.PaysXpAndCoins != false && Happens(m_loot.BossEncounterCoinDropChance))
        {
            var coins = m_dc.Balance.CalculateStandardCoinValue(power, m_loot.BossEncounterCoinRewardMultiplier);
            Add(ResourceType.Coin, coins + ConfigLoot.CalculateScaledPercentageBonus(coins, ConfigLoot.CalculateScaledCoinBonusModifier(m_player)));
        }
        if (!Happens(m_loot.BossEncounterShardDropChance)) return;

        var type = m_node?.GetShardType(m_random) ?? ResourceType.ShardRandom;
        var shards = m_dc.Balance.CalculateStandardShardValue(power, m_loot.BossEncounterShardRewardMultiplier);
        Add(type, shards + ConfigLoot.CalculateScaledPercentageBonus(shards, ConfigLoot.CalculateScaledShardBonusModifier(m_player, includeBoosts: true)));
    }

    /// <summary>Each draw is made only when the player can have what it is for.</summary>
    void AddTreasures()
    {
        if (m_node?.Prize == ResourceType.EpicMark && Happens(m_loot.BossEncounterConquestEpicMarkDropChance))
        {
            var marks = m_loot.BossEncounterConquestEpicMarkRewardAmount;
            // Without a current conquest the bonus of difficulty 0 applies. The division is in
            // whole numbers: 10 marks with a bonus of 25 give 10 + 250 / 100 = 12.
            var difficulty = m_player.Conquests.CurrentConquest?.Difficulty ?? 0;
            Add(ResourceType.EpicMark, marks + marks * m_dc.Conquest.GetDifficultyConfig(difficulty).EpicMarkBonusPct / 100);
        }
        // If the drop table yields nothing, the type becomes NONE, which Add ignores.
        if (m_dc.KillSwitches.PowerStonesEnabled && m_player.CampaignV2.HasCompletedNode(m_dc.Tutorials.PowerStoneUnlockUdi) && Happens(m_loot.BossEncounterPowerStoneDropChance))
            Add(m_loot.BossEncounterPowerStoneDropTable.Roll(m_random)?.Value ?? ResourceType.NONE, 1);
        if (Happens(m_loot.BossEncounterGemDropChance)) Add(ResourceType.Gem, m_loot.BossEncounterGemDropRange.GetRandom(m_random));
        if (!m_player.Resources.IsResourceAtCap(ResourceType.LuckyCharm, m_player, m_dc) && m_dc.KillSwitches.LuckyCharmsEnabled && IsStrongEnoughFor(ResourceType.LuckyCharm)
            && Happens(m_loot.BossEncounterLuckyCharmDropChance)) Add(ResourceType.LuckyCharm, 1);
        // Mint leaves are rolled with a different Proc helper from the one in Happens, so keep
        // this chance on its own scale.
        if (m_dc.KillSwitches.MintLeavesEnabled && IsStrongEnoughFor(ResourceType.MintLeaf) && MathUtil.Proc0100000(m_loot.BossEncounterMintLeafDropChance, m_random))
            Add(ResourceType.MintLeaf, 1);
        if (m_player.Strongholds.CurrentStronghold != null && Happens(m_loot.BossEncounterTowerCoreDropChance))
            Add(ResourceType.TowerCore, m_loot.BossEncounterTowerCoreDropRange.GetRandom(m_random));
        // This returns from the method, so draws that do not depend on a collection event belong
        // above it. The two event items below are rolled separately, and both can drop.
        if (m_player.CollectLtes.CurrentCollectLte is not { } collection) return;

        if (MathUtil.Proc0100(collection.ItemADropRatePct, m_random)) Add(collection.ItemAResourceType, m_loot.BossEncounterItemADropRange.GetRandom(m_random));
        if (MathUtil.Proc0100(collection.ItemBDropRatePct, m_random)) Add(collection.ItemBResourceType, m_loot.BossEncounterItemBDropRange.GetRandom(m_random));
    }

    bool IsStrongEnoughFor(ResourceType type) => m_stats.HighestHeroPower >= m_dc.Resources.GetResourceTypeConfig(type).LootDropHeroPowerRequirement;
    bool Happens(int chance) => MathUtil.Proc010000(chance, m_random);

    /// <summary>
    /// Entries without a type or with an amount of zero or less are dropped here, so callers need
    /// not check their results.
    /// </summary>
    void Add(ResourceType type, long amount)
    {
        if (type != ResourceType.NONE && amount > 0) fill.Reward.Contents.Add(RewardFactory.CreateResourceRewardEntry(type, amount, m_dc, m_random));
    }
}
