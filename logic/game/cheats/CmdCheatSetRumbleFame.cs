/*
 * Declares the command with union key 30, which carries a fame value.
 */
using MessagePack;

namespace GameLogic;

[UnionKey(30)]
[MessagePackObject]
public class CmdCheatSetRumbleFame : SyncedCheatCommand
{
    [Key(6)] public int TargetFame { get; set; }
}
