/*
 * Holds the numbers behind combat strength, experience, upgrades and prices, together with the
 * formulas that use them. The methods keep no state and read the settings at each call, so a
 * replaced value takes effect at once. Costs are built in layers: a value curve by power, a
 * multiplier in ten-thousandths, then the surcharge of CostCurve10000, with whole-number division
 * cutting off fractions at each layer. PowerCurve cuts only after multiplying and never goes below
 * 1: two points above the base power, a multiplier of 100 gives 110.25 and so 110.
 */
using MessagePack;
using static App.ConfigValues;

namespace App;

/// <summary>
/// The strength of heroes and monsters, experience, prices and the standard worth of coins and shards. The server
/// computes the same formulas: widths, order of steps and truncations are part of the contract.
/// </summary>
[MessagePackObject]
public class ConfigBalance
{
    [Key(0)] public int HeroDamageMultiplier { get; set; } = 100;
    [Key(1)] public int HeroSkillDamageMultiplier { get; set; } = 30;
    [Key(2)] public int HeroHealthMultiplier { get; set; } = 95;
    [Key(3)] public int EnemyDamageMultiplier { get; set; } = 10;
    [Key(4)] public int BadlandsEnemyDamageMultiplier { get; set; } = 9;
    [Key(5)] public int TournamentEnemyDamageMultiplier { get; set; } = 8;
    [Key(6)] public int EnemyHealthMultiplier { get; set; } = 150;
    [Key(7)] public int BadlandsEnemyHealthMultiplier { get; set; } = 250;
    [Key(8)] public int TournamentEnemyHealthMultiplier { get; set; } = 175;
    [Key(9)] public int EnemyChampionDamageMultiplier { get; set; } = 2;
    [Key(10)] public int EnemyChampionHealthMultiplier { get; set; } = 14;
    [Key(11)] public int TournamentEnemyChampionHealthMultiplier { get; set; } = 18;
    [Key(12)] public int EnemyEliteDamageMultiplier { get; set; } = 1;
    [Key(13)] public int EnemyEliteHealthMultiplier { get; set; } = 6;

    /// <summary>The power at which every power curve stands at its multiplier.</summary>
    [Key(14)] public int ItemBasePower { get; set; }

    /// <summary>Growth of every power curve per point of power, in percent: 105 is five percent more.</summary>
    [Key(15)] public int ItemStatIncrementPerPower { get; set; } = 105;

    /// <summary>Where monsters follow the hero's power, champions and elites stay at most this far below it.</summary>
    [Key(16)] public int BossPowerOffsetMin { get; set; } = -10;
    [Key(17)] public MinMaxInt CompanionPowerOffsetRange { get; set; } = new(-5, 5);
    /// <summary>
    /// The upper end of 999 leaves minions practically without an upper limit.
    /// </summary>
    [Key(18)] public MinMaxInt MinionPowerOffsetRange { get; set; } = new(-10, 999);
    /// <summary>
    /// Members need not stand in key order; MessagePack goes by the number, so a new member takes
    /// an unused one wherever it is placed.
    /// </summary>
    [Key(57)] public int TowerDamageMultiplier { get; set; } = 15;
    [Key(58)] public int TowerHealthMultiplier { get; set; } = 400;

    /// <summary>
    /// Points pair dungeon power with extra percent: still 0 at power 10, and 100 at power 200.
    /// </summary>
    [Key(19)] public SegmentCurveInt MonsterDamageAndHealthBonusFromBasePower { get; set; } = Curve((0, 0), (10, 0), (200, 100));
    [Key(56)] public SegmentCurveInt MonsterDamageAndHealthBonusFromBasePowerBadlands { get; set; } = Curve((0, 0));
    /// <summary>
    /// Points pair the dungeon's lead over the hero with extra percent: a lead of 20 gives 600.
    /// </summary>
    [Key(20)] public SegmentCurveInt MonsterDamageAndHealthBonusFromPowerDelta { get; set; } = Curve((0, 0), (20, 600));
    /// <summary>
    /// Goes on where the curve above ends: from 20 to 500 the bonus rises by 24000 over 480 points,
    /// 50 percent a point instead of 30.
    /// </summary>
    [Key(55)] public SegmentCurveInt MonsterDamageAndHealthBonusFromPowerDeltaBadlands { get; set; } = Curve((0, 0), (20, 600), (500, 24600));
    [Key(21)] public StepCurveInt BadlandsNodePowerCurve { get; set; } = new();

