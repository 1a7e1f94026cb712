using MessagePack;

namespace App;

[MessagePackObject]
public class ConfigBalance
{
    [Key(0)] public int HeroDamageMultiplier { get; set; }
    [Key(1)] public int HeroSkillDamageMultiplier { get; set; }
    [Key(2)] public int HeroHealthMultiplier { get; set; }
    [Key(3)] public int EnemyDamageMultiplier { get; set; }
    [Key(4)] public int BadlandsEnemyDamageMultiplier { get; set; }
    [Key(5)] public int TournamentEnemyDamageMultiplier { get; set; }
    [Key(6)] public int EnemyHealthMultiplier { get; set; }
    [Key(7)] public int BadlandsEnemyHealthMultiplier { get; set; }
    [Key(8)] public int TournamentEnemyHealthMultiplier { get; set; }
    [Key(9)] public int EnemyChampionDamageMultiplier { get; set; }
    [Key(10)] public int EnemyChampionHealthMultiplier { get; set; }
    [Key(11)] public int TournamentEnemyChampionHealthMultiplier { get; set; }
    [Key(12)] public int EnemyEliteDamageMultiplier { get; set; }
    [Key(13)] public int EnemyEliteHealthMultiplier { get; set; }
    [Key(14)] public int ItemBasePower { get; set; }
    [Key(15)] public int ItemStatIncrementPerPower { get; set; }
    [Key(16)] public int BossPowerOffsetMin { get; set; }
    [Key(17)] public MinMaxInt CompanionPowerOffsetRange { get; set; }
    [Key(18)] public MinMaxInt MinionPowerOffsetRange { get; set; }
    [Key(19)] public SegmentCurveInt MonsterDamageAndHealthBonusFromBasePower { get; set; }
    [Key(20)] public SegmentCurveInt MonsterDamageAndHealthBonusFromPowerDelta { get; set; }
    [Key(21)] public StepCurveInt BadlandsNodePowerCurve { get; set; }
    [Key(22)] public long XpGainNonBoss { get; set; }
    [Key(23)] public long XpGainBoss { get; set; }
    [Key(24)] public int XpNoChestPct100 { get; set; }
    [Key(25)] public int XpRankCap { get; set; }
    [Key(26)] public long RevivePriceBase { get; set; }
    [Key(27)] public long RevivePriceIncrement { get; set; }
    [Key(28)] public int[] SkillLevelUpDuplicateRequirements { get; set; }
    [Key(29)] public int[] TalentLevelUpDuplicateRequirements { get; set; }
    [Key(30)] public int PetDamageBonusPctPerLevel { get; set; }
    [Key(31)] public int[] PetLevelUpDuplicateRequirements { get; set; }
    [Key(32)] public float StatsCapAttacksPerSecond { get; set; }
    [Key(33)] public int StatsCapBlockChancePct { get; set; }
    [Key(34)] public int StatsCapCriticalHitChancePct { get; set; }
    [Key(35)] public int StatsCapDamageReductionPct { get; set; }
    [Key(36)] public int StatsCapDodgeChancePct { get; set; }
    [Key(37)] public int StatsCapElementalDamageReductionPct { get; set; }
    [Key(38)] public int StatsCapEliteDamageReductionPct { get; set; }
    [Key(39)] public int StatsCapCleaveDamagePct { get; set; }
    [Key(40)] public int CostCurveParam1 { get; set; }
    [Key(41)] public int CostCurveParam2 { get; set; }
    [Key(42)] public long CostCurveControlMultiplier100 { get; set; }
    [Key(43)] public long CoinValueCurveParam1 { get; set; }
    [Key(44)] public long CoinValueCurveControlMultiplier100 { get; set; }
    [Key(45)] public long ShardValueCurveParam1 { get; set; }
    [Key(46)] public long ShardValueCurveParam2 { get; set; }
    [Key(47)] public long ShardValueCurveParam3 { get; set; }
    [Key(48)] public long ShardValueCurveControlMultiplier100 { get; set; }
    [Key(49)] public int DefaultDungeonPointRequirement { get; set; }
    [Key(50)] public int TorvaneModeDungeonPointRequirement { get; set; }
    [Key(51)] public int BadlandsDungeonPointRequirement { get; set; }
    [Key(52)] public int TournamentDungeonPointRequirementDefault { get; set; }
    [Key(53)] public int TournamentDungeonPointRequirementChampion { get; set; }
    [Key(54)] public CardConversion OverflownCardDuplicateConversion { get; set; }
    [Key(55)] public SegmentCurveInt MonsterDamageAndHealthBonusFromPowerDeltaBadlands { get; set; }
    [Key(56)] public SegmentCurveInt MonsterDamageAndHealthBonusFromBasePowerBadlands { get; set; }
    [Key(57)] public int TowerDamageMultiplier { get; set; }
    [Key(58)] public int TowerHealthMultiplier { get; set; }
    [Key(59)] public KeyValuePair<ResourceType, long> CosmeticDuplicateConversion { get; set; }
    [Key(60)] public long RerollPrice { get; set; }
    [Key(61)] public long RematchPrice { get; set; }
    [Key(62)] public long ChallengePrice { get; set; }
    [Key(63)] public int BadlandsDeltaEquationVariableA { get; set; }
    [Key(64)] public int BadlandsDeltaEquationVariableB { get; set; }
    [Key(65)] public int TournamentDeltaEquationVariableA { get; set; }
    [Key(66)] public int TournamentDeltaEquationVariableB { get; set; }
    [Key(67)] public int StrongholdDDeltaEquationVariableA { get; set; }
    [Key(68)] public int StrongholdDDeltaEquationVariableB { get; set; }
    [Key(70)] public long BossSurvivalRevivePriceBase { get; set; }
    [Key(71)] public List<KeyValuePair<ResourceType, long>> BossSurvivalEntryPrice { get; set; }
}
