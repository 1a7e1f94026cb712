using MessagePack;

namespace GameLogic;

[UnionKey(67)]
[MessagePackObject]
public class CmdCompleteAchievement : ClientInitiatedPlayerCommand
{
    [Key(6)] public TitleInfo Title { get; set; }
    [Key(7)] public short AchievementId { get; set; }
}
