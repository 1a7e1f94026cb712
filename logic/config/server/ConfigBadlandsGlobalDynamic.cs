using MessagePack;

namespace App;

[MessagePackObject]
public class ConfigBadlandsGlobalDynamic
{
    [Key(0)] public List<BadlandsLeaderboardTierConfiguration> BadlandsPlayerTierConfigurations { get; set; }
    [Key(1)] public List<BadlandsLeaderboardTierConfiguration> BadlandsGuildsTierConfigurations { get; set; }
    [Key(2)] public List<BadlandsLeaderboardTierConfiguration> BadlandsLocalPlayerTierConfigurations { get; set; }
}
