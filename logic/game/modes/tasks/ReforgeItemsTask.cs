/*
 * Task for reforging items; it adds no data to TaskTemplate.
 */
using MessagePack;

namespace GameLogic;

[UnionKey(16)]
[MessagePackObject]
public class ReforgeItemsTask : TaskTemplate;
