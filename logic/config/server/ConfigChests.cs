using MessagePack;

namespace App;

[MessagePackObject]
public class ConfigChests
{
    [Key(0)] public Dictionary<ChestType, ChestConfig> ChestConfigs { get; set; }
    [Key(1)] public KeyValuePair<ResourceType, long> LockedChestOpenPrice { get; set; }
    [Key(2)] public List<ChestType> TournamentChests { get; set; }
    [Key(3)] public List<ChestType> ElementalChests { get; set; }
}
