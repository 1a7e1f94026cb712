/*
 * Carries a milestone in a client-initiated command, under union key 125.
 */
using MessagePack;

namespace GameLogic;

[UnionKey(125)]
[MessagePackObject]
public class CmdClaimConquestWeeklyMilestoneReward : ClientInitiatedPlayerCommand
{
    [Key(6)] public int Milestone { get; set; }
}
