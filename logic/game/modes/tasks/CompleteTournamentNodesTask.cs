/*
 * Marks a task kind by its type alone, without fields.
 */
using MessagePack;

namespace GameLogic;

[UnionKey(4)]
[MessagePackObject]
public class CompleteTournamentNodesTask : TaskTemplate;
