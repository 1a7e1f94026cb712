/*
 * Keeps the number of nodes completed per player in one stronghold. The guild's total is their
 * sum, and an unknown player counts as 0.
 */
using MessagePack;

namespace Shared.Server.Stronghold;

[MessagePackObject]
public class StrongholdResult
{
    [Key(0)] public int StrongholdNumber { get; set; }
    [Key(1)] public Dictionary<Guid, int> PlayerSpecificNodesCompleted { get; set; } = [];

    public int GetNodesCompletedByGuild() => PlayerSpecificNodesCompleted.Values.Sum();
    public int GetNodesCompletedByPlayer(Guid id) => PlayerSpecificNodesCompleted.GetValueOrDefault(id);
}
