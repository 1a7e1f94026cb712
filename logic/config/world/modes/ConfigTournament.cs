/*
 * Works out the number, state and timestamps of the weekly tournament from one epoch, and places
 * nodes on map pages. GetTournamentState finds the current number, then compares the time with the
 * starts that GetStateTimestamp derives from the day and hour constants. GetBucketId and
 * ParseBucketMetadataFromId are inverses and must change together. A tournament ends at 10:00 UTC
 * on Tuesday and the next starts at 12:00, so for two hours the current one counts as ended.
 */
namespace App;

/// <summary>The weekly Tournament: its calendar, its map, and the names of its groups of players.</summary>
public static class ConfigTournament
{
    public const int MaxPageNumber = 45;
    public const int NodesPerPage = 4;
    public const int NodeAutoUnlockInterval = 2;
    public const int MaxNumEnemyFamiliesPerNode = 3;
    public const int MonsterMovementSpeedModifier = 50;

    public const WeekDay StartDay = WeekDay.Tuesday;
    public const int StartHourUtc = 12;
    public const WeekDay SignupEndDay = WeekDay.Monday;
    public const int SignUpEndHourUtc = 12;
    public const WeekDay GracePeriodEndDay = WeekDay.Tuesday;
    public const int GracePeriodEndHourUtc = 9;
    public const WeekDay EndDay = WeekDay.Tuesday;
    public const int EndHourUtc = 10;

    /// <summary>Hundredths of a point for each dungeon point.</summary>
    public const int DungeonPointToScoreMultiplier100 = 30;
    public static readonly bool MapShowsLotOfFlags = true;
    /// <summary>
    /// Takes in each defined badge but UNSPECIFIED, so a value added to the enum is active without
    /// a change here.
    /// </summary>
    public static readonly HashSet<DungeonBadgeType> ActiveDungeonBadges = [.. Enum.GetValues<DungeonBadgeType>().Where(type => type != DungeonBadgeType.UNSPECIFIED)];
    public static readonly LootTable<string> EncounterPool = ConfigValues.Weighted(("Tournament001", 1), ("Tournament002", 1), ("Tournament003", 3));
    public static readonly DateTime WeeklyTournamentEpoch = new(2019, 4, 30, StartHourUtc, 0, 0, DateTimeKind.Utc);

    public static int GetMaxNodeNumber() => MaxPageNumber * NodesPerPage;
    /// <summary>
    /// Nodes and pages count from 1, hence the shift by one: nodes 1 to 4 are on page 1, node 5
    /// opens page 2.
    /// </summary>
    public static int GetPageForNode(int nodeNumber) => (nodeNumber - 1) / NodesPerPage + 1;
    /// <summary>
    /// The place on the page, from 1 to 4: node 5 gives 1, node 8 gives 4.
    /// </summary>
    public static int GetLocalNodeNumber(TournamentDungeonNode node) => (node.NodeNumber - 1) % NodesPerPage + 1;

    /// <summary>Counted from 1; one starts each week.</summary>
    public static int CurrentTournamentNumber(DateTime now)
    {
        var days = (now.ToUniversalTime() - WeeklyTournamentEpoch).Days;
        return days < 0 ? throw new ArgumentOutOfRangeException(nameof(now), "DateTime must be after TournamentEpoch") : days / 7 + 1;
    }

    /// <summary>
    /// Without a tournamentNumber both comparisons with null are false, so the current tournament
    /// is judged by the clock.
    /// </summary>
    public static TournamentState GetTournamentState(DateTime now, int? tournamentNumber = null)
    {
        var current = CurrentTournamentNumber(now);
        if (current < tournamentNumber) return TournamentState.Future;
        if (current > tournamentNumber) return TournamentState.Ended;

        var time = TimeUtil.ToEpoch(now);
        // Tests the latest state first, since a passed start implies that the earlier ones have
        // passed too. On Monday at 15:00 UTC sign-up is over but Tuesday 9:00 hasn't come, so the
        // result is OngoingGracePeriod.
        if (time >= GetStateTimestamp(TournamentState.Ended, current)) return TournamentState.Ended;
        if (time >= GetStateTimestamp(TournamentState.OngoingUnjoinable, current)) return TournamentState.OngoingUnjoinable;
        return time >= GetStateTimestamp(TournamentState.OngoingGracePeriod, current) ? TournamentState.OngoingGracePeriod : TournamentState.Joinable;
    }

    /// <summary>When the tournament enters the state.</summary>
    public static long GetStateTimestamp(TournamentState state, int tournamentNumber)
    {
        // Number 1 starts at the epoch itself, number 3 fourteen days later. The later states are
        // searched for from this Tuesday noon.
        var start = WeeklyTournamentEpoch.AddDays(7 * (tournamentNumber - 1));
        return state switch
        {
            TournamentState.Future => 0,
            TournamentState.Joinable => TimeUtil.ToEpoch(start),
            TournamentState.OngoingGracePeriod => TimeUtil.NextMatchAsEpoch(start, SignupEndDay, SignUpEndHourUtc, 0, 0),
            TournamentState.OngoingUnjoinable => TimeUtil.NextMatchAsEpoch(start, GracePeriodEndDay, GracePeriodEndHourUtc, 0, 0),
            TournamentState.Ended => TimeUtil.NextMatchAsEpoch(start, EndDay, EndHourUtc, 0, 0),
            _ => throw new NotImplementedException($"GetStateStartTimestamp, state: {state}"),
        };
    }

    public static string GetBucketId(short powerBracket, int bucketNumber, int tournamentNumber) => $"WT_{tournamentNumber}_PB{powerBracket}_BN{bucketNumber}";

    /// <summary>
    /// "WT_200_PB3_BN12" is stripped to "200_3_12", so the tournament comes first in the text but
    /// last in the tuple. An id of another form throws; check with
    /// ConfigLeaderboards.IsTournamentBucketId beforehand.
    /// </summary>
    public static (short PowerBracket, int BucketNumber, int TournamentNumber) ParseBucketMetadataFromId(string id)
    {
        var parts = id.Replace("WT_", "").Replace("PB", "").Replace("BN", "").Split('_');
        return (short.Parse(parts[1]), int.Parse(parts[2]), int.Parse(parts[0]));
    }
}
