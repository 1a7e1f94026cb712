/*
 * Creates, unlocks, converts and consumes the rewards that wait in the player's inventory. The
 * helpers in BasePlayerCommand turn blueprints into unclaimed rewards, and commands later name
 * these by list index through WaitingReward. Unlocking and converting change the reward where it
 * lies, whereas consuming takes it out of its list and hands it to ConsumeReward. Validate has to
 * pass before InternalMutate, which uses the indexes without testing them again. An index holds
 * only while its list is unchanged, because a removal shifts the places behind it.
 */
using MessagePack;

namespace GameLogic;

partial class EventBus
{
    public partial void RewardConsumed(Player player, Reward reward);
}

/// <summary>How commands name a reward: by its place among the unclaimed or the stashed ones; -1 is no place.</summary>
static class WaitingReward
{
    /// <summary>
    /// Gives the reason why the indexes cannot be used, or null when they can. With 2 unclaimed
    /// rewards, 0 and 1 pass and 2 is out of bounds.
    /// </summary>
    public static string? Check(RewardInventory rewards, int unclaimed, int stashed)
    {
        if (unclaimed < 0 && stashed < 0) return "Reward object not found from player";
        if (unclaimed >= rewards.UnclaimedRewards.Count) return "IdxUnclaimedRewards out of bounds";
        return stashed >= rewards.StashedRewards.Count ? "IdxStashedRewards out of bounds" : null;
    }

    /// <summary>
    /// The unclaimed index goes first when both are given. Call Check before this, as nothing here
    /// guards the lists.
    /// </summary>
    public static Reward Get(RewardInventory rewards, int unclaimed, int stashed) => unclaimed >= 0 ? rewards.UnclaimedRewards[unclaimed] : rewards.StashedRewards[stashed];
}

partial class BasePlayerCommand
{
    protected void RequireLockedReward(int idxUnclaimedRewards)
    {
        // The place is checked first, because the next line reads the list with it. The -1 leaves
        // the stash out.
        if (WaitingReward.Check(Player.Rewards, idxUnclaimedRewards, -1) is { } fault) Refuse(fault);
        if (!Player.Rewards.UnclaimedRewards[idxUnclaimedRewards].IsLocked) Refuse("Reward not locked");
    }

    /// <summary>Makes a reward for the player to open. Null when there is nothing left that it could give.</summary>
    protected Reward AddUnclaimedReward(RewardBlueprint blueprint, RewardSourceType source)
    {
        // When the blueprint yields nothing, no reward is added, so callers must be ready for
        // null.
        if (blueprint.Instantiate(Player, Sc, Dc, m_random) is not { } reward) return null;

        reward.Source = source;
        Player.Rewards.UnclaimedRewards.Add(reward);
        return reward;
    }

    /// <summary>What was bought, what it cost and what it was.</summary>
    protected TrackingEvent DescribePurchase(string type, KeyValuePair<ResourceType, long> cost, RewardBlueprint blueprint, Reward reward, params ReadOnlySpan<(string, object)> values) =>
        DescribePurchase(TrackingEvent.CreatePurchaseEvent(type, cost, values), blueprint, reward);

    protected TrackingEvent? DescribePurchase(TrackingEvent? purchase, RewardBlueprint blueprint, Reward reward)
    {
        // There may be no event to fill in; the null is then passed through to the caller.
        if (purchase != null) blueprint.AppendShopTrackingData(purchase, reward, Sc);
        return purchase;
    }

    /// <summary>Makes one reward of them all.</summary>
    protected Reward AddUnclaimedReward(List<RewardBlueprint> blueprints, RewardSourceType source)
    {
        // The source goes to the factory, so it is not set afterwards as in the overload for a
        // single blueprint.
        var reward = RewardFactory.InstantiateMultipleBlueprints(blueprints, source, Player, Dc, Sc, m_random);
        Player.Rewards.UnclaimedRewards.Add(reward);
        return reward;
    }
}

/// <summary>Gives the player what is in a reward.</summary>
[UnionKey(0)]
[MessagePackObject]
public class CmdConsumeReward : ClientInitiatedPlayerCommand
{
    [Key(6)] public int IdxUnclaimedRewards { get; set; } = -1;
    [Key(7)] public int IdxStashedRewards { get; set; } = -1;

    /// <summary>For the ceremony: the items that came of the entries, and what came in place of others.</summary>
    public Dictionary<RewardEntry, ItemInstance> OutClaimedItemInstances { get; set; }
    /// <summary>
    /// This command creates neither dictionary. They are null unless set from outside, and
    /// InternalMutate hands them on as they are.
    /// </summary>
    public Dictionary<RewardEntry, RewardEntryConversionResult> OutConvertedRewardEntries { get; set; }

    protected override void Validate()
    {
        if (WaitingReward.Check(Player.Rewards, IdxUnclaimedRewards, IdxStashedRewards) is { } fault) Refuse(fault);
    }

    protected override object InternalMutate()
    {
        // The reward is fetched before the removal, after which the same index would name its
        // neighbour or nothing.
        var reward = WaitingReward.Get(Player.Rewards, IdxUnclaimedRewards, IdxStashedRewards);
        if (IdxUnclaimedRewards >= 0) Player.Rewards.UnclaimedRewards.RemoveAt(IdxUnclaimedRewards);
        if (IdxStashedRewards >= 0) Player.Rewards.StashedRewards.RemoveAt(IdxStashedRewards);

        ConsumeReward(reward, OutClaimedItemInstances, OutConvertedRewardEntries);
        // A silver chest from the stash costs one key when it is consumed. Losses are passed as
        // negative amounts.
        if (IdxStashedRewards >= 0 && reward.Chest == ChestType.Silver) LoseResources(ResourceType.Key, -1);
        if (reward.Source == RewardSourceType.GoodieChest) Player.Vendor.GoodieChestsClaimed++;

        // The announcement is a delegate; the local gives it this player without reading the
        // command's property when it runs.
        var player = Player;
        Announce(() => Binder.EventBus.RewardConsumed(player, reward));
        return null;
    }

