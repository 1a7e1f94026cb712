/*
 * Kill task narrowed to one SkillType, serialized under key 0.
 */
using MessagePack;

namespace GameLogic;

[UnionKey(38)]
[MessagePackObject]
public class KillEnemiesWithSkillTask : TaskTemplate
{
    [Key(0)] public SkillType Skill { get; set; }
}
