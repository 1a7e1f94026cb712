/*
 * Describes a task kind that is narrowed to one item id.
 */
using MessagePack;

namespace GameLogic;

[UnionKey(8)]
[MessagePackObject]
public class GainItemsOfIdTask : TaskTemplate
{
    [Key(0)] public string ItemId { get; set; }
}