    /// <summary>What the player got in place of an entry that he could not use.</summary>
    public class RewardEntryConversionResult
    {
        public int CardDuplicatesConverted { get; init; }
        public List<KeyValuePair<ResourceType, long>> Resources { get; init; }
    }
}

/// <summary>Opens a locked reward; a chest costs something.</summary>
[UnionKey(102)]
[MessagePackObject]
public class CmdUnlockReward : ClientInitiatedPlayerCommand
{
    [Key(6)] public int IdxUnclaimedRewards { get; set; } = -1;
    [Key(7)] public int IdxStashedRewards { get; set; } = -1;

    /// <summary>
    /// Looked up anew at each use, so it may be read only after Check has found the indexes good.
    /// </summary>
    Reward Chosen => WaitingReward.Get(Player.Rewards, IdxUnclaimedRewards, IdxStashedRewards);

    protected override void Validate()
    {
        if (WaitingReward.Check(Player.Rewards, IdxUnclaimedRewards, IdxStashedRewards) is { } fault) Refuse(fault);
        if (Chosen.CurrentState == RewardState.Unlocked) Refuse("Reward already unlocked");
        // The price is asked only for a chest, under the same condition by which InternalMutate
        // takes it.
        if (Chosen.Chest != ChestType.NONE) ValidatePlayerHasEnoughResources(m_cc.DynamicConfig.Chests.LockedChestOpenPrice);
    }

    protected override object InternalMutate()
    {
        if (Chosen.Chest != ChestType.NONE)
        {
            var price = m_cc.DynamicConfig.Chests.LockedChestOpenPrice;
            // The configured price is positive and is negated here: a price of 3 is passed as -3.
            LoseResources(price.Key, -price.Value);
            Track(() => TrackingEvent.CreatePurchaseEvent("unlock_chest", price, ("chest_type", TrackingEvent.Lower(Chosen.Chest))));
            if (Player.Carnivals.CurrentCarnival != null) Player.Carnivals.UpdateResourcesSpend(ResourceType.Key, 1);
        }
        // The reward stays in its list, so the same index can still name it for CmdConsumeReward.
        Chosen.CurrentState = RewardState.Unlocked;
        return null;
    }
}

/// <summary>Makes a smaller reward without a chest out of a boss's locked one. Answers whether there was anything to make.</summary>
[UnionKey(104)]
[MessagePackObject]
public class CmdConvertLockedReward : ClientInitiatedPlayerCommand
{
    [Key(6)] public int IdxUnclaimedRewards { get; set; } = -1;

    protected override void Validate() => RequireLockedReward(IdxUnclaimedRewards);

    protected override object InternalMutate()
    {
        var reward = Player.Rewards.UnclaimedRewards[IdxUnclaimedRewards];
        // Rewards from other sources are left as they were, and the answer is false.
        if (reward.Source != RewardSourceType.BossEncounter) return false;

        // This comes before the comparison, which must see the accumulation as it stands after the
        // tick.
        Player.Rewards.TickBossEncounterNoChestRewardAccumulation(Timestamp);
        // The limit itself is still allowed: at a limit of 5, a value of 5 passes and 6 empties
        // the reward. Even an emptied one goes on to become unlocked and chestless.
        if (Player.Rewards.BossEncounterNoChestRewardAccumulation.Value > m_cc.DynamicConfig.Loot.BossEncounterDailyNoChestRewardLimit) reward.Contents.Clear();
        // Shrink also changes the amounts. RemoveAll asks it once for each entry; a second pass
        // would scale them again.
        reward.Contents.RemoveAll(entry => !Shrink(entry));
        (reward.Chest, reward.CurrentState, reward.Source) = (ChestType.NONE, RewardState.Unlocked, RewardSourceType.BossEncounter_NoChest);
        return true;
    }

    /// <summary>Answers whether the entry stays.</summary>
    bool Shrink(RewardEntry entry)
    {
        // This must precede the parsing below, since the Id of another category need not name a
        // resource.
        if (entry.Category != RewardCategory.Resource) return false;

        var loot = m_cc.DynamicConfig.Loot;
        var type = entry.GetIdAsResourceType();
        // Experience stays in full; coins and shards are scaled, and other resources are dropped.
        if (type == ResourceType.Xp) return true;
        if (type == ResourceType.Coin) entry.Amount = Scale(entry.Amount, loot.DefaultBossCoinRewardMultiplier, loot.BossEncounterCoinRewardMultiplier);
        else if (m_cc.DynamicConfig.Resources.GetResourceTypeConfig(type).IsShard)
            entry.Amount = Scale(entry.Amount, loot.DefaultBossShardRewardMultiplier, loot.BossEncounterShardRewardMultiplier);
        else return false;
        return true;
    }

    /// <summary>
    /// The ratio is cut to a whole percentage first: 1000 from 3 to 1 is 1000 * 33 / 100 = 330.
    /// What falls to 0 is raised to 1, as with 2 from 5 to 1, and a zero divisor also gives 1.
    /// </summary>
    static long Scale(long amount, int to, int from) => Math.Max(from == 0 ? 0 : amount * (to * 100 / from) / 100, 1);
}
