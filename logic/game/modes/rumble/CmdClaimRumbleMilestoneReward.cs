/*
 * Carries a rumble milestone and the index of the reward chosen.
 */
using MessagePack;

namespace GameLogic;

[UnionKey(108)]
[MessagePackObject]
public class CmdClaimRumbleMilestoneReward : ClientInitiatedPlayerCommand
{
    [Key(6)] public int Milestone { get; set; }
    [Key(7)] public int ChosenRewardIdx { get; set; }
}
