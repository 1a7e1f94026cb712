using MessagePack;

namespace GameLogic;

[MessagePackObject]
public class AdMetadata
{
    [Key(0)] public Dictionary<AdPlacement, RewardBlueprint> PreparedAdRewards { get; set; } = [];
    [Key(1)] public long LastDeclineTimestamp { get; set; }
    [Key(2)] public long? PreviousAdPreRewardingTime { get; set; }
    [Key(3)] public Dictionary<AdPlacement, Reward> RiggedAdRewards { get; set; } = [];
}
