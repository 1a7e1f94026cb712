using MessagePack;

namespace App;

[MessagePackObject]
public class ConfigCampaignDynamic
{
    [Key(0)] public int EnemyFamilyPrimaryElementWeight { get; set; }
    [Key(1)] public int EnemyFamilySecondaryElementWeight { get; set; }
    [Key(2)] public int EnemyFamilySetsMaxPerNode { get; set; }
    [Key(3)] public int PowerBoostForLastPrimaryNode { get; set; }
    [Key(4)] public int PowerStepBranchNodeDefault { get; set; }
    [Key(5)] public int PowerStepBranchNodeFarm { get; set; }
    [Key(6)] public Dictionary<int, CampaignDifficultyConfig> DifficultyConfigs { get; set; }
    [Key(7)] public Dictionary<string, CampaignActConfig> CampaignActConfigs { get; set; }
}
