/*
 * Carnival spending task for one ResourceType, serialized under key 0.
 */
using MessagePack;

namespace GameLogic;

[UnionKey(18)]
[MessagePackObject]
public class SpendResourcesInCarnivalTask : TaskTemplate
{
    [Key(0)] public ResourceType ResourceType { get; set; }
}
