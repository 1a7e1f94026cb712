/*
 * Requests the reward of the boss survival milestone in Milestone.
 */
using MessagePack;

namespace GameLogic;

[UnionKey(151)]
[MessagePackObject]
public class CmdClaimBossSurvivalMilestoneReward : ClientInitiatedPlayerCommand
{
    [Key(6)] public int Milestone { get; set; }
}
