using MessagePack;

namespace GameLogic;

[UnionKey(18)]
[MessagePackObject]
public class SiCmdResolveRumble : ServerInitiatedPlayerCommand
{
    [Key(8)] public int FinalStanding { get; set; }
    [Key(9)] public List<RewardBlueprint> Rewards { get; set; }
    [Key(10)] public int RumbleNumber { get; set; }
}
