/*
 * Task for modifying items; it adds no data to TaskTemplate.
 */
using MessagePack;

namespace GameLogic;

[UnionKey(12)]
[MessagePackObject]
public class ModifyItemsTask : TaskTemplate;
