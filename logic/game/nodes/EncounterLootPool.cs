using MessagePack;

namespace GameLogic;

[MessagePackObject]
public class EncounterLootPool
{
    [Key(0)] public Dictionary<string, List<EncounterDrop>> MinionLootDropsPerId { get; set; } = [];
    [Key(1)] public Dictionary<string, List<EncounterDrop>> EliteLootDropsPerId { get; set; } = [];
    [Key(2)] public Dictionary<string, List<EncounterDrop>> ChampionLootDropsPerId { get; set; } = [];
}
