using MessagePack;

namespace App;

[MessagePackObject]
public class ConfigCarnivalGlobalDynamic
{
    [Key(0)] public Dictionary<string, VendorSlotConfig> VendorSlotTemplates { get; set; }
}
