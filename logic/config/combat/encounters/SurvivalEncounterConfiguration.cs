/*
 * Settings for a survival fight, close to those of ContinuousMonsterSpawningStep but with other
 * key numbers, so the two serialized forms are not interchangeable.
 */
using MessagePack;

namespace App;

[MessagePackObject]
public class SurvivalEncounterConfiguration
{
    [Key(0)] public MinMaxInt TotalEnemyCountMinMax { get; set; }
    [Key(1)] public MinMaxInt InitialPackSize { get; set; }
    [Key(2)] public MinMaxInt ReinforcementPackSize { get; set; }
    [Key(3)] public MinMax ReinforcementSpawnIntervalSeconds { get; set; }
    [Key(4)] public int SpawnerCount { get; set; }
    [Key(5)] public float WaitDurationSeconds { get; set; }
}
