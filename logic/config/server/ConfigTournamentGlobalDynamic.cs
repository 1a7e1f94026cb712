/*
 * Works out what a tournament's number, a hero's power, a node and a standing lead to. The number
 * picks the ruleset and the reward chest by rotation, where a chest override goes first. Power
 * becomes a bracket through GetPowerBracket, and GetNodeStartingPower turns that bracket into the
 * power at which the nodes start. Rewards take the tier of the standing and put the tournament's
 * chest type into it. Validate checks that tiers, bucket size and brackets fit together, and
 * reports in texts what does not.
 */
using MessagePack;
using static App.ConfigValues;
using Tier = GameLogic.TournamentLeaderboardTierConfiguration;

namespace App;

/// <summary>
/// Brackets, rulesets, node powers and rewards of the Tournament. Whoever joins one keeps a copy until it ends, so
/// later changes never reach a running tournament.
/// </summary>
[MessagePackObject]
public class ConfigTournamentGlobalDynamic
{
    /// <summary>
    /// Has to equal the MinimumRanking of the last tier, which Validate checks, so change both
    /// together.
    /// </summary>
    [Key(0)] public int PlayerCountPerBucket { get; set; } = 20;

    /// <summary>The chests get their type from the tournament.</summary>
    [Key(1)] public List<Tier> TournamentTierConfigurations { get; set; } = EventRewards.Tiers<Tier>(EventLeaderboard.Tournament);

    /// <summary>
    /// Must rise in both values: GetPowerBracket takes the last entry whose MinPower the hero
    /// reaches. The last starting powers, 620, 621 and 622, grow by just one, which still meets the
    /// strict rise that Validate asks for.
    /// </summary>
    [Key(3)] public List<TournamentBracketConfiguration> PowerBracketConfigurations { get; set; } =
    [
        Bracket(0, 20), Bracket(101, 60), Bracket(151, 110), Bracket(201, 160), Bracket(251, 210), Bracket(301, 260), Bracket(351, 310),
        Bracket(401, 360), Bracket(451, 410), Bracket(501, 460), Bracket(541, 500), Bracket(571, 530), Bracket(601, 560), Bracket(631, 590),
        Bracket(661, 620), Bracket(691, 621), Bracket(721, 622),
    ];

    /// <summary>
    /// The order is the schedule, since GetRuleset uses the tournament's number as a position in
    /// it.
    /// </summary>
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
    /// <summary>
    /// Added once per node number: node 1 counts 103 percent, node 50 counts 250.
    /// </summary>
    [Key(9)] public int ScoreIncreasePerNode { get; set; } = 3;
    /// <summary>
    /// With the default start and increase, node 100 reaches this limit exactly: 100 + 100 * 3 =
    /// 400.
    /// </summary>
    [Key(10)] public int ScoreMaximum { get; set; } = 400;

    /// <summary>The first rows name no tournament: they take turns in all that have no row of their own.</summary>
    [Key(11)] public List<ChestType> AutomaticChestRotation { get; set; } = [.. Chests(tournament => tournament == 0).Select(row => row.Enum<ChestType>("Chest"))];
    /// <summary>
    /// A tournament may have one row only, because a second one with the same number makes
    /// ToDictionary throw while the configuration is being created.
    /// </summary>
    [Key(12)] public Dictionary<int, ChestType> AutomaticChestOverride { get; set; } =
        Chests(tournament => tournament > 0).ToDictionary(row => row.Int("Tournament"), row => row.Enum<ChestType>("Chest"));

    [Key(13)] public int UseMaximumHeroPower { get; set; } = 1;

    /// <summary>
    /// With eight rulesets, tournament 10 takes index 2, TournamentPhysical. A change in the length
    /// of the list moves the rulesets of other tournaments, too.
    /// </summary>
    public TournamentRuleset GetRuleset(int tournamentNumber) => TournamentRulesetRotation[tournamentNumber % TournamentRulesetRotation.Count];

