/*
 * Describes one tournament bucket by its id, ruleset, dates and the rules it runs under. The full
 * constructor derives all of it from bracket, bucket number, tournament number and global
 * configuration, and leaves the dates to MoveToWeek. The empty constructor lets MessagePack create
 * the object and fill in the keyed properties.
 */
using MessagePack;

namespace GameLogic;

[MessagePackObject]
public class TournamentBucketMetadata
{
    public TournamentBucketMetadata() { }

    /// <summary>The rules are copied: a running tournament keeps those with which it began.</summary>
    public TournamentBucketMetadata(short bracket, int bucketNumber, int tournamentNumber, ConfigTournamentGlobalDynamic configuration)
    {
        // The id is made from these three numbers; SiCmdResolveTournament later compares it to
        // find out whether it means the current tournament.
        Id = ConfigTournament.GetBucketId(bracket, bucketNumber, tournamentNumber);
        (Bracket, BucketNumber) = (bracket, bucketNumber);
        Ruleset = configuration.GetRuleset(tournamentNumber);
        MoveToWeek(tournamentNumber);
        NodePowerStart = configuration.GetNodeStartingPower(bracket);
        Configuration = MsgPackUtils.DeepCopy(configuration);
    }

    [Key(0)] public string Id { get; set; }
    [Key(1)] public short Bracket { get; set; }
    [Key(2)] public int BucketNumber { get; set; }
    [Key(3)] public int TournamentNumber { get; set; }
    [Key(4)] public TournamentRuleset Ruleset { get; set; }
    [Key(5)] public long GracePeriodStartTime { get; set; }
    [Key(6)] public long GracePeriodEndTime { get; set; }
    [Key(7)] public long TournamentEndTime { get; set; }
    [Key(8)] public int NodePowerStart { get; set; }
    [Key(9)] public ConfigTournamentGlobalDynamic Configuration { get; set; }

    /// <summary>The calendar says when the tournament of a week begins and ends.</summary>
    public void MoveToWeek(int tournamentNumber)
    {
        // Sets the number and the three times alone. Id and Ruleset, which the constructor also
        // derives from the tournament number, keep their values.
        TournamentNumber = tournamentNumber;
        GracePeriodStartTime = ConfigTournament.GetStateTimestamp(TournamentState.OngoingGracePeriod, tournamentNumber);
        // The grace period ends at the moment the unjoinable state begins, so no gap lies between
        // the two.
        GracePeriodEndTime = ConfigTournament.GetStateTimestamp(TournamentState.OngoingUnjoinable, tournamentNumber);
        TournamentEndTime = ConfigTournament.GetStateTimestamp(TournamentState.Ended, tournamentNumber);
    }

    /// <summary>
    /// The end itself counts as ended: with an end of 1000, 999 gives false and 1000 gives true.
    /// </summary>
    public bool HasEnded(long now) => now >= TournamentEndTime;
}
