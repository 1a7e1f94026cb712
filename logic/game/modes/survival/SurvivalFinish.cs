/*
 * Records how one survival event ended, with fields for the damage both as a number and as text.
 */
using MessagePack;

namespace GameLogic;

[MessagePackObject]
public class SurvivalFinish
{
    [Key(0)] public int Rank { get; set; }
    [Key(1)] public double TotalDamage { get; set; }
    [Key(2)] public int WavesCompleted { get; set; }
    [Key(3)] public int SurvivalNumber { get; set; }
    [Key(4)] public string TotalDamageString { get; set; }
}
