/*
 * Carries the skill to equip and a quick-switch flag, as keys 6 and 7.
 */
using MessagePack;

namespace GameLogic;

[UnionKey(8)]
[MessagePackObject]
public class CmdEquipSkill : ClientInitiatedPlayerCommand
{
    [Key(6)] public SkillType SkillType { get; set; }
    [Key(7)] public bool QuickSwitch { get; set; }
}
