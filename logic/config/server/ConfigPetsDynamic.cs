using MessagePack;

namespace App;

[MessagePackObject]
public class ConfigPetsDynamic
{
    [Key(0)] public Dictionary<string, PetConfig> Pets { get; set; }
    [Key(1)] public Dictionary<string, PetCosmeticConfig> PetCosmetics { get; set; }
}
