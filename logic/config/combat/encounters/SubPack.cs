/*
 * One group of minions inside a SummonMinionPackStep.
 */
using MessagePack;

namespace GameLogic;

partial class Encounter
{
    partial class SummonMinionPackStep
    {
        [MessagePackObject]
        public class SubPack
        {
            [Key(0)] public string CharacterId { get; set; }
            [Key(1)] public CharacterFamily CharacterFamily { get; set; }
            [Key(2)] public MinMaxInt SpawnCountMinMax { get; set; }
            /// <summary>
            /// Stays -1 until the step's InitializeSynced stores its draw, so an undrawn group
            /// differs from one that drew 0.
            /// </summary>
            [Key(3)] public int TotalSpawnCount { get; set; } = -1;
        }
    }
}
