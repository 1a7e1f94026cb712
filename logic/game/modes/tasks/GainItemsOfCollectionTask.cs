/*
 * Describes a task kind that is narrowed to one item collection.
 */
using MessagePack;

namespace GameLogic;

[UnionKey(7)]
[MessagePackObject]
public class GainItemsOfCollectionTask : TaskTemplate
{
    [Key(0)] public ItemCollectionType ItemCollectionType { get; set; }
}
