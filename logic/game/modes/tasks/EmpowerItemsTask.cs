/*
 * Marks a task kind by its type alone, without fields.
 */
using MessagePack;

namespace GameLogic;

[UnionKey(5)]
[MessagePackObject]
public class EmpowerItemsTask : TaskTemplate;
