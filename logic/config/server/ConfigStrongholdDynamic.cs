using MessagePack;

namespace App;

[MessagePackObject]
public class ConfigStrongholdDynamic
{
    [Key(0)] public StepCurveInt NodePowerCurve { get; set; }
    [Key(1)] public List<ResourceCost> TowerUpgradeCosts { get; set; }
    [Key(2)] public int TowerDamageBonusPctPerLevel { get; set; }
    [Key(3)] public int TowerHealthBonusPctPerLevel { get; set; }
    [Key(4)] public List<MilestoneReward> TowerUpgradeMilestoneRewards { get; set; }
    [Key(5)] public Dictionary<DungeonModifierType, List<TowerAbilityType>> ActiveTowerAbilities { get; set; }
    [Key(6)] public bool SharedNodeUnlockEnabled { get; set; }
    [Key(7)] public StepHashSetInt MandatoryNodeNumbers { get; set; }
    [Key(8)] public int NodeCount { get; set; }
}
