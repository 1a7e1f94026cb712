/*
 * Marks a task kind by its type alone, without fields.
 */
using MessagePack;

namespace GameLogic;

[UnionKey(40)]
[MessagePackObject]
public class CompleteHordeTypeNodesTask : TaskTemplate;
