using MessagePack;

namespace App;

/// <summary>Vendor slots from which a carnival is made without a server: the event sets price and stack.</summary>
[MessagePackObject]
public class ConfigCarnivalGlobalDynamic
{
    [Key(0)] public Dictionary<string, VendorSlotConfig> VendorSlotTemplates { get; set; } = EventRewards.VendorSlots("CarnivalVendor");
}
