/*
 * Carries the type of the skill to level up, as key 6.
 */
using MessagePack;

namespace GameLogic;

[UnionKey(21)]
[MessagePackObject]
public class CmdLevelUpSkill : ClientInitiatedPlayerCommand
{
    [Key(6)] public SkillType SkillType { get; set; }
}
