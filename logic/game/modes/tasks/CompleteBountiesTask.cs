/*
 * Marks a task kind by its type alone, without fields.
 */
using MessagePack;

namespace GameLogic;

[UnionKey(22)]
[MessagePackObject]
public class CompleteBountiesTask : TaskTemplate;
