using MessagePack;

namespace GameLogic;

[MessagePackObject]
public class Campaign
{
    [Key(0)] public List<CampaignActInstance> Acts { get; set; } = [];
    [Key(1)] public HashSet<int> DifficultyCompletionAnnounced { get; set; } = [];
}
