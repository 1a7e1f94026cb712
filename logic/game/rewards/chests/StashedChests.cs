using MessagePack;

namespace GameLogic;

[MessagePackObject]
public class StashedChests
{
    [Key(0)] public Reward ChestReward { get; set; }
    [Key(1)] public int Power { get; set; }
    [Key(2)] public Dictionary<RewardEntry, ItemInstance> OverrideClaimedItemInstances { get; set; } = [];
}
