using MessagePack;

namespace GameLogic;

/// <summary>The encounters that lie ahead of the hero, and what their enemies will drop.</summary>
[MessagePackObject]
public class DungeonFrame
{
    [Key(0)] public List<Encounter> Encounters { get; set; } = [];
    [Key(1)] public List<EncounterLootPool> EncounterLootPools { get; set; } = [];

    /// <summary>The encounter that runs; -1 before the first.</summary>
    [Key(2)] public int EncounterIndex { get; set; } = -1;
    [Key(3)] public long GenerationTimestamp { get; set; }
    [Key(4)] public int SequenceNumber { get; set; }
    [Key(5)] public long? EmptyTimestamp { get; set; }

    public int CountEncountersWithWildElites() => Encounters.Count(encounter => encounter.HasWildElites());
}
