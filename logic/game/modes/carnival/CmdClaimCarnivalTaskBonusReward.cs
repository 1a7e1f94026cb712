/*
 * Names, by list position, the task whose bonus reward is claimed.
 */
using MessagePack;

namespace GameLogic;

[UnionKey(120)]
[MessagePackObject]
public class CmdClaimCarnivalTaskBonusReward : ClientInitiatedPlayerCommand
{
    [Key(6)] public int InstanceIdx { get; set; }
}
