/*
 * Marks a task kind by its type alone, without fields.
 */
using MessagePack;

namespace GameLogic;

[UnionKey(42)]
[MessagePackObject]
public class CompleteNightmareTypeNodesTask : TaskTemplate;
