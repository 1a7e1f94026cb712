using MessagePack;

namespace App;

[MessagePackObject]
public class ConfigBadlandsDynamic
{
    [Key(0)] public List<MilestoneReward> MilestoneRewards { get; set; }
    [Key(1)] public StepCurveInt NodePowerCurve { get; set; }
    [Key(2)] public List<BadlandsSeason> BadlandsSchedule { get; set; }
    [Key(3)] public bool AddBadlandsBoostReward { get; set; }
    [Key(4)] public List<MilestoneReward> ExtraMilestoneRewards { get; set; }
    [Key(5)] public int BadlandsMaxNodeAutoUnlock { get; set; }
    [Key(6)] public int NodeCount { get; set; }
}
