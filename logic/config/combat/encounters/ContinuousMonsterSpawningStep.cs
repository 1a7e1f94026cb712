using MessagePack;

namespace GameLogic;

partial class Encounter
{
    [UnionKey(1)]
    [MessagePackObject]
    public class ContinuousMonsterSpawningStep : EncounterStep
    {
        [Key(0)] public MinMaxInt TotalEnemyCountMinMax { get; set; }
        [Key(1)] public int SpawnerCount { get; set; }
        [Key(2)] public MinMaxInt InitialPackSize { get; set; }
        [Key(3)] public MinMax ReinforcementSpawnIntervalSeconds { get; set; }
        [Key(4)] public MinMaxInt ReinforcementPackSize { get; set; }
        [Key(5)] public bool UseForwardReinforcementSpawning { get; set; }
        [Key(6)] public int TotalEnemyCount { get; set; }
        [Key(7)] public int WildElitesCount { get; set; }
        [Key(8)] public List<List<string>> CharacterPacks { get; set; }
        [Key(9)] public bool UseHeroAnchoredReinforcementSpawning { get; set; }
    }
}
