/*
 * Task for opening chests and packs; it adds no data to TaskTemplate.
 */
using MessagePack;

namespace GameLogic;

[UnionKey(32)]
[MessagePackObject]
public class OpenChestsAndPacksTask : TaskTemplate;
