/*
 * Holds what one hunt achieved; HuntRun fills in waves and time.
 */
using MessagePack;

namespace GameLogic;

[MessagePackObject]
public class BossSurvivalDungeonParameters
{
    [Key(0)] public int NumWavesCompleted { get; set; }
    [Key(1)] public double DamageDealt { get; set; }
    [Key(2)] public float TimeSpent { get; set; }
}
