using MessagePack;

namespace App;

[MessagePackObject]
public class ConfigGuildChestGlobalDynamic
{
    [Key(0)] public Dictionary<int, int> GuildChestLevelNodeRequirements { get; set; }
    [Key(1)] public List<MilestoneReward> TournamentGuildChestRewards { get; set; }
}
