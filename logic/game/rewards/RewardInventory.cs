/*
 * Holds the rewards a player has been given but not yet taken, along with stashed ones and chests,
 * and answers questions about them. The keyed properties are saved with MessagePack, while the
 * partial ones live only in memory. Most queries go through UnclaimedRewards from the front, so
 * list order decides which reward counts as first. Callers add to the lists directly, and commands
 * may name a reward by its index.
 */
using MessagePack;

namespace GameLogic;

[MessagePackObject]
public class RewardInventory
{
    [Key(0)] public List<Reward> UnclaimedRewards { get; set; } = [];
    [Key(1)] public TimerChests TimerChests { get; set; } = new();
    [Key(2)] public List<Reward> StashedRewards { get; set; } = [];
    /// <summary>
    /// Null when there is none.
    /// </summary>
    [Key(3)] public KeyValuePair<ItemType, MinMaxInt>? FreeRiggedItemEmpowerement { get; set; }
    /// <summary>
    /// The key is the time at which the counted day began, the value is the count.
    /// </summary>
    [Key(4)] public KeyValuePair<long, int> BossEncounterNoChestRewardAccumulation { get; set; }
    [Key(5)] public List<StashedChests> StashedChests { get; set; } = [];

    /// <summary>For the ceremony: what has been taken out of a reward that is opened piece by piece.</summary>
    [IgnoreMember] public Reward PartialReward { get; set; } = new();
    /// <summary>
    /// Not saved, so it is empty again after loading, like PartialReward.
    /// </summary>
    [IgnoreMember] public Dictionary<RewardEntry, ItemInstance> PartialItemInstances { get; set; } = [];

    public int CountUnclaimedRewards(RewardSourceType source, bool requireChest = false) => UnclaimedRewards.Count(reward => Matches(reward, source, requireChest));
    public Reward? GetFirstUnclaimedReward(ChestType chest) => UnclaimedRewards.Find(reward => reward.Chest == chest);
    public Reward? GetFirstUnclaimedReward(RewardSourceType source, bool requireChest = false) => UnclaimedRewards.Find(reward => Matches(reward, source, requireChest));
    public Reward? GetFirstUnclaimedReward(RewardSourceType source, ChestType chest) => UnclaimedRewards.Find(reward => reward.Source == source && reward.Chest == chest);
    /// <summary>
    /// Appends to outList without clearing it, so a caller that reuses a list must empty it first.
    /// </summary>
    public void GetUnclaimedRewards(RewardSourceType source, List<Reward> outList) => outList.AddRange(UnclaimedRewards.Where(reward => reward.Source == source));
    public Reward? GetFirstStashedReward() => StashedRewards.Count > 0 ? StashedRewards[0] : null;
    public bool IsRewardUnclaimedOrStashed(Reward reward) => UnclaimedRewards.Contains(reward) || StashedRewards.Contains(reward);

    /// <summary>
    /// Without requireChest, rewards with and without a chest both match.
    /// </summary>
    static bool Matches(Reward reward, RewardSourceType source, bool requireChest) => reward.Source == source && (!requireChest || reward.IsWrappedInsideChest);

    public bool HasItemInUnclaimedRewards(string itemId) => HasInUnclaimedRewards(RewardCategory.Item, itemId);
    public bool HasItemCosmeticInUnclaimedRewards(string itemCosmeticId) => HasInUnclaimedRewards(RewardCategory.ItemCosmetic, itemCosmeticId);

    /// <summary>Counts today's bosses whose chests the player had no room for.</summary>
    public void TickBossEncounterNoChestRewardAccumulation(long timestamp)
    {
        var (start, count) = BossEncounterNoChestRewardAccumulation;
        // A day of exactly 86400 seconds still counts as the old one; one second more starts a new
        // one. A fresh inventory has start 0, so its first tick at a present-day time starts a day
        // with count 1.
        var isNewDay = TimeUtil.GetElapsedSecondsSince(timestamp, start) > 86400;
        // The day is counted from the reset hour, not from this boss, so that later days do not
        // drift with the time of play.
        if (isNewDay) start = TimeUtil.ToEpoch(TimeUtil.GetPreviousTargetHourUtc(TimeUtil.FromEpochToUtcDateTime(timestamp), ConfigConquest.ResetHourUtc));
        BossEncounterNoChestRewardAccumulation = new(start, isNewDay ? 1 : count + 1);
    }

    /// <summary>
    /// Stashed rewards are not searched. The category is compared too, because ids of different
    /// categories are all plain text.
    /// </summary>
    bool HasInUnclaimedRewards(RewardCategory category, string id) =>
        UnclaimedRewards.Exists(reward => reward.Contents.Exists(entry => entry.Category == category && entry.Id == id));
}
