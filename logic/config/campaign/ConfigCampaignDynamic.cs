using MessagePack;

namespace App;

/// <summary>Shows of the campaign's difficulties. The weights in force are those of the campaign map.</summary>
[MessagePackObject]
public class ConfigCampaignDynamic
{
    [Key(0)] public int EnemyFamilyPrimaryElementWeight { get; set; } = 10;
    [Key(1)] public int EnemyFamilySecondaryElementWeight { get; set; } = 2;
    [Key(2)] public int EnemyFamilySetsMaxPerNode { get; set; } = 3;
    [Key(3)] public int PowerBoostForLastPrimaryNode { get; set; } = 2;
    [Key(4)] public int PowerStepBranchNodeDefault { get; set; } = 2;
    [Key(5)] public int PowerStepBranchNodeFarm { get; set; } = -1;
    [Key(6)] public Dictionary<int, CampaignDifficultyConfig> DifficultyConfigs { get; set; }
    [Key(7)] public Dictionary<string, CampaignActConfig> CampaignActConfigs { get; set; }
}
