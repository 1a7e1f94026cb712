/*
 * Describes a task kind that is narrowed to one condition type.
 */
using MessagePack;

namespace GameLogic;

[UnionKey(29)]
[MessagePackObject]
public class DebuffEnemiesTask : TaskTemplate
{
    [Key(0)] public CharacterConditionType ConditionType { get; set; }
}
