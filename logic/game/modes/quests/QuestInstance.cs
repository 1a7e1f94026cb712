using MessagePack;

namespace GameLogic;

[MessagePackObject]
public class QuestInstance
{
    [Key(0)] public string QuestId { get; set; }
    [Key(1)] public long TargetValue { get; set; }
    [Key(2)] public bool Completed { get; set; }
}
