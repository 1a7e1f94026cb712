/*
 * Describes a task kind that is narrowed to one element type.
 */
using MessagePack;

namespace GameLogic;

[UnionKey(28)]
[MessagePackObject]
public class CompleteElementNodesTask : TaskTemplate
{
    [Key(0)] public ElementType ElementType { get; set; }
}
