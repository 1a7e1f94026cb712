using MessagePack;

namespace GameLogic;

[MessagePackObject]
public class AchievementInstance
{
    [Key(0)] public short Id { get; set; }
    [Key(1)] public bool Completed { get; set; }
}