    [Key(22)] public long XpGainNonBoss { get; set; }
    [Key(23)] public long XpGainBoss { get; set; } = 250;
    /// <summary>
    /// Percent of the boss experience that remains when there is no chest; 100 takes nothing away.
    /// </summary>
    [Key(24)] public int XpNoChestPct100 { get; set; } = 100;
    [Key(25)] public int XpRankCap { get; set; } = 10500;

    [Key(26)] public long RevivePriceBase { get; set; } = 20;
    [Key(27)] public long RevivePriceIncrement { get; set; } = 10;

    /// <summary>Entry i is the number of duplicate cards that lift a skill from level i to the next.</summary>
    [Key(28)] public int[] SkillLevelUpDuplicateRequirements { get; set; } = CardsPerLevel();
    /// <summary>
    /// Each of the three lists gets an array of its own, so changing one leaves the others alone.
    /// </summary>
    [Key(29)] public int[] TalentLevelUpDuplicateRequirements { get; set; } = CardsPerLevel();
    /// <summary>
    /// Level 1 gives no bonus. By PetDamageBonusPct level 9 gives 160 percent and level 10 gives
    /// 200, as the step doubles there.
    /// </summary>
    [Key(30)] public int PetDamageBonusPctPerLevel { get; set; } = 20;
    [Key(31)] public int[] PetLevelUpDuplicateRequirements { get; set; } = CardsPerLevel();

    /// <summary>
    /// Nothing in this class applies the caps; code that adds up a hero's stats has to do so.
    /// </summary>
    [Key(32)] public float StatsCapAttacksPerSecond { get; set; } = 12;
    [Key(33)] public int StatsCapBlockChancePct { get; set; } = 80;
    [Key(34)] public int StatsCapCriticalHitChancePct { get; set; } = 50;
    [Key(35)] public int StatsCapDamageReductionPct { get; set; } = 80;
    [Key(36)] public int StatsCapDodgeChancePct { get; set; } = 80;
    [Key(37)] public int StatsCapElementalDamageReductionPct { get; set; } = 80;
    [Key(38)] public int StatsCapEliteDamageReductionPct { get; set; } = 80;
    [Key(39)] public int StatsCapCleaveDamagePct { get; set; } = 100;

    /// <summary>Scale, exponent and final percentage of the cost curve.</summary>
    [Key(40)] public int CostCurveParam1 { get; set; } = 56;
    [Key(41)] public int CostCurveParam2 { get; set; } = 2;
    /// <summary>
    /// Scales only the surcharge above the plain worth, not the whole cost.
    /// </summary>
    [Key(42)] public long CostCurveControlMultiplier100 { get; set; } = 100;

    [Key(43)] public long CoinValueCurveParam1 { get; set; } = 1000;
    [Key(44)] public long CoinValueCurveControlMultiplier100 { get; set; } = 100;

    /// <summary>Worth of shards: at power 0, per point of power, and the least.</summary>
    [Key(45)] public long ShardValueCurveParam1 { get; set; } = 800;
    [Key(46)] public long ShardValueCurveParam2 { get; set; } = 10;
    [Key(47)] public long ShardValueCurveParam3 { get; set; } = 1000;
    /// <summary>
    /// Applied after the least worth, so a value under 100 can bring the result below that minimum.
    /// </summary>
    [Key(48)] public long ShardValueCurveControlMultiplier100 { get; set; } = 100;

