/*
 * Carries the index of the unclaimed reward to be stashed.
 */
using MessagePack;

namespace GameLogic;

[UnionKey(140)]
[MessagePackObject]
public class CmdStashChestReward : ClientInitiatedPlayerCommand
{
    [Key(6)] public int IdxUnclaimedRewards { get; set; } = -1;
}
