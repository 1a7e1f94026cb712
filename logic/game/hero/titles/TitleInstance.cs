using MessagePack;

namespace GameLogic;

[MessagePackObject]
public class TitleInstance
{
    [Key(0)] public short Id { get; set; }
    [Key(1)] public List<List<AchievementInstance>> AchievementInstancesByTier { get; set; } = [];
    [Key(2)] public int UnlockedTier { get; set; } = -1;
}
