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

    /// <summary>Who comes with each encounter, and how many drops minions have, for the log.</summary>
    public string GetPrettyEncounterDebugString()
    {
        List<string> lines = ["Encounters:"];
        foreach (var (i, encounter) in Encounters.Index())
        {
            var enemies = encounter.Steps.OfType<Encounter.ContinuousMonsterSpawningStep>().SelectMany(step => step.CharacterPacks).SelectMany(pack => pack).CountBy(id => id);
            lines.AddRange([$"Encounter {i}", .. Sorted(enemies), "", "LootPool:"]);
            lines.AddRange([.. Sorted(EncounterLootPools[i].MinionLootDropsPerId.Select(drops => KeyValuePair.Create(drops.Key, drops.Value.Count))), ""]);
        }
        return string.Join('\n', lines);

        static IEnumerable<string> Sorted(IEnumerable<KeyValuePair<string, int>> counts) => counts.Select(entry => $"{entry.Key}: {entry.Value}").Order(StringComparer.Ordinal);
    }
}
