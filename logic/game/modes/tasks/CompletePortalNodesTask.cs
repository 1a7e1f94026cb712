/*
 * Marks a task kind by its type alone, without fields.
 */
using MessagePack;

namespace GameLogic;

[UnionKey(27)]
[MessagePackObject]
public class CompletePortalNodesTask : TaskTemplate;
