/*
 * Declares the command with union key 0, whose level is 1 unless set.
 */
using MessagePack;

namespace GameLogic;

[UnionKey(0)]
[MessagePackObject]
public class CmdCheatGainAllItems : SyncedCheatCommand
{
    [Key(6)] public int Level { get; set; } = 1;
}
