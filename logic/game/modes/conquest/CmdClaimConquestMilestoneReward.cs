/*
 * Carries a milestone and the index of a chosen reward, under union key 87.
 */
using MessagePack;

namespace GameLogic;

[UnionKey(87)]
[MessagePackObject]
public class CmdClaimConquestMilestoneReward : ClientInitiatedPlayerCommand
{
    [Key(6)] public int Milestone { get; set; }
    [Key(7)] public int ChosenRewardIdx { get; set; }
}
