using MessagePack;

namespace GameLogic;

[MessagePackObject]
public class RewardInventory
{
    [Key(0)] public List<Reward> UnclaimedRewards { get; set; } = [];
    [Key(1)] public TimerChests TimerChests { get; set; } = new();
    [Key(2)] public List<Reward> StashedRewards { get; set; } = [];
    [Key(3)] public KeyValuePair<ItemType, MinMaxInt>? FreeRiggedItemEmpowerement { get; set; }
    [Key(4)] public KeyValuePair<long, int> BossEncounterNoChestRewardAccumulation { get; set; }
    [Key(5)] public List<StashedChests> StashedChests { get; set; } = [];

    public bool HasItemInUnclaimedRewards(string itemId) => HasInUnclaimedRewards(RewardCategory.Item, itemId);
    public bool HasItemCosmeticInUnclaimedRewards(string itemCosmeticId) => HasInUnclaimedRewards(RewardCategory.ItemCosmetic, itemCosmeticId);

    bool HasInUnclaimedRewards(RewardCategory category, string id) =>
        UnclaimedRewards.Exists(reward => reward.Contents.Exists(entry => entry.Category == category && entry.Id == id));
}