    /// <summary>Brackets count from 1.</summary>
    public short GetPowerBracket(int power) => (short)Math.Max(1, PowerBracketConfigurations.FindLastIndex(bracket => bracket.MinPower <= power) + 1);

    /// <summary>
    /// Takes the bracket that GetPowerBracket returns, hence the minus one. Power 120 is in bracket
    /// 2, which is index 1 and starts at 60. Numbers outside the list get the first or last
    /// bracket, but an empty list makes Clamp throw.
    /// </summary>
    public short GetNodeStartingPower(short bracket) =>
        PowerBracketConfigurations[Math.Clamp((int)bracket, 1, PowerBracketConfigurations.Count) - 1].NodeStartingPower;

    /// <summary>
    /// The rotation goes by the number itself, so a tournament with an override still uses up its
    /// turn. With three chests and an override for tournament 4, tournament 5 takes index 2 all the
    /// same.
    /// </summary>
    public ChestType GetRewardChestForTournament(int tournamentNumber) =>
        AutomaticChestOverride.TryGetValue(tournamentNumber, out var chest) ? chest : AutomaticChestRotation[tournamentNumber % AutomaticChestRotation.Count];

    /// <summary>
    /// Node 0 would count the plain start value; the limit holds from the node at which the sum
    /// reaches it.
    /// </summary>
    public int GetScoreDifficultyMultiplierPct(int nodeNumber) => Math.Min(ScoreStartValue + nodeNumber * ScoreIncreasePerNode, ScoreMaximum);

    public MinMaxInt GetRankRangeForTier(int tier) => TournamentTierConfigurations.RankRange(tier);
    public int GetTierForStanding(int standing) => TournamentTierConfigurations.TierOf(standing);

    /// <summary>
    /// A standing below 1 earns the first tier's rewards, as in the Stronghold.
    /// </summary>
    public List<RewardBlueprint> GetRewardsForStanding(int standing, int tournamentNumber)
    {
        var chest = GetRewardChestForTournament(tournamentNumber);
        // Makes a new chest instead of changing the configured one, which other tournaments read,
        // too. Only the type is set, so nothing else of the configured chest is carried over.
        // Other rewards go out as RewardsOf returns them.
        return TournamentTierConfigurations.RewardsOf(Math.Max(standing, 1)).ConvertAll(reward => reward is RewardBlueprintChest ? new RewardBlueprintChest { ChestType = chest } : reward);
    }

    public List<string> Validate()
    {
        var violations = TournamentTierConfigurations.Violations();
        // Without tiers the last ranking counts as 0, so a bucket with players is then reported.
        if (PlayerCountPerBucket != (TournamentTierConfigurations.LastOrDefault()?.MinimumRanking ?? 0))
            violations.Add("MinimumRanking of last tier must be equal to PlayerCount");

        // A start below all valid values lets the first bracket pass through the same comparison
        // as the others, as long as its values are at least 0.
        var previous = Bracket(-1, -1);
        foreach (var bracket in PowerBracketConfigurations)
        {
            // Equal values are reported as well, since of two brackets with the same MinPower the
            // first could never be chosen.
            if (previous.MinPower >= bracket.MinPower) violations.Add($"MinPower {bracket.MinPower} must be higher than in the bracket before");
            if (previous.NodeStartingPower >= bracket.NodeStartingPower)
                violations.Add($"NodeStartingPower {bracket.NodeStartingPower} must be higher than in the bracket before");
            previous = bracket;
        }
        return violations;
    }

    /// <summary>
    /// Splits one table between rotation and override: 0 goes to the first, numbers above 0 to the
    /// second, and a negative number to neither.
    /// </summary>
    static IEnumerable<ContentRow> Chests(Predicate<int> isMeant) =>
        ContentTable.Load("Rewards/TournamentChests").Rows.Where(row => isMeant(row.Int("Tournament")));

    static TournamentBracketConfiguration Bracket(short minPower, short nodeStartingPower) =>
        new() { MinPower = minPower, NodeStartingPower = nodeStartingPower };
    static TournamentRuleset Ruleset(DungeonModifierType modifier) => new() { DungeonModifiers = [modifier] };
}
