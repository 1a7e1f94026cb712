/*
 * Timed wait, one second by default; EncounterRow's boss wave passes 7.
 */
using MessagePack;

namespace GameLogic;

partial class Encounter
{
    [UnionKey(16)]
    [MessagePackObject]
    public class WaitSecondsStep : EncounterStep
    {
        [Key(0)] public float WaitDurationSeconds { get; set; } = 1.0f;
    }
}
