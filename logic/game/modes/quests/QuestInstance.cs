using MessagePack;

namespace GameLogic;

[MessagePackObject]
public class QuestInstance : INamesContent
{
    [Key(0)] public string QuestId { get; set; }
    [Key(1)] public long TargetValue { get; set; }
    [Key(2)] public bool Completed { get; set; }

    public bool IsKnown(StaticConfiguration sc, DynamicConfiguration dc) => QuestId != null && ConfigQuests.GetQuestTemplate(QuestId) != null;
}
