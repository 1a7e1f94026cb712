/*
 * Completes quests and hands out new ones. CmdCompleteQuest marks the quest at an index and then
 * runs CmdRefreshQuests embedded, which adds an instance for each template that the player lacks
 * and whose parent is completed.
 */
using MessagePack;

namespace GameLogic;

partial class EventBus
{
    public partial void QuestsRefreshed();
    public partial void QuestCompleted(QuestInstance quest);
}

/// <summary>Marks a quest as done, which may open others.</summary>
[UnionKey(31)]
[MessagePackObject]
public class CmdCompleteQuest : ClientInitiatedPlayerCommand
{
    [Key(6)] public int QuestIndex { get; set; }

    protected override void Validate()
    {
        // The index must lie within the list, from 0 to Count - 1, because InternalMutate uses it
        // unchecked.
        if (QuestIndex < 0 || QuestIndex >= Player.Quests.QuestInstances.Count) Refuse($"Invalid ActiveQuestIndex: {QuestIndex}");
    }

    protected override object InternalMutate()
    {
        var quest = Player.Quests.QuestInstances[QuestIndex];
        quest.Completed = true;
        // Must follow the flag above, since the refresh looks for completed parents.
        ExecuteEmbedded(new CmdRefreshQuests());
        Announce(() => Binder.EventBus.QuestCompleted(quest));
        return null;
    }
}

/// <summary>Hands out each quest whose time has come.</summary>
[UnionKey(30)]
[MessagePackObject]
public class CmdRefreshQuests : ClientInitiatedPlayerCommand
{
    protected override object InternalMutate()
    {
        if (!StaticConfiguration.QUESTS_FEATURE_ENABLED) return null;

        var quests = Player.Quests;
        // A quest added here is not completed yet, so its children wait for a later refresh.
        foreach (var template in ConfigQuests.QuestTemplates)
            if (!quests.QuestInstances.Exists(quest => quest.QuestId == template.Id) && quests.HasCompletedQuest(template.ParentId))
                quests.QuestInstances.Add(new() { QuestId = template.Id, TargetValue = template.GetTargetValue(Player) });
        Announce(Binder.EventBus.QuestsRefreshed);
        return null;
    }
}
