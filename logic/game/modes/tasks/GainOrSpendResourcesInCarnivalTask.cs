/*
 * Describes a task kind that is narrowed to one resource type.
 */
using MessagePack;

namespace GameLogic;

[UnionKey(31)]
[MessagePackObject]
public class GainOrSpendResourcesInCarnivalTask : TaskTemplate
{
    [Key(0)] public ResourceType ResourceType { get; set; }
}
