using MessagePack;
using static App.ConfigValues;
using static GameLogic.LeaderboardTiers;
using Tier = GameLogic.TournamentLeaderboardTierConfiguration;

namespace App;

/// <summary>
/// Brackets, rulesets, node powers and rewards of the Tournament. Whoever joins one keeps a copy until it ends, so
/// later changes never reach a running tournament.
/// </summary>
[MessagePackObject]
public class ConfigTournamentGlobalDynamic
{
    [Key(0)] public int PlayerCountPerBucket { get; set; } = 20;

    /// <summary>The chests get their type from the tournament.</summary>
    [Key(1)] public List<Tier> TournamentTierConfigurations { get; set; } =
    [
        Tier<Tier>(1, new RewardBlueprintChest(), Give.Boost(BoostType.TournamentChampion), Vouchers(15), Give.Gems(200), Give.PowerStones(4), LuckyCharm()),
        Tier<Tier>(5, new RewardBlueprintChest(), Vouchers(8), Give.Gems(100), Give.PowerStones(3), LuckyCharm()),
        Tier<Tier>(10, Vouchers(2), Give.Gems(50), Give.PowerStones(2)),
        Tier<Tier>(20, Give.Gems(25), Give.PowerStones(1)),
    ];

    [Key(3)] public List<TournamentBracketConfiguration> PowerBracketConfigurations { get; set; } =
    [
        Bracket(0, 20), Bracket(101, 60), Bracket(151, 110), Bracket(201, 160), Bracket(251, 210), Bracket(301, 260), Bracket(351, 310),
        Bracket(401, 360), Bracket(451, 410), Bracket(501, 460), Bracket(541, 500), Bracket(571, 530), Bracket(601, 560), Bracket(631, 590),
        Bracket(661, 620), Bracket(691, 621), Bracket(721, 622),
    ];

    [Key(4)] public List<TournamentRuleset> TournamentRulesetRotation { get; set; } =
    [
        Ruleset(DungeonModifierType.TournamentVoid), Ruleset(DungeonModifierType.Horde),
        Ruleset(DungeonModifierType.TournamentPhysical), Ruleset(DungeonModifierType.TournamentFire),
        Ruleset(DungeonModifierType.Brawl), Ruleset(DungeonModifierType.Paranormal),
        Ruleset(DungeonModifierType.TournamentFrost), Ruleset(DungeonModifierType.Ranger),
    ];

    [Key(5)] public List<MilestoneReward> MilestoneRewards { get; set; } = [];

    /// <summary>Power that each node adds to the bracket's start.</summary>
    [Key(6)] public StepCurveInt TournamentNodePowerCurve { get; set; } = Steps((0, 3), (16, 2), (32, 1), (100, 3));

    /// <summary>From these nodes on, so many items must be worn.</summary>
    [Key(7)] public List<KeyValuePair<int, int>> NodeAccessItemEquipCountRequirements { get; set; } =
        [new(1, 0), new(9, 1), new(17, 2), new(21, 3), new(25, 4), new(29, 5), new(33, 6)];

    /// <summary>Percent of the score that a node counts.</summary>
    [Key(8)] public int ScoreStartValue { get; set; } = 100;
    [Key(9)] public int ScoreIncreasePerNode { get; set; } = 3;
    [Key(10)] public int ScoreMaximum { get; set; } = 400;

    [Key(11)] public List<ChestType> AutomaticChestRotation { get; set; } = [ChestType.LegendaryAncient];

