using MessagePack;

namespace GameLogic;

[MessagePackObject]
public class RumbleScore
{
    [Key(0)] public int Fame { get; set; }
    [Key(1)] public int Victories { get; set; }
}
