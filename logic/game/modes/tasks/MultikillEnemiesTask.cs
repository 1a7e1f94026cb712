/*
 * Task for multikills; it adds no data to TaskTemplate.
 */
using MessagePack;

namespace GameLogic;

[UnionKey(36)]
[MessagePackObject]
public class MultikillEnemiesTask : TaskTemplate;
