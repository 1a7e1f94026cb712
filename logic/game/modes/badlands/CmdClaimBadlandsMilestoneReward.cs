/*
 * Carries the number of the milestone whose reward the client asks for.
 */
using MessagePack;

namespace GameLogic;

[UnionKey(58)]
[MessagePackObject]
public class CmdClaimBadlandsMilestoneReward : ClientInitiatedPlayerCommand
{
    [Key(6)] public int Milestone { get; set; }
}
