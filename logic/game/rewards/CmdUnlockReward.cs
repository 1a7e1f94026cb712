/*
 * Names the reward to unlock by its index in one of two lists; -1 leaves that list out.
 */
using MessagePack;

namespace GameLogic;

[UnionKey(102)]
[MessagePackObject]
public class CmdUnlockReward : ClientInitiatedPlayerCommand
{
    [Key(6)] public int IdxUnclaimedRewards { get; set; } = -1;
    [Key(7)] public int IdxStashedRewards { get; set; } = -1;
}
