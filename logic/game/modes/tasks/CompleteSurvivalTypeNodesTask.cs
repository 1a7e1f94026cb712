/*
 * Marks a task kind by its type alone, without fields.
 */
using MessagePack;

namespace GameLogic;

[UnionKey(43)]
[MessagePackObject]
public class CompleteSurvivalTypeNodesTask : TaskTemplate;
