/*
 * Client command naming a milestone and the index of the reward chosen for it, under keys 6 and 7.
 */
using MessagePack;

namespace GameLogic;

[UnionKey(65)]
[MessagePackObject]
public class CmdClaimTournamentMilestoneReward : ClientInitiatedPlayerCommand
{
    [Key(6)] public int Milestone { get; set; }
    [Key(7)] public int ChosenRewardIdx { get; set; }
}
