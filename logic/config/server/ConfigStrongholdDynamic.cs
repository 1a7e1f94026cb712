/*
 * Describes the power of nodes and the cost and effect of tower upgrades. An upgrade number counts
 * from 1 and leads either to a level or, if it is listed as a milestone, to a choice of ability.
 * Costs come from the list by position, while levels are not stored but worked out from the
 * upgrade count and the milestones. Changing the milestone list therefore shifts the levels of
 * towers that have already been upgraded.
 */
using MessagePack;
using static App.ConfigValues;

namespace App;

/// <summary>The Stronghold's nodes and its towers, which the members of a guild upgrade together.</summary>
[MessagePackObject]
public class ConfigStrongholdDynamic
{
    [Key(0)] public StepCurveInt NodePowerCurve { get; set; } = Steps((0, 10), (1, 3), (175, 2), (218, 1));

    /// <summary>Entry 0 is the price of upgrade 1.</summary>
    [Key(1)] public List<ResourceCost> TowerUpgradeCosts { get; set; } =
        [.. Enumerable.Range(1, 18).Select(number => new ResourceCost { ResourceType = ResourceType.TowerCore, Amount = number })];
    [Key(2)] public int TowerDamageBonusPctPerLevel { get; set; } = 20;
    [Key(3)] public int TowerHealthBonusPctPerLevel { get; set; } = 20;

    /// <summary>These upgrades give an ability instead of a level.</summary>
    [Key(4)] public List<MilestoneReward> TowerUpgradeMilestoneRewards { get; set; } = [AbilityChoice(3), AbilityChoice(9), AbilityChoice(18)];

    /// <summary>
    /// Each list has the four attacks in the tower's own element, then three abilities common to
    /// all three kinds, and last an aura of its own.
    /// </summary>
    [Key(5)] public Dictionary<DungeonModifierType, List<TowerAbilityType>> ActiveTowerAbilities { get; set; } = new()
    {
        [DungeonModifierType.FireTowers] =
        [
            TowerAbilityType.AttackArrowsFire, TowerAbilityType.AttackBeamFire, TowerAbilityType.AttackBombsFire, TowerAbilityType.AttackAuraFire,
            TowerAbilityType.MarkArrows, TowerAbilityType.PanicBeam, TowerAbilityType.StunBombs, TowerAbilityType.BurnAura,
        ],
        [DungeonModifierType.FrostTowers] =
        [
            TowerAbilityType.AttackArrowsFrost, TowerAbilityType.AttackBeamFrost, TowerAbilityType.AttackBombsFrost, TowerAbilityType.AttackAuraFrost,
            TowerAbilityType.MarkArrows, TowerAbilityType.PanicBeam, TowerAbilityType.StunBombs, TowerAbilityType.FreezeAura,
        ],
        [DungeonModifierType.VoidTowers] =
        [
            TowerAbilityType.AttackArrowsVoid, TowerAbilityType.AttackBeamVoid, TowerAbilityType.AttackBombsVoid, TowerAbilityType.AttackAuraVoid,
            TowerAbilityType.MarkArrows, TowerAbilityType.PanicBeam, TowerAbilityType.StunBombs, TowerAbilityType.PoisonAura,
        ],
    };

    [Key(6)] public bool SharedNodeUnlockEnabled { get; set; } = true;

    /// <summary>Nodes that must be cleared before later ones open: every fourth at first, in the end all.</summary>
    [Key(7)] public StepHashSetInt MandatoryNodeNumbers { get; set; } = new() { Points = [new(0, 4), new(104, 3), new(119, 1)] };
    [Key(8)] public int NodeCount { get; set; } = 300;

    /// <summary>
    /// With 18 entries, 1 to 18 are valid; 0 and 19 throw.
    /// </summary>
    public ResourceCost GetResourceCostForUpgrade(int upgradeNumber) =>
        upgradeNumber >= 1 && upgradeNumber <= TowerUpgradeCosts.Count ? TowerUpgradeCosts[upgradeNumber - 1] : throw OutOfRange(upgradeNumber);

