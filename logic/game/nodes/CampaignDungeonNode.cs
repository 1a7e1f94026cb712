using MessagePack;

namespace GameLogic;

[UnionKey(0)]
[MessagePackObject]
public class CampaignDungeonNode : DungeonNode;
