/*
 * Summons wild elites of one character, in a number settled when the encounter is prepared.
 */
using MessagePack;

namespace GameLogic;

partial class Encounter
{
    [UnionKey(10)]
    [MessagePackObject]
    public class SummonWildElitePackStep : EncounterStep
    {
        [Key(0)] public string CharacterId { get; set; }
        [Key(1)] public MinMaxInt SpawnCountMinMax { get; set; }
        [Key(2)] public bool UseRoleCounterOffset { get; set; }
        [Key(3)] public int TotalCount { get; set; }

        public override void InitializeSynced(EncounterPreparation preparation)
        {
            // Drawn through DrawEliteCount, not the minion draw, then stored so that the step and
            // the enemy counts agree.
            TotalCount = preparation.DrawEliteCount(SpawnCountMinMax);
            preparation.Counts.AddWildElites(CharacterId, TotalCount);
        }
    }
}
