/*
 * Step data naming a character and a loop interval in seconds; it draws nothing at preparation.
 */
using MessagePack;

namespace GameLogic;

partial class Encounter
{
    [UnionKey(6)]
    [MessagePackObject]
    public class LoopPreviousStepWhileEliteCharacterAlive : EncounterStep
    {
        [Key(0)] public string CharacterId { get; set; }
        [Key(1)] public float LoopIntervalSeconds { get; set; }
    }
}
