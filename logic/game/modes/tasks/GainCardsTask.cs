/*
 * Marks a task kind by its type alone, without fields.
 */
using MessagePack;

namespace GameLogic;

[UnionKey(24)]
[MessagePackObject]
public class GainCardsTask : TaskTemplate;
