/*
 * Defines the quests and indexes them by id. Link builds the index during static initialization
 * and sets each quest's Parent, so QuestTemplates must stay above QuestTemplatesById.
 */
namespace App;

public static class QuestId
{
    public const string Quest001 = "Quest001";
}

/// <summary>Quests in the order in which they are offered.</summary>
public static class ConfigQuests
{
    public static readonly List<QuestTemplate> QuestTemplates =
    [
        new CompleteCampaignNodeQuestTemplate
        {
            Id = QuestId.Quest001,
            Type = QuestType.CompleteCampaignNode,
            Title = LocaId.QuestFireMasteryTitle,
            Description = LocaId.QuestFireMasteryDescription,
            StringRequirement = "C_D1_A2_N7",
            RewardString = LocaId.QuestFireMasteryReward,
        },
    ];

    /// <summary>
    /// Id holds the resource's enum name as text, here "Gem".
    /// </summary>
    public static readonly Reward QuestCompletionRewardPrototypeDefault =
        new() { Contents = [new() { Category = RewardCategory.Resource, Id = ResourceType.Gem.ToString(), Amount = 10 }] };

    public static readonly Dictionary<string, QuestTemplate> QuestTemplatesById = Link();

    /// <summary>Null for an id that no quest has.</summary>
    public static QuestTemplate? GetQuestTemplate(string id) => QuestTemplatesById.GetValueOrDefault(id);

    /// <summary>
    /// A duplicate Id or an unknown ParentId throws here, which makes the whole class unusable.
    /// Indexing all quests first lets a child stand before its parent.
    /// </summary>
    static Dictionary<string, QuestTemplate> Link()
    {
        var byId = QuestTemplates.ToDictionary(quest => quest.Id);
        foreach (var quest in QuestTemplates)
            if (!string.IsNullOrEmpty(quest.ParentId)) quest.Parent = byId[quest.ParentId];
        return byId;
    }
}
