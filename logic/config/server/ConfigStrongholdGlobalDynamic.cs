using MessagePack;

namespace App;

[MessagePackObject]
public class ConfigStrongholdGlobalDynamic
{
    [Key(0)] public List<StrongholdLeaderboardTierConfiguration> StrongholdTierConfigurations { get; set; }
    [Key(1)] public List<MilestoneReward> MilestoneRewards { get; set; }
    [Key(2)] public TimeOfWeek DefaultStartTime { get; set; }
    [Key(3)] public TimeOfWeek DefaultEndTime { get; set; }
    [Key(4)] public List<DungeonModifierType> DefaultModifierRotation { get; set; }
    [Key(5)] public int StrongholdLeaderboardEnabled { get; set; }
}
