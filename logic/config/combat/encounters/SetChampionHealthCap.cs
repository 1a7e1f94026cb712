/*
 * Step data pairing a champion's character id with a health percentage; it makes no random choice.
 */
using MessagePack;

namespace GameLogic;

partial class Encounter
{
    [UnionKey(14)]
    [MessagePackObject]
    public class SetChampionHealthCap : EncounterStep
    {
        [Key(0)] public string CharacterId { get; set; }
        [Key(1)] public int HealthPct { get; set; }
    }
}
