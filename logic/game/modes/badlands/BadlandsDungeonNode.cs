using MessagePack;

namespace GameLogic;

[UnionKey(4)]
[MessagePackObject]
public class BadlandsDungeonNode : DungeonNode;
