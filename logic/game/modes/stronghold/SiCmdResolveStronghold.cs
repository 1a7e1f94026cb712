using MessagePack;

namespace GameLogic;

[UnionKey(15)]
[MessagePackObject]
public class SiCmdResolveStronghold : ServerInitiatedPlayerCommand
{
    [Key(8)] public int FinalStanding { get; set; }
    [Key(9)] public List<RewardBlueprint> Rewards { get; set; }
    [Key(10)] public int StrongholdNumber { get; set; }
    [Key(11)] public StrongholdResolveResult Result { get; set; }
    [Key(12)] public StrongholdTrackingData GuildTrackingData { get; set; }
}
