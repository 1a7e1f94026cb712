/*
 * Carries a skill type, the wanted equipped state and a quick switch flag as a command.
 */
using MessagePack;

namespace GameLogic;

[UnionKey(32)]
[MessagePackObject]
public class CmdEquipItemSkill : ClientInitiatedPlayerCommand
{
    [Key(6)] public SkillType SkillType { get; set; }
    [Key(7)] public bool NewEquippedState { get; set; }
    [Key(8)] public bool QuickSwitch { get; set; }
}
