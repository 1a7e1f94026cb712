/*
 * Wait step data combining a duration, one second by default, with a health percentage for a named
 * champion.
 */
using MessagePack;

namespace GameLogic;

partial class Encounter
{
    [UnionKey(17)]
    [MessagePackObject]
    public class WaitSecondsOrChampionHealthStep : EncounterStep
    {
        [Key(0)] public string CharacterId { get; set; }
        [Key(1)] public float WaitDurationSeconds { get; set; } = 1.0f;
        [Key(2)] public int WaitHealthPct { get; set; }
    }
}
