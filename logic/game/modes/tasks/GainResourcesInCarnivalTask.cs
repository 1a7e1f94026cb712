/*
 * Describes a task kind that is narrowed to one resource type.
 */
using MessagePack;

namespace GameLogic;

[UnionKey(30)]
[MessagePackObject]
public class GainResourcesInCarnivalTask : TaskTemplate
{
    [Key(0)] public ResourceType ResourceType { get; set; }
}
