/*
 * Task for refining items; it adds no data to TaskTemplate.
 */
using MessagePack;

namespace GameLogic;

[UnionKey(15)]
[MessagePackObject]
public class RefineItemsTask : TaskTemplate;
