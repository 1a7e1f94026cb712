using MessagePack;

namespace GameLogic;

[UnionKey(35)]
[MessagePackObject]
public class SiCmdResolveBadlands : ServerInitiatedPlayerCommand
{
    [Key(8)] public int BadlandsNumber { get; set; }
    [Key(9)] public int FinalStandingPlayer { get; set; }
    [Key(10)] public int FinalStandingGuild { get; set; }
    [Key(11)] public List<RewardBlueprint> Rewards { get; set; }
    [Key(12)] public int FinalStandingLocalPlayer { get; set; }
}
