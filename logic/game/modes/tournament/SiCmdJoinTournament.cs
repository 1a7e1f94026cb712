/*
 * Makes a tournament sent by the server the player's current one. Validate refuses while an
 * earlier one is still set, and InternalMutate attaches the configurations before storing it.
 */
using MessagePack;

namespace GameLogic;

/// <summary>The player has been given his place in the week's tournament.</summary>
[UnionKey(6)]
[MessagePackObject]
public class SiCmdJoinTournament : ServerInitiatedPlayerCommand
{
    [Key(8)] public TournamentInstance TournamentInstance { get; set; }
    [Key(9)] public TournamentLeaderboardResult TournamentLeaderboardResult { get; set; }

    protected override void Validate()
    {
        if (Player.Tournaments.CurrentTournamentInstance != null) Refuse("Cannot join a tournament when an old tournament has not been resolved.");
    }

    protected override object InternalMutate()
    {
        // A tournament that ended before the command's time is dropped without an error; with an
        // end of 1000, a timestamp of 1001 leaves the player unchanged.
        if (TournamentInstance.BucketMetadata.TournamentEndTime < Timestamp) return null;

        TournamentInstance.Inject(Sc, Dc);
        Player.Tournaments.CurrentTournamentInstance = TournamentInstance;
        m_cc.TriggerRealtimeConfigurationRefresh = true;
        return null;
    }
}
