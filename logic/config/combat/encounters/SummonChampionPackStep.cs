/*
 * Summons a champion in a number fixed at preparation and counted there.
 */
using MessagePack;

namespace GameLogic;

partial class Encounter
{
    [UnionKey(11)]
    [MessagePackObject]
    public class SummonChampionPackStep : EncounterStep
    {
        [Key(0)] public string CharacterId { get; set; }
        [Key(1)] public int CharacterCount { get; set; } = 1;

        public override void InitializeSynced(EncounterPreparation preparation)
        {
            // Scales from a base of one and overwrites whatever CharacterCount held before.
            CharacterCount = preparation.ScaleElites(1);
            preparation.Counts.AddChampions(CharacterId, CharacterCount);
        }
    }
}
