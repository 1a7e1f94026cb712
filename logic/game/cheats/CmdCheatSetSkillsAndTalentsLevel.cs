/*
 * Declares the command with union key 9, which carries a level and a duplicates switch.
 */
using MessagePack;

namespace GameLogic;

[UnionKey(9)]
[MessagePackObject]
public class CmdCheatSetSkillsAndTalentsLevel : SyncedCheatCommand
{
    [Key(6)] public int TargetLevel { get; set; }
    [Key(7)] public bool ResetDuplicates { get; set; }
}