    /// <summary>The sum of all upgrades up to this one, in the first upgrade's resource.</summary>
    public ResourceCost GetTotalCostsForUpgrade(int upgradeNumber)
    {
        // Only the upper end is checked. For 0 the sum below is empty and the amount is 0.
        if (upgradeNumber > TowerUpgradeCosts.Count) throw OutOfRange(upgradeNumber);

        // Needs at least one entry in the list, even when the upgrade number is 0.
        var type = TowerUpgradeCosts[0].ResourceType;
        // Costs in another resource are left out of the sum, since the result can name only one.
        // Upgrade 3 gives 1 + 2 + 3 = 6 tower cores, and all 18 give 171.
        var amount = TowerUpgradeCosts.Take(upgradeNumber).Where(cost => cost.ResourceType == type).Sum(cost => cost.Amount);
        return new() { ResourceType = type, Amount = amount };
    }

    public int GetMaxTowerUpgradeCount() => TowerUpgradeCosts.Count;
    /// <summary>
    /// Never below 1, whatever the curve yields.
    /// </summary>
    public int GetNodePower(int nodeNumber) => Math.Max(1, NodePowerCurve.Sample(nodeNumber));
    /// <summary>
    /// Level 1 has no bonus and level 3 has 40 percent; a level of 0 or less counts as no bonus
    /// instead of a negative one.
    /// </summary>
    public int GetTowerDamageBonusPct(int towerLevel) => TowerDamageBonusPctPerLevel * Math.Max(towerLevel - 1, 0);
    public int GetTowerHealthBonusPct(int towerLevel) => TowerHealthBonusPctPerLevel * Math.Max(towerLevel - 1, 0);

    /// <summary>A level acts through the two bonuses alone.</summary>
    public int GetTowerPower(int basePower, int towerLevel) => basePower;
    /// <summary>
    /// Takes off the milestones reached so far: 9 upgrades include those at 3 and 9, which leaves 7
    /// levels, and 18 leave 15. Two milestones at one number would both be taken off.
    /// </summary>
    public int GetTowerLevelUps(int upgradeCount) => upgradeCount - TowerUpgradeMilestoneRewards.Count(reward => reward.Requirement <= upgradeCount);

    /// <summary>
    /// Null when the upgrade is not a milestone.
    /// </summary>
    public MilestoneReward? GetTowerUpgradeMilestoneReward(int milestone) => TowerUpgradeMilestoneRewards.Find(reward => reward.Requirement == milestone);
    /// <summary>
    /// A position in the list, or -1 when the upgrade is not a milestone.
    /// </summary>
    public int GetTowerUpgradeMilestoneIndex(int milestone) => TowerUpgradeMilestoneRewards.FindIndex(reward => reward.Requirement == milestone);
    public bool HasTowerUpgradeMilestoneReward(int milestone) => GetTowerUpgradeMilestoneReward(milestone) != null;
    /// <summary>
    /// Looks at milestones alone, so it is also true for numbers outside the range of upgrades.
    /// </summary>
    public bool HasTowerLevelUp(int upgradeNumber) => !HasTowerUpgradeMilestoneReward(upgradeNumber);
    public bool IsNodeMandatory(int nodeNumber) => MandatoryNodeNumbers.Contains(nodeNumber);

    /// <summary>
    /// Only builds the exception; the callers throw it.
    /// </summary>
    ArgumentOutOfRangeException OutOfRange(int upgradeNumber) =>
        new(null, $"Upgrade number {upgradeNumber} is not withing the range of [1, {TowerUpgradeCosts.Count}]");

    /// <summary>
    /// The player's two options each come from a table with a single entry, one for an attack type
    /// and one for a boost.
    /// </summary>
    static MilestoneReward AbilityChoice(int upgrade) =>
        MilestoneReward.Choice(upgrade, Only(Ability(TowerAbilityCategory.AttackType)), Only(Ability(TowerAbilityCategory.Boost)));

    static RewardBlueprint Ability(TowerAbilityCategory category) =>
        new RewardBlueprintRandomTowerAbility { Source = RewardSourceType.StrongholdTowerUpgradeMilestone, TowerAbilityCategory = category };
}
