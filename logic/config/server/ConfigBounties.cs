using MessagePack;

namespace App;

[MessagePackObject]
public class ConfigBounties
{
    [Key(0)] public List<BountyTemplate> BountyTemplates { get; set; }
    [Key(1)] public Dictionary<BountyCategory, BountyCategoryConfig> BountyCategoryConfigs { get; set; }
    [Key(2)] public List<BountyCategory> ActiveBountyCategories { get; set; }
}
