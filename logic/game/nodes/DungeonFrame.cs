using MessagePack;

namespace GameLogic;

[MessagePackObject]
public class DungeonFrame
{
    [Key(0)] public List<Encounter> Encounters { get; set; } = [];
    [Key(1)] public List<EncounterLootPool> EncounterLootPools { get; set; } = [];
    [Key(2)] public int EncounterIndex { get; set; } = -1;
    [Key(3)] public long GenerationTimestamp { get; set; }
    [Key(4)] public int SequenceNumber { get; set; }
    [Key(5)] public long? EmptyTimestamp { get; set; }
}
