/*
 * Declares the command with union key 2, which carries a complete reward.
 */
using MessagePack;

namespace GameLogic;

[UnionKey(2)]
[MessagePackObject]
public class CmdCheatGainReward : SyncedCheatCommand
{
    [Key(6)] public Reward Reward { get; set; }
}
