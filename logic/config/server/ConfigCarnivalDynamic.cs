using MessagePack;

namespace App;

[MessagePackObject]
public class ConfigCarnivalDynamic
{
    [Key(1)] public Dictionary<int, int> MinimumPowerForTier { get; set; }
}
