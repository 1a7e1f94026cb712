using MessagePack;

namespace GameLogic;

[UnionKey(7)]
[MessagePackObject]
public class StrongholdDungeonNode : DungeonNode;
