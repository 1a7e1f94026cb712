namespace GameLogic;

/// <summary>A goal to be reached once. Its texts are shown as they stand.</summary>
public partial class QuestTemplate
{
    public string Id { get; init; }
    public QuestType Type { get; init; }

    /// <summary>The quest that must be completed before, if any.</summary>
    public string ParentId { get; init; }
    public string Title { get; init; }
    public string Description { get; init; }
    public long NumericalRequirement { get; init; }
    public string StringRequirement { get; init; }
    public string RewardString { get; init; }
    public Reward RewardPrototype { get; init; }
    public QuestTemplate Parent { get; set; }
}

/// <summary>Asks for a node of the campaign.</summary>
public partial class CompleteCampaignNodeQuestTemplate : QuestTemplate;
