using MessagePack;

namespace GameLogic;

[MessagePackObject]
public class TournamentGuildChest
{
    [Key(0)] public int TournamentNumber { get; set; }
    [Key(1)] public Dictionary<Guid, TournamentChestContribution> Contributions { get; set; } = [];
    [Key(2)] public ConfigGuildChestGlobalDynamic Configuration { get; set; }
}