    [Key(49)] public int DefaultDungeonPointRequirement { get; set; } = 100;
    [Key(50)] public int TorvaneModeDungeonPointRequirement { get; set; } = 175;
    [Key(51)] public int BadlandsDungeonPointRequirement { get; set; } = 100;
    [Key(52)] public int TournamentDungeonPointRequirementDefault { get; set; } = 225;
    [Key(53)] public int TournamentDungeonPointRequirementChampion { get; set; } = 100;

    /// <summary>What cards beyond the highest level turn into.</summary>
    [Key(54)] public CardConversion OverflownCardDuplicateConversion { get; set; } =
        new() { Amount = 5, ResourceType = ResourceType.Token, Calculation = CardConversion.CalculationMethod.CardPerResource };
    [Key(59)] public KeyValuePair<ResourceType, long> CosmeticDuplicateConversion { get; set; } = Price(ResourceType.Gem, 200);

    [Key(60)] public long RerollPrice { get; set; } = 10;
    [Key(61)] public long RematchPrice { get; set; } = 10;
    [Key(62)] public long ChallengePrice { get; set; } = 15;
    [Key(70)] public long BossSurvivalRevivePriceBase { get; set; } = 10;

    /// <summary>Prices of the first, second and later entries; the last price holds from then on.</summary>
    [Key(71)] public List<KeyValuePair<ResourceType, long>> BossSurvivalEntryPrice { get; set; } =
    [
        Price(ResourceType.Gem, 10), Price(ResourceType.Gem, 20), Price(ResourceType.Gem, 45),
        Price(ResourceType.Gem, 100), Price(ResourceType.Gem, 250),
    ];

    /// <summary>
    /// A divides the node power and B is added, as in the two pairs below; see Delta.
    /// </summary>
    [Key(63)] public int BadlandsDeltaEquationVariableA { get; set; } = 7;
    [Key(64)] public int BadlandsDeltaEquationVariableB { get; set; } = 10;
    [Key(65)] public int TournamentDeltaEquationVariableA { get; set; } = 6;
    [Key(66)] public int TournamentDeltaEquationVariableB { get; set; } = 5;
    [Key(67)] public int StrongholdDDeltaEquationVariableA { get; set; } = 6;
    [Key(68)] public int StrongholdDDeltaEquationVariableB { get; set; } = 40;

    /// <summary>
    /// Covers levels 0 to 15. All entries together make 7800 cards from level 0 to the top.
    /// </summary>
    static int[] CardsPerLevel() => [10, 30, 60, 100, 150, 200, 250, 300, 400, 500, 600, 700, 800, 1000, 1200, 1500];

    /// <summary>How damage, health and every other strength grows with power.</summary>
    public double PowerCurve(int power, int multiplier) =>
        Math.Max(Math.Floor(Math.Pow(ItemStatIncrementPerPower / 100.0, power - ItemBasePower) * multiplier), 1);

    /// <summary>Percent that monsters gain in deep dungeons, and in dungeons too strong for the hero.</summary>
    public int CalculateMonsterHealthAndDamageAdjustmentPct(int dungeonPower, int heroPower, bool isBadlands)
    {
        // The two percentages are added, not multiplied. Outside the Badlands, dungeon power 200
        // against hero power 180 gives 100 + 600 = 700. A hero above the dungeon's power counts as
        // a difference of 0, so monsters do not get weaker.
        var fromPower = isBadlands ? MonsterDamageAndHealthBonusFromBasePowerBadlands : MonsterDamageAndHealthBonusFromBasePower;
        var fromDelta = isBadlands ? MonsterDamageAndHealthBonusFromPowerDeltaBadlands : MonsterDamageAndHealthBonusFromPowerDelta;
        return fromPower.Sample(dungeonPower) + fromDelta.Sample(Math.Max(dungeonPower - heroPower, 0));
    }

