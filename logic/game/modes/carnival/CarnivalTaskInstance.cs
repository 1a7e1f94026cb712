/*
 * Tracks one carnival task: its goal, its two rewards and the steps already taken. Progress isn't
 * stored; the template reads a reference value from the player, and StartReferenceValue is
 * subtracted from it. A task can be completed when its template says so or when its cost was paid,
 * and Completed and BonusRewardClaimed record the two payouts separately. The bonus checks reach
 * the pass offer through CarnivalInstance, so CarnivalInstance.Inject must have run before them.
 */
using MessagePack;

namespace GameLogic;

[MessagePackObject]
public class CarnivalTaskInstance
{
    public CarnivalTaskInstance() { }
    public CarnivalTaskInstance(CarnivalTaskInstance another) => CopyFrom(another);

    /// <summary>
    /// Assigning null stores an UnknownTask, so a task loaded with no template can still be asked
    /// for its progress. If nothing is ever assigned, it stays null.
    /// </summary>
    [Key(0)] public TaskTemplate Template { get; set => field = value ?? new UnknownTask(); }
    [Key(1)] public long Requirement { get; set; }
    [Key(2)] public RewardBlueprint BaseRewardBlueprint { get; set; }
    [Key(3)] public RewardBlueprint BonusRewardBlueprint { get; set; }
    /// <summary>
    /// The player's reference value from which counting starts: with 100 here and 105 now, the
    /// progress is 5.
    /// </summary>
    [Key(4)] public long StartReferenceValue { get; set; }
    [Key(5)] public bool Inspected { get; set; }
    [Key(6)] public bool Completed { get; set; }
    [Key(7)] public bool BonusRewardClaimed { get; set; }
    [Key(8)] public KeyValuePair<ResourceType, long>? FullCompletionCost { get; set; }
    [Key(9)] public bool CompletionCostPaid { get; set; }
    [Key(10)] public Dictionary<int, long> RequirementsByTier { get; set; } = [];

    /// <summary>
    /// Not serialized and not copied by CopyFrom; CarnivalInstance.Inject sets it.
    /// </summary>
    [IgnoreMember] public CarnivalInstance CarnivalInstance { get; set; }

    [IgnoreMember] public bool IsSkippable => FullCompletionCost is { Value: > 0 };

    /// <summary>There is more to get, if only the player buys the pass.</summary>
    [IgnoreMember] public bool HasUnclaimedBonusReward => !BonusRewardClaimed && BonusRewardBlueprint != null && CarnivalInstance.RewardPassOffer != null;

    /// <summary>
    /// A shallow copy: both tasks then share the template, the reward blueprints and the
    /// RequirementsByTier dictionary, so a change inside one of these shows in both.
    /// </summary>
    public void CopyFrom(CarnivalTaskInstance another)
    {
        (Template, Requirement, RequirementsByTier) = (another.Template, another.Requirement, another.RequirementsByTier);
        (BaseRewardBlueprint, BonusRewardBlueprint) = (another.BaseRewardBlueprint, another.BonusRewardBlueprint);
        (FullCompletionCost, CompletionCostPaid) = (another.FullCompletionCost, another.CompletionCostPaid);
        (StartReferenceValue, Inspected, Completed, BonusRewardClaimed) = (another.StartReferenceValue, another.Inspected, another.Completed, another.BonusRewardClaimed);
    }

    /// <summary>
    /// A reference value below the start counts as 0, not as negative progress.
    /// </summary>
    public long GetCurrentValueLocal(StaticConfiguration sc, Player player, HeroStats? cachedStats) =>
        Math.Max(Template.GetReferenceValue(sc, player, cachedStats) - StartReferenceValue, 0);

    /// <summary>Who pays for the rest does not move it.</summary>
    public int GetProgressNormalized0100(StaticConfiguration sc, Player player, HeroStats? cachedStats) =>
        Template.GetProgressNormalized0100(sc, player, this, cachedStats);

    /// <summary>
    /// False once Completed, which keeps the base reward from being collected twice.
    /// </summary>
    public bool CanBeCompleted(StaticConfiguration sc, Player player, HeroStats? cachedStats) =>
        !Completed && (CompletionCostPaid || Template.CanBeCompleted(sc, player, this, cachedStats));

    /// <summary>
    /// HasUnclaimedBonusReward must stand first, as it rules out a null RewardPassOffer before
    /// Purchased is read.
    /// </summary>
    public bool CanClaimBonusReward(StaticConfiguration sc, Player player, HeroStats? cachedStats) =>
        HasUnclaimedBonusReward && CarnivalInstance.RewardPassOffer.Purchased && (Completed || CanBeCompleted(sc, player, cachedStats));

    /// <summary>What it costs to be done at once: less, the more is done already.</summary>
    public bool TryGetCompletionCost(Player player, StaticConfiguration sc, out KeyValuePair<ResourceType, long> cost, HeroStats? cachedStats = null)
    {
        cost = default;
        // The cost stays at its default whenever the answer is false, so callers should test the
        // result before using it.
        if (Completed || CompletionCostPaid || FullCompletionCost is not { } full) return false;

        // With a start of 100, a requirement of 8 and a reference value of 105, 3 remain.
        var remaining = Math.Max(StartReferenceValue + Requirement - Template.GetReferenceValue(sc, player, cachedStats), 0);
        if (remaining == 0) return false;

        // Charges the missing share of the full cost, rounded up: 3 of 8 missing at a full cost of
        // 50 is 18.75, so 19. The cast to float must stay, as integer division would turn 3 / 8
        // into 0.
        cost = new(full.Key, (long)MathF.Ceiling((float)remaining / Requirement * full.Value));
        return true;
    }
}
