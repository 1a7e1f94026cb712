using MessagePack;

namespace GameLogic;

[MessagePackObject]
public class Rumbles
{
    [Key(0)] public RumbleInstance CurrentRumble { get; set; }
    [Key(1)] public bool Unlocked { get; set; }
    [Key(2)] public int TotalMatchCount { get; set; }
    [Key(3)] public int TotalVictoryCount { get; set; }
    [Key(4)] public int HighestFame { get; set; }
}
