using MessagePack;

namespace GameLogic;

[UnionKey(6)]
[MessagePackObject]
public class ConquestNode : DungeonNode;
