/*
 * Keeps a count of contributed nodes and whether the reward was claimed.
 */
using MessagePack;

namespace GameLogic;

[MessagePackObject]
public class TournamentChestContribution
{
    [Key(0)] public int NodesContributed { get; set; }
    [Key(1)] public bool RewardClaimed { get; set; }
}
