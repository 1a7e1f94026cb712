using MessagePack;

namespace GameLogic;

[UnionKey(9)]
[MessagePackObject]
public class ChallengeDungeonNode : DungeonNode;
