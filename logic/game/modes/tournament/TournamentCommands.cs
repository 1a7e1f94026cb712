/*
 * Holds the commands for unlocking tournaments, joining one, claiming its milestones and resolving
 * it. Joining, claiming and resolving share Player.Tournaments.CurrentTournamentInstance: joining
 * requires it to be null and sets it, claiming reads it, and resolving sets it back to null. A
 * tournament must therefore be resolved before the next can be joined. For milestones,
 * ChooseMilestoneCommand is given the offer, the set of claimed rungs and the event to raise, and
 * Pay turns the chosen index into a reward.
 */
using MessagePack;

namespace GameLogic;

partial class EventBus
{
    public partial void TournamentMilestoneRewardClaimed(int milestone);
}

/// <summary>Rewards for the rungs of a week. What is fixed comes first, and chance offers something instead.</summary>
[UnionKey(65)]
[MessagePackObject]
public class CmdClaimTournamentMilestoneReward : ChooseMilestoneCommand
{
    protected override RewardSourceType Source => RewardSourceType.TournamentMilestone;
    protected override MilestoneReward? Offer => Dc.Tournament.GetMilestoneReward(Milestone);
    /// <summary>
    /// Null while the player has no current tournament, which is what the first message given to
    /// ValidateOffer speaks of.
    /// </summary>
    protected override HashSet<int>? Claimed => Player.Tournaments.CurrentTournamentInstance?.ClaimedMilestoneRewards;
    protected override Action<int> Claim => Binder.EventBus.TournamentMilestoneRewardClaimed;

    protected override void Validate()
    {
        // Has to come first, because the next check reads members of Offer, which is null for an
        // unknown milestone.
        ValidateOffer("Player not in tournament", "No tournament milestone found", "Tournament milestone already claimed");
        // The limit has to match the list built in GetBlueprintChoices. A fixed reward makes two
        // choices, itself and the chance, while an offer with three RewardChoices and no fixed
        // reward makes three. With neither, the count is 0 and leaves no index to choose.
        ValidateChoice("Invalid tournament milestone reward index", Offer.RewardBlueprint != null ? 2 : Offer.RewardChoices?.Count ?? 0);
        ValidateConnection();
    }

    protected override object Pay(MilestoneReward offer) =>
        PayChosen(GetBlueprintChoices(Player.Tournaments.CurrentTournamentInstance, offer, Player, Sc, Dc), m_random);

    public static List<RewardBlueprint> GetBlueprintChoices(
        TournamentInstance tournament, MilestoneReward offer, Player player, StaticConfiguration sc, DynamicConfiguration dc)
    {
        // This random source is made from tournament number, offer and player, so the choices do
        // not draw on the command's m_random, which is used only in paying.
        var (rand, chance) = (CreateRandom(tournament.BucketMetadata.TournamentNumber, offer, player), Give.Roll(RewardSourceType.TournamentMilestone));
        // A fixed reward goes in at index 0 and the chance at index 1; without one, Roll makes the
        // list from the offer.
        return Resolve(offer.RewardBlueprint != null ? [offer.RewardBlueprint, chance] : Roll(offer, rand, chance), player, sc, dc, rand);
    }
}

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
        // A command that arrives after the end changes nothing and raises no error, so the player
        // stays free to join another tournament.
        if (TournamentInstance.BucketMetadata.TournamentEndTime < Timestamp) return null;

        // The configurations go in before the instance can be reached through the player.
        TournamentInstance.Inject(Sc, Dc);
        Player.Tournaments.CurrentTournamentInstance = TournamentInstance;
        m_cc.TriggerRealtimeConfigurationRefresh = true;
        return null;
    }
}

/// <summary>Ends a tournament with its final ranking. Mint tags were for it alone.</summary>
[UnionKey(7)]
[MessagePackObject]
public class SiCmdResolveTournament : ServerInitiatedPlayerCommand
{
    [Key(8)] public string BucketId { get; set; }
    [Key(9)] public int FinalRanking { get; set; }
    [Key(10)] public List<RewardBlueprint> Rewards { get; set; }
    [Key(11)] public TournamentResolveResult Result { get; set; }

    protected override object InternalMutate()
    {
        var tournaments = Player.Tournaments;
        // Another bucket's id, or no current tournament, skips tracking, removal and the finish
        // record.
        if (tournaments.CurrentTournamentInstance is { } tournament && tournament.BucketMetadata.Id == BucketId)
        {
            // Tracked whatever Result says, so a tournament without a ranking is reported too,
            // with FinalRanking at its default of 0.
            Track(() => TrackingEvent.CreateTournamentFinished(tournament.BucketMetadata, FinalRanking, tournament.GetHighestCompletedNodeNumber(), tournament.Rerolls));
            // Only the player's reference is cleared; the finish record below still reads from the
            // local variable.
            tournaments.CurrentTournamentInstance = null;
            if (Result == TournamentResolveResult.Success)
                tournaments.TournamentFinishData.Add(new()
                {
                    HighestNode = tournament.GetHighestCompletedNodeNumber(),
                    Rank = FinalRanking,
                    TournamentNumber = tournament.BucketMetadata.TournamentNumber,
                    TournamentId = BucketId,
                });
        }
        // Stands outside the id check, so the rewards carried by the command are granted even if
        // the bucket is no longer current.
        GrantRanking(Rewards, RewardSourceType.Tournament, boostsLast: true);
        HeroItems.ClearMintTags();
        return null;
    }
}

/// <summary>
/// Leaves the unlocking to UnlockModeCommand, which gets the mode's name here and the player's
/// tournaments through Mode.
/// </summary>
[UnionKey(62)]
[MessagePackObject]
public class CmdUnlockTournament() : UnlockModeCommand("Tournament")
{
    protected override ITimedMode Mode => Player.Tournaments;
}
