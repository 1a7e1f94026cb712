using MessagePack;

namespace App;

[MessagePackObject]
public class ConfigRumbleGlobalDynamic
{
    [Key(0)] public int LeaderboardSize { get; set; }
    [Key(1)] public List<RumbleLeaderboardTierConfiguration> RumbleTierConfigurations { get; set; }
    [Key(2)] public bool UseCurrentPowerForMatchmaking { get; set; }
}
