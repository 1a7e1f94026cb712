/*
 * Step data with a loop interval in seconds and, unlike its elite counterpart, no character id.
 */
using MessagePack;

namespace GameLogic;

partial class Encounter
{
    [UnionKey(5)]
    [MessagePackObject]
    public class LoopPreviousStepWhileEnemiesAlive : EncounterStep
    {
        [Key(0)] public float LoopIntervalSeconds { get; set; }
    }
}
