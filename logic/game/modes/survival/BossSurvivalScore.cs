using MessagePack;

namespace GameLogic;

[MessagePackObject]
public class BossSurvivalScore
{
    [Key(0)] public int HighestWave { get; set; }
    [Key(1)] public double HighestDamage { get; set; }
}
