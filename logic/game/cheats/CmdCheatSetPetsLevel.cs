/*
 * Declares the command with union key 23, which carries a level and a duplicates switch.
 */
using MessagePack;

namespace GameLogic;

[UnionKey(23)]
[MessagePackObject]
public class CmdCheatSetPetsLevel : SyncedCheatCommand
{
    [Key(6)] public int TargetLevel { get; set; }
    [Key(7)] public bool ResetDuplicates { get; set; }
}
