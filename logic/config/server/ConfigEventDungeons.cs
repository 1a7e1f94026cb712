using MessagePack;

namespace App;

[MessagePackObject]
public class ConfigEventDungeons
{
    [Key(0)] public string FeatureUnlockedAfterCampaignNode { get; set; }
    [Key(1)] public List<EventNodeTemplate> EventNodeTemplates { get; set; }
}
