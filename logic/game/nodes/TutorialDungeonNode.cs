using MessagePack;

namespace GameLogic;

[UnionKey(3)]
[MessagePackObject]
public class TutorialDungeonNode : DungeonNode;
