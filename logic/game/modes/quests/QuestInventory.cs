using MessagePack;

namespace GameLogic;

[MessagePackObject]
public class QuestInventory
{
    [Key(0)] public List<QuestInstance> QuestInstances { get; set; } = [];
}