    /// <summary>Chests of single tournaments, by number.</summary>
    [Key(12)] public Dictionary<int, ChestType> AutomaticChestOverride { get; set; } = new()
    {
        [63] = ChestType.Grillmaster, [64] = ChestType.Grillmaster, [65] = ChestType.Grillmaster,
        [66] = ChestType.Grillmaster, [67] = ChestType.Grillmaster, [68] = ChestType.Grillmaster,
        [100] = ChestType.Skybound, [101] = ChestType.Skybound,
        [111] = ChestType.HeroOfTime, [112] = ChestType.HeroOfTime, [113] = ChestType.HeroOfTime,
        [114] = ChestType.HeroOfTime, [115] = ChestType.HeroOfTime, [116] = ChestType.HeroOfTime,
        [119] = ChestType.MonkeyKing, [120] = ChestType.MonkeyKing, [121] = ChestType.MonkeyKing,
        [122] = ChestType.HeroOfTime, [123] = ChestType.Grillmaster, [124] = ChestType.Skybound,
        [125] = ChestType.Regal, [126] = ChestType.Dragonscale, [127] = ChestType.Admiral,
        [128] = ChestType.Scourge, [129] = ChestType.Dragonscale, [130] = ChestType.Leviathan,
        [131] = ChestType.Regal, [132] = ChestType.Siegemaster, [133] = ChestType.MonkeyKing,
        [134] = ChestType.Corruptor, [135] = ChestType.Admiral, [136] = ChestType.Boreal,
        [137] = ChestType.Ironclad, [138] = ChestType.Dragonscale, [139] = ChestType.Regal,
    };
    [Key(13)] public int UseMaximumHeroPower { get; set; } = 1;

    public TournamentRuleset GetRuleset(int tournamentNumber) => TournamentRulesetRotation[tournamentNumber % TournamentRulesetRotation.Count];

    /// <summary>Brackets count from 1.</summary>
    public short GetPowerBracket(int power) => (short)Math.Max(1, PowerBracketConfigurations.FindLastIndex(bracket => bracket.MinPower <= power) + 1);

    public short GetNodeStartingPower(short bracket) =>
        PowerBracketConfigurations[Math.Clamp((int)bracket, 1, PowerBracketConfigurations.Count) - 1].NodeStartingPower;

    public ChestType GetRewardChestForTournament(int tournamentNumber) =>
        AutomaticChestOverride.TryGetValue(tournamentNumber, out var chest) ? chest : AutomaticChestRotation[tournamentNumber % AutomaticChestRotation.Count];

    public int GetScoreDifficultyMultiplierPct(int nodeNumber) => Math.Min(ScoreStartValue + nodeNumber * ScoreIncreasePerNode, ScoreMaximum);

    public MinMaxInt GetRankRangeForTier(int tier) => TournamentTierConfigurations.RankRange(tier);
    public int GetTierForStanding(int standing) => TournamentTierConfigurations.TierOf(standing);

    public List<RewardBlueprint> GetRewardsForStanding(int standing, int tournamentNumber)
    {
        var chest = GetRewardChestForTournament(tournamentNumber);
        return TournamentTierConfigurations.RewardsOf(Math.Max(standing, 1)).ConvertAll(reward => reward is RewardBlueprintChest ? new RewardBlueprintChest { ChestType = chest } : reward);
    }

    public List<string> Validate()
    {
        var violations = TournamentTierConfigurations.Violations();
        if (PlayerCountPerBucket != (TournamentTierConfigurations.LastOrDefault()?.MinimumRanking ?? 0))
            violations.Add("MinimumRanking of last tier must be equal to PlayerCount");

        var previous = Bracket(-1, -1);
        foreach (var bracket in PowerBracketConfigurations)
        {
            if (previous.MinPower >= bracket.MinPower) violations.Add($"MinPower {bracket.MinPower} must be higher than in the bracket before");
            if (previous.NodeStartingPower >= bracket.NodeStartingPower)
                violations.Add($"NodeStartingPower {bracket.NodeStartingPower} must be higher than in the bracket before");
            previous = bracket;
        }
        return violations;
    }

    static TournamentBracketConfiguration Bracket(short minPower, short nodeStartingPower) =>
        new() { MinPower = minPower, NodeStartingPower = nodeStartingPower };
    static TournamentRuleset Ruleset(DungeonModifierType modifier) => new() { DungeonModifiers = [modifier] };
    static RewardBlueprint Vouchers(long amount) => Give.Resource(ShopCardConfigResourceType.LegendaryVoucher, amount);
    static RewardBlueprint LuckyCharm() => Give.Resource(ShopCardConfigResourceType.LuckyCharm, 1);
}
