/*
 * Describes quests as fixed data with overridable measures of progress. The base compares a
 * current value with a target, and a subclass replaces whichever measure its goal needs.
 */
namespace GameLogic;

/// <summary>A goal to be reached once.</summary>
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

    /// <summary>
    /// With the defaults, 0 against 100, a quest can't be completed, so a subclass has to override
    /// a value or the check.
    /// </summary>
    public virtual long GetCurrentValue(Player player) => 0;
    public virtual long GetTargetValue(Player player) => 100;
    public virtual bool CanBeCompleted(Player player) => GetCurrentValue(player) >= GetTargetValue(player);
    /// <summary>
    /// The cast keeps the fraction: 25 of 100 gives 0.25, and 130 of 100 is clamped to 1.
    /// </summary>
    public virtual float GetProgressNormalized01(Player player) => Math.Clamp((float)GetCurrentValue(player) / GetTargetValue(player), 0, 1);

    public string GetFormattedDescription() => ConfigLoca.Lookup(Description).Replace("$NumericalRequirement$", $"{NumericalRequirement}").Replace("$StringRequirement$", StringRequirement);
}

/// <summary>Asks for a node of the campaign.</summary>
public partial class CompleteCampaignNodeQuestTemplate : QuestTemplate
{
    /// <summary>
    /// Here StringRequirement is the node to complete, and the numeric values are not consulted.
    /// </summary>
    public override bool CanBeCompleted(Player player) => player.CampaignV2.HasCompletedNode(StringRequirement);
}
