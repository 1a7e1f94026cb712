using MessagePack;

namespace GameLogic;

[UnionKey(2)]
[MessagePackObject]
public class DebugDungeonNode : DungeonNode;
