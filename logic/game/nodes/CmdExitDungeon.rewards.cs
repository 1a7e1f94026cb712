/*
 * Builds the reward for a beaten boss and passes it on. AwardBossEncounterRewards first settles
 * whether there is a chest, whether it is locked and whether it is stashed, and the later steps
 * follow from these three answers. Without a chest the reward holds rolled coins and shards,
 * within a daily limit. XP and rigged items come next, and then the reward goes to the stash or to
 * the unclaimed rewards. The rolls share m_random, so a change in their order changes what
 * follows.
 */
namespace GameLogic;

/// <summary>What a boss leaves: a chest for a key, or a little without one.</summary>
partial class CmdExitDungeon
{
    void AwardBossEncounterRewards()
    {
        var hasKey = Player.Resources.GetResourceAmount(ResourceType.Key) > 0;
        // Needs treasures at the node, room for the items, and either a key or leave to drop
        // locked chests.
        var hasChest = Node.HasTreasures && !HeroItems.HasExceededInventorySizeLimitForAnyHeroItemType(Dc) && (hasKey || Dc.Loot.BossEncounterCanDropLockedChests);
        var isLocked = hasChest && !hasKey;
        var isStashed = hasChest && m_run.TorvaneModeActive;
        if (!hasChest && m_run.TorvaneModeActive && Dc.Loot.TorvaneModeNoChestBossDropsDisabled) return;
        // Only an open chest outside Torvane mode takes a key here; a locked or stashed one takes
        // none.
        if (hasChest && !m_run.TorvaneModeActive && !isLocked) LoseResources(ResourceType.Key, -1);

        var reward = hasChest ? new RewardBlueprintChest { ChestType = ChestType.Silver }.Instantiate(Player, Sc, Dc, m_random, Node) : new();
        reward.Source = (hasChest, m_run.TorvaneModeActive) switch
        {
            (true, true) => RewardSourceType.BossEncounter_Torvane,
            (true, false) => RewardSourceType.BossEncounter,
            (false, true) => RewardSourceType.BossEncounter_NoChest_Torvane,
            _ => RewardSourceType.BossEncounter_NoChest,
        };
        reward.Metadata.DropUdi = Node.NodeId;
        if (!hasChest) Player.Rewards.TickBossEncounterNoChestRewardAccumulation(Timestamp);
        // A chest is free of the daily limit. Without one, the accumulation is ticked first, and a
        // value equal to the limit still pays.
        if (hasChest || Player.Rewards.BossEncounterNoChestRewardAccumulation.Value <= Dc.Loot.BossEncounterDailyNoChestRewardLimit)
        {
            if (!hasChest) AddMoney(reward);
            // XP from a stashed chest is granted at once and doesn't wait in the stash.
            AddXp(reward, isStashed);
        }
        // Comes after Instantiate, since it replaces the items that were rolled there.
        AddRiggedItems(reward);
        reward.Metadata.MaximumItemPower = Node.GetItemMaxDropPower(Player);
        reward.CurrentState = isLocked ? RewardState.Locked : RewardState.Unlocked;
        if (isStashed) Stash(reward);
        else HandOver(reward);
    }

    void AddMoney(Reward reward)
    {
        var power = Node.GetPower(Player);
        if (MathUtil.Proc010000(Dc.Loot.BossEncounterCoinDropChance, m_random))
            AddResource(reward, ResourceType.Coin, Dc.Balance.CalculateStandardCoinValue(power, Dc.Loot.DefaultBossCoinRewardMultiplier), ConfigLoot.CalculateScaledCoinBonusModifier(Player));
        if (!MathUtil.Proc010000(Dc.Loot.BossEncounterShardDropChance, m_random)) return;

        var type = Node.GetShardType(m_random);
        // ShardRandom only asks for another roll, which names the real type.
        if (type == ResourceType.ShardRandom) type = Dc.Loot.ShardRandomLootTable.Roll(m_random).Value;
        AddResource(reward, type, Dc.Balance.CalculateStandardShardValue(power, Dc.Loot.DefaultBossShardRewardMultiplier), ConfigLoot.CalculateScaledShardBonusModifier(Player, includeBoosts: true));
    }

