/*
 * Lets the player put a boss's locked chest aside, give it back or open it. The stash is a list
 * used as a stack: stashing appends, while discarding and opening take the last entry. Each
 * command checks its conditions in Validate, and InternalMutate relies on them when it indexes the
 * lists. Giving back and opening both move a reward to the unclaimed rewards and announce
 * StashedChestsClaimed.
 */
using MessagePack;

namespace GameLogic;

partial class EventBus
{
    /// <summary>One was taken off the stash.</summary>
    public partial void StashedChestsClaimed();
}

/// <summary>A boss's locked chest that the player put aside; several of them lie one on the other.</summary>
[MessagePackObject]
public class StashedChests
{
    public StashedChests() { }

    public StashedChests(Reward chestReward, int power = 0)
    {
        ChestReward = chestReward;
        Power = power;
    }

    [Key(0)] public Reward ChestReward { get; set; }
    [Key(1)] public int Power { get; set; }

    /// <summary>The items that came out of it, for the screen that shows them.</summary>
    [Key(2)] public Dictionary<RewardEntry, ItemInstance> OverrideClaimedItemInstances { get; set; } = [];
}

/// <summary>Puts a boss's locked chest aside. Answers whether it was one.</summary>
[UnionKey(140)]
[MessagePackObject]
public class CmdStashChestReward : ClientInitiatedPlayerCommand
{
    /// <summary>
    /// The default is no valid position, so a command without an index does not pick the first
    /// reward.
    /// </summary>
    [Key(6)] public int IdxUnclaimedRewards { get; set; } = -1;

    protected override void Validate() => RequireLockedReward(IdxUnclaimedRewards);

    protected override object InternalMutate()
    {
        var reward = Player.Rewards.UnclaimedRewards[IdxUnclaimedRewards];
        // Rewards from other sources stay where they are, and the false answer tells the caller
        // so.
        if (reward.Source != RewardSourceType.BossEncounter) return false;

        Player.Rewards.StashedChests.Add(new(reward));
        // Removal moves later unclaimed rewards down by one, so indexes taken before this are
        // stale.
        Player.Rewards.UnclaimedRewards.RemoveAt(IdxUnclaimedRewards);
        return true;
    }
}

/// <summary>Gives the chest on top back to the unclaimed rewards, still locked.</summary>
[UnionKey(141)]
[MessagePackObject]
public class CmdDiscardStashChest : ClientInitiatedPlayerCommand
{
    protected override void Validate() => RequireStashedChest();

    protected override object InternalMutate()
    {
        var stash = Player.Rewards.StashedChests;
        // The same Reward object goes back with its state untouched, at the end of the unclaimed
        // list.
        var reward = stash[^1].ChestReward;
        Player.Rewards.UnclaimedRewards.Add(reward);
        stash.RemoveAt(stash.Count - 1);
        Announce(Binder.EventBus.StashedChestsClaimed);
        return reward;
    }
}

/// <summary>Opens the chest on top. Where it was found is known, so it is filled anew for that place.</summary>
[UnionKey(139)]
[MessagePackObject]
public class CmdConsumeStashChest : ClientInitiatedPlayerCommand
{
    public enum UnlockType { Key = 0, Diamonds = 1 }

    [Key(6)] public UnlockType UnlockTypeResource { get; set; }

    /// <summary>
    /// Validate and InternalMutate both read the price from here, so what is checked is what is
    /// paid.
    /// </summary>
    KeyValuePair<ResourceType, long> Price => UnlockTypeResource switch
    {
        UnlockType.Key => new(ResourceType.Key, 1),
        UnlockType.Diamonds => new(ResourceType.Gem, Dc.Chests.LockedChestOpenPrice.Value),
        _ => default,
    };

    protected override void Validate()
    {
        RequireStashedChest();
        ValidatePlayerHasEnoughResources(Price);
    }

    protected override object InternalMutate()
    {
        // LoseResources takes the change as a negative amount, unlike the check in Validate.
        LoseResources(Price.Key, -Price.Value);
        var stash = Player.Rewards.StashedChests;
        // The stash entry is read before it is removed; the result is a new record that is
        // returned but not stashed.
        var opened = new StashedChests(Refill(stash[^1].ChestReward));
        stash.RemoveAt(stash.Count - 1);
        opened.ChestReward.CurrentState = RewardState.Unlocked;
        // Items are granted at once and marked consumed, while resources and other contents stay
        // open in the unclaimed reward. The instances are kept by entry so that each can be
        // matched to what it became.
        foreach (var entry in opened.ChestReward.Contents)
        {
            if (entry.Category != RewardCategory.Item) continue;
            opened.OverrideClaimedItemInstances[entry] = GainItem(entry.Id);
            entry.Consumed = true;
        }
        Player.Rewards.UnclaimedRewards.Add(opened.ChestReward);
        Announce(Binder.EventBus.StashedChestsClaimed);
        return opened;
    }

    Reward Refill(Reward stashed)
    {
        // If the place cannot be resolved, the chest keeps the contents it was stashed with.
        if (!Udi.TryParse(stashed.Metadata.DropUdi, Player, out var node)) return stashed;

        var reward = new RewardBlueprintChest { ChestType = ChestType.Silver }.Instantiate(Player, Sc, Dc, m_random, node);
        (reward.Source, reward.Metadata) = (RewardSourceType.BossEncounter, stashed.Metadata);
        return reward;
    }

    ItemInstance GainItem(string itemId)
    {
        // The item's power follows the hero's average highest item power plus a rolled offset: 500
        // with an offset of 3 gives 503.
        var power = Hero.GetAverageAlltimeHighestItemPower(rarityNormalized: false, Dc) + Dc.Loot.DefaultItemDropPowerOffsetTable.Roll(m_random).Value;
        return GainItemInstance(itemId, power, RewardSourceType.BossEncounter, out _);
    }
}

partial class BasePlayerCommand
{
    /// <summary>
    /// Commands that take the top chest call this first, because indexing the end of an empty list
    /// would throw.
    /// </summary>
    protected void RequireStashedChest()
    {
        if (Player.Rewards.StashedChests.Count == 0) Refuse("No chest available");
    }
}