    public long CalculateXpGainBoss(int dungeonPower, ChestType chestType)
    {
        // Dungeon power 10 is level 1; lower powers give zero or negative experience, which the
        // minimum below lifts to 500.
        var level = dungeonPower - 9;
        var xp = XpGainBoss * level;
        // Growth slows down in two stages: with 250 per level, each level past 100 adds 150 and
        // each past 200 adds 100. Level 250 gives 62500 - 15000 - 2500 = 45000.
        if (level > 100) xp -= (level - 100) * 100;
        if (level > 200) xp -= (level - 200) * 50;
        // The default values reach the ceiling of 50000 at level 300. The limits come before the
        // percentage for a missing chest, so that one may still push the result below 500.
        xp = Math.Max(Math.Min(xp, 50000), 500);
        return chestType == ChestType.NONE ? xp * XpNoChestPct100 / 100 : xp;
    }

    /// <summary>
    /// The first matching range decides, so the ranges must stay in rising order. The lines join
    /// without a drop: rank 15 needs 28000, rank 16 needs 38000. Rank 58 computes to 1003000 and is
    /// capped at 1000000; higher ranks use the largest long only to land on the same cap.
    /// </summary>
    public long XpRequiredForPlayerRankUp(int currentRank) => Math.Min(1_000_000, currentRank switch
    {
        <= 1 => 1000,
        2 => 2000,
        <= 5 => 1500,
        <= 10 => 3000,
        <= 15 => 5000 * currentRank - 47000,
        <= 20 => 10000 * currentRank - 122000,
        <= 25 => 20000 * currentRank - 322000,
        <= 58 => 25000 * currentRank - 447000,
        _ => long.MaxValue,
    });

    /// <summary>
    /// Grows by a fixed step for each revive already used: 20 for the first, 30 for the second, 40
    /// for the third.
    /// </summary>
    public long RevivePrice(int numRevivesUsed) => RevivePriceBase + RevivePriceIncrement * numRevivesUsed;
    public long BaseRevivePrice() => RevivePriceBase;
    public long BossSurvivalRevivePrice() => BossSurvivalRevivePriceBase;

    /// <summary>
    /// The current level is the index: level 1 needs 30 cards for level 2.
    /// </summary>
    public int DuplicatesRequiredForSkillLevelUp(int currentLevel) => CardsForNext(SkillLevelUpDuplicateRequirements, currentLevel);
    public int DuplicatesRequiredForTalentLevelUp(int currentLevel) => CardsForNext(TalentLevelUpDuplicateRequirements, currentLevel);
    public int DuplicatesRequiredForPetLevelUp(int currentLevel) => CardsForNext(PetLevelUpDuplicateRequirements, currentLevel);
    /// <summary>
    /// Adds up the entries from the current level on: level 14 needs 1200 + 1500 = 2700. Past the
    /// end this gives 0, whereas the methods for a single level go on returning the last entry.
    /// </summary>
    public int DuplicatesRequiredForSkillMaxLevel(int currentLevel) => SkillLevelUpDuplicateRequirements.Skip(currentLevel).Sum();
    public int DuplicatesRequiredForTalentMaxLevel(int currentLevel) => TalentLevelUpDuplicateRequirements.Skip(currentLevel).Sum();
    public int DuplicatesRequiredForPetMaxLevel(int currentLevel) => PetLevelUpDuplicateRequirements.Skip(currentLevel).Sum();

    /// <summary>
    /// Levels beyond the table use its last entry. The table must not be empty and the level not
    /// negative, or the index fails.
    /// </summary>
    static int CardsForNext(int[] cards, int level) => cards[Math.Min(level, cards.Length - 1)];

    /// <summary>From level 10 on, a level counts twice.</summary>
    public int PetDamageBonusPct(int currentLevel) =>
        PetDamageBonusPctPerLevel * (Math.Max(currentLevel - 1, 0) + Math.Max(currentLevel - 9, 0));

