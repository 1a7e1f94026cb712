/*
 * Declares the command with union key 12, which names one ad placement.
 */
using MessagePack;

namespace GameLogic;

[UnionKey(12)]
[MessagePackObject]
public class CmdCheatClaimAdRewards : SyncedCheatCommand
{
    [Key(6)] public AdPlacement Placement { get; set; }
}
