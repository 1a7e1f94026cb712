using MessagePack;

namespace GameLogic;

[UnionKey(8)]
[MessagePackObject]
public class RumbleDungeonNode : DungeonNode;
