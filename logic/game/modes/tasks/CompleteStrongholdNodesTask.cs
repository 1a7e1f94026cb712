/*
 * Marks a task kind by its type alone, without fields.
 */
using MessagePack;

namespace GameLogic;

[UnionKey(3)]
[MessagePackObject]
public class CompleteStrongholdNodesTask : TaskTemplate;
