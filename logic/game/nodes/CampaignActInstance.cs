using MessagePack;

namespace GameLogic;

[MessagePackObject]
public class CampaignActInstance
{
    [Key(0)] public CampaignActId ActId { get; set; }
    [Key(1)] public List<CampaignDungeonNode> Nodes { get; set; } = [];
    [Key(2)] public bool Unlocked { get; set; }
}