    /// <summary>
    /// Linear in power: power 50 is worth 50000 coins with the default values.
    /// </summary>
    public long CoinValueCurve(int power) => CoinValueCurveParam1 * power * CoinValueCurveControlMultiplier100 / 100;

    /// <summary>Multipliers of standard values and costs are in ten-thousandths.</summary>
    public long CalculateStandardCoinValue(int power, int multiplier) => CoinValueCurve(power) * multiplier / 10000;

    /// <summary>
    /// Starts from the worth already cut to a whole number. At power 50 and multiplier 10000, 50000
    /// * 10784 / 10000 gives 53920 coins.
    /// </summary>
    public long CalculateStandardCoinCost(int power, int multiplier) =>
        CalculateStandardCoinValue(power, multiplier) * CostCurve10000(power) / 10000;

    /// <summary>
    /// The minimum holds up to power 20, where 800 + 10 * 20 reaches 1000; power 50 gives 1300.
    /// </summary>
    public long ShardValueCurve(int power) =>
        Math.Max(ShardValueCurveParam1 + ShardValueCurveParam2 * power, ShardValueCurveParam3) * ShardValueCurveControlMultiplier100 / 100;

    public long CalculateStandardShardValue(int power, int multiplier) => ShardValueCurve(power) * multiplier / 10000;

    /// <summary>
    /// Follows the same steps as the coin cost: at power 50 and multiplier 10000, 1300 * 10784 /
    /// 10000 is 1401.92, cut to 1401.
    /// </summary>
    public long CalculateStandardShardCost(int power, int multiplier) =>
        CalculateStandardShardValue(power, multiplier) * CostCurve10000(power) / 10000;

    /// <summary>How much dearer a purchase is than its worth, in ten-thousandths.</summary>
    public long CostCurve10000(int power)
    {
        // The cast comes first so that the fraction survives the division: power 5 becomes 2.8,
        // where whole numbers would give 2. Its square is 7.84, which is cut to 7 below.
        FixedPoint scaled = (FixedPoint)power * CostCurveParam1 / 100;
        // Adding 10000 last makes the plain worth the starting point: power 0 costs just what it
        // is worth, and power 50 gives 28 squared, 784, so 10784 or 7.84 percent more.
        return (long)(FixedPoint.Floor(FixedPoint.Pow(scaled, CostCurveParam2)) * CostCurveControlMultiplier100 / 100) + 10000;
    }

    /// <summary>
    /// Entries count from 0, so 0 costs 10 gems and 7 costs 250. A negative number gets the last
    /// price too, and the list must hold at least one price.
    /// </summary>
    public KeyValuePair<ResourceType, long> GetBossSurvivalEntryPrice(int entryNr) =>
        entryNr >= 0 && entryNr < BossSurvivalEntryPrice.Count ? BossSurvivalEntryPrice[entryNr] : BossSurvivalEntryPrice[^1];

    /// <summary>How far below a node's power the hero may still enter it.</summary>
    public long GetBadlandsDelta(int nodePower) => Delta(nodePower, BadlandsDeltaEquationVariableA, BadlandsDeltaEquationVariableB);
    public long GetTournamentDelta(int nodePower) => Delta(nodePower, TournamentDeltaEquationVariableA, TournamentDeltaEquationVariableB);
    public long GetStrongholdDelta(int nodePower) => Delta(nodePower, StrongholdDDeltaEquationVariableA, StrongholdDDeltaEquationVariableB);

    /// <summary>
    /// Whole-number division: node power 100 gives 10 + 14 = 24 in the Badlands, 5 + 16 = 21 in
    /// tournaments and 40 + 16 = 56 in strongholds. A divisor of 0 switches the growth off and
    /// leaves the constant.
    /// </summary>
    static long Delta(int nodePower, int divisor, int constant) => constant + (divisor == 0 ? 0 : nodePower / divisor);
}
