/*
 * Holds the quests handed out to a player, and answers whether one is completed or is ready to be,
 * for prerequisites and notifications.
 */
using MessagePack;

namespace GameLogic;

[MessagePackObject]
public class QuestInventory
{
    [Key(0)] public List<QuestInstance> QuestInstances { get; set; } = [];

    /// <summary>True also for no quest at all.</summary>
    public bool HasCompletedQuest(string questId) => string.IsNullOrEmpty(questId) || QuestInstances.Exists(quest => quest.Completed && quest.QuestId == questId);

    public bool ShouldNotify(Player player) => QuestInstances.Exists(quest => quest.CanBeCompleted(player));
}
