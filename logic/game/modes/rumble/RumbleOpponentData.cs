using MessagePack;

namespace GameLogic;

[MessagePackObject]
public class RumbleOpponentData
{
    [Key(0)] public int Fame { get; set; }
    [Key(1)] public int Power { get; set; }
    [Key(2)] public PlayerCompanionData PlayerData { get; set; }
    [Key(3)] public bool IsDummy { get; set; }
}
