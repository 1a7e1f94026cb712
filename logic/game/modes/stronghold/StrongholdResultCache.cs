/*
 * Keeps a stronghold's final standing with rewards, claims and tracking figures; the last three
 * are null until set.
 */
using MessagePack;

namespace Shared.Server.Stronghold;

[MessagePackObject]
public class StrongholdResultCache
{
    [Key(0)] public int StrongholdNumber { get; set; }
    [Key(1)] public int FinalStanding { get; set; }
    [Key(2)] public List<RewardBlueprint> Rewards { get; set; }
    [Key(3)] public HashSet<Guid> PlayersWithClaim { get; set; }
    [Key(4)] public StrongholdTrackingData TrackingData { get; set; }
}
