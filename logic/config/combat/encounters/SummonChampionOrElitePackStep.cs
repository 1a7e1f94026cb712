/*
 * Summons one champion or a pack of three elites, decided in InitializeSynced by the type that the
 * character table gives for CharacterId.
 */
using MessagePack;

namespace GameLogic;

partial class Encounter
{
    [UnionKey(12)]
    [MessagePackObject]
    public class SummonChampionOrElitePackStep : EncounterStep
    {
        [Key(0)] public string CharacterId { get; set; }
        [Key(1)] public CharacterType SpawnType { get; set; }
        [Key(2)] public int SpawnCount { get; set; }

        public override void InitializeSynced(EncounterPreparation preparation)
        {
            (SpawnType, SpawnCount) = (CharacterType.UNSPECIFIED, 0);
            // Type and count were reset just before, so an empty id leaves a step that brings and
            // counts nothing.
            if (string.IsNullOrEmpty(CharacterId)) return;

            if (preparation.Characters.GetEntry(CharacterId).Type == CharacterType.Champion)
            {
                (SpawnType, SpawnCount) = (CharacterType.Champion, 1);
                preparation.Counts.AddChampions(CharacterId, SpawnCount);
                return;
            }
            (SpawnType, SpawnCount) = (CharacterType.Minion, 3);
            // Elites carry the type Minion but are counted as wild elites.
            preparation.Counts.AddWildElites(CharacterId, SpawnCount);
        }
    }
}
