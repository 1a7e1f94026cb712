/*
 * Task for rerolling items; it adds no data to TaskTemplate.
 */
using MessagePack;

namespace GameLogic;

[UnionKey(17)]
[MessagePackObject]
public class RerollItemsTask : TaskTemplate;
