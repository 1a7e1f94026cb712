using MessagePack;

namespace App;

[MessagePackObject]
public class ConfigBossSurvivalGlobalDynamic
{
    [Key(0)] public List<SurvivalLeaderboardTierConfiguration> BossSurvivalTierConfigurations { get; set; }
    [Key(1)] public int LeaderboardSize { get; set; }
}
