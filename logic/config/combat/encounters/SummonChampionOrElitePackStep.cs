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
    }
}
