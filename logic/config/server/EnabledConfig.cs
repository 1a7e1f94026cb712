using MessagePack;

namespace App;

/// <summary>Switches an item on. What has no record of its own is off, and so it is with the three below.</summary>
[MessagePackObject]
public class EnabledConfig
{
    [Key(0)] public bool Enabled { get; set; }
}

[MessagePackObject]
public class ItemCosmeticConfig
{
    [Key(0)] public bool Enabled { get; set; }
    [Key(1)] public bool IncludedInRandomPool { get; set; }
}

[MessagePackObject]
public class PetConfig
{
    [Key(0)] public bool Enabled { get; set; }
}

[MessagePackObject]
public class PetCosmeticConfig
{
    [Key(0)] public bool Enabled { get; set; }
    [Key(1)] public bool IncludedInRandomPool { get; set; }
}
