/*
 * Declares the command with union key 15, which carries one yes-or-no value.
 */
using MessagePack;

namespace GameLogic;

[UnionKey(15)]
[MessagePackObject]
public class CmdSetItemMintTag : SyncedCheatCommand
{
    [Key(6)] public bool IsMint { get; set; }
}