    void AddXp(Reward reward, bool atOnce)
    {
        if (Player.IsAtMaxRank(Dc.Balance)) return;

        // A rigged value counts until the node is completed. An entry of 0 means no XP at all,
        // while a negative one falls back to the usual calculation.
        if (Node.IsCompleted || !Dc.Tutorials.RiggedBossXp.TryGetValue(App.Udi.Create(Node, m_run.Floor), out var xp) || xp < 0)
        {
            xp = Dc.Balance.CalculateXpGainBoss(Node.GetPower(Player), reward.Chest);
            xp += ConfigLoot.CalculateScaledPercentageBonus(xp, Hero.GetGenericModifierForPerkType(PerkType.ResourceBonusXp));
        }
        if (xp <= 0) return;

        // The bonus is 0 because any perk bonus is already in xp.
        if (atOnce) GainResources(ResourceType.Xp, xp, reward.Source);
        else AddResource(reward, ResourceType.Xp, xp, 0);
    }

    /// <summary>Some first victories bring a certain item in place of what chance gave.</summary>
    void AddRiggedItems(Reward reward)
    {
        // Add comes last because it both asks and records: it is true only the first time, and
        // mustn't run before the last floor.
        if (Node.PromisedItem is { Length: > 0 } promised && Node.IsLastFloor(m_run.Floor)
            && Node.RiggedItemRewardsCollected.Add(promised)) ReplaceItems(reward, [new(promised, 0)]);
        if (!Node.IsCompleted && Dc.Tutorials.RiggedBossItemRewards.TryGetValue(App.Udi.Create(Node, m_run.Floor), out var items) && items.Count > 0) ReplaceItems(reward, items);
    }

    static void ReplaceItems(Reward reward, List<KeyValuePair<string, int>> items)
    {
        // Only items make way; coins, shards and XP stay.
        reward.Contents.RemoveAll(entry => entry.Category == RewardCategory.Item);
        // A power of 0, as the promised item has, leaves FixedPower empty.
        foreach (var (id, power) in items) reward.Contents.Add(new() { Category = RewardCategory.Item, Id = id, FixedPower = power > 0 ? power : null });
    }

    void AddResource(Reward reward, ResourceType type, long amount, int scaledBonus)
    {
        if (amount > 0) reward.Contents.Add(RewardFactory.CreateResourceRewardEntry(type, amount + ConfigLoot.CalculateScaledPercentageBonus(amount, scaledBonus), Dc, m_random));
    }

    void Stash(Reward reward)
    {
        // The chest waits here until the player enters a different node, when CmdEnterDungeon
        // discards it.
        Player.Rewards.StashedRewards.Add(reward);
        m_run.BossEncounterFlyToStashRewards = [reward];
        m_run.BossEncounterFlyToHudRewards = m_run.BossEncounterLootCeremonyRewards = null;
    }

    void HandOver(Reward reward)
    {
        var unclaimed = Player.Rewards.UnclaimedRewards;
        unclaimed.Add(reward);
        m_run.BossEncounterFlyToStashRewards = null;
        m_run.BossEncounterLootCeremonyRewards = m_run.TorvaneModeActive ? null : [reward];
        // A locked reward shows nothing, as its contents aren't the player's yet.
        m_run.BossEncounterFlyToHudRewards = reward.IsLocked ? null : reward.Contents.Where(FliesToHud)
            .Select(entry => RewardFactory.CreateResourceReward(entry.GetIdAsResourceType(), entry.Amount, Dc, m_random)).ToList();
        // In Torvane mode only a reward without a chest gets here, and it is consumed at once. It
        // was just added, so it has the last index.
        if (m_run.TorvaneModeActive) ExecuteEmbedded(new CmdConsumeReward { IdxUnclaimedRewards = unclaimed.Count - 1 });
    }

    /// <summary>
    /// All the types belong to the one "is", so the category is tested for each of them. XP is left
    /// out.
    /// </summary>
    static bool FliesToHud(RewardEntry entry) => entry.Category == RewardCategory.Resource
        && entry.GetIdAsResourceType() is ResourceType.Coin or ResourceType.ShardVoid or ResourceType.ShardFire or ResourceType.ShardFrost or ResourceType.ShardPhysical;
}
