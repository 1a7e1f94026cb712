/*
 * Kill task narrowed to enemies in one condition, serialized under key 0.
 */
using MessagePack;

namespace GameLogic;

[UnionKey(44)]
[MessagePackObject]
public class KillEnemiesWithCondition : TaskTemplate
{
    [Key(0)] public CharacterConditionType Condition { get; set; }
}
