/*
 * Names one unclaimed reward by its list index; the default -1 names none.
 */
using MessagePack;

namespace GameLogic;

[UnionKey(104)]
[MessagePackObject]
public class CmdConvertLockedReward : ClientInitiatedPlayerCommand
{
    [Key(6)] public int IdxUnclaimedRewards { get; set; } = -1;
}
