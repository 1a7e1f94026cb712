/*
 * Changes a player's Badlands state through commands from the client and the server.
 * SiCmdStartBadlands opens a season, SiCmdUpdateBadlands adjusts its version and times, and
 * SiCmdResolveBadlands or CmdRefreshBadlands closes it through Badlands.FinishCurrentSeason. The
 * remaining commands choose a vortex, claim a milestone or unlock the mode. Union keys tell the
 * command types apart in serialized form and must stay unique and stable.
 */
using MessagePack;

namespace GameLogic;

partial class EventBus
{
    public partial void BadlandsVortexChanged();
    public partial void BadlandsMilestoneRewardClaimed(int milestone);
}

[UnionKey(60)]
[MessagePackObject]
public class CmdChangeBadlandsVortex : ClientInitiatedPlayerCommand
{
    [Key(6)] public DungeonModifierType Vortex { get; set; }

    /// <summary>
    /// Without a season the choice is dropped, yet the event is still announced.
    /// </summary>
    protected override object InternalMutate()
    {
        if (Player.Badlands.CurrentBadlandsInstance is { } season) season.ActiveVortex = Vortex;
        Announce(Binder.EventBus.BadlandsVortexChanged);
        return null;
    }
}

/// <summary>Rewards for the rungs of a season.</summary>
[UnionKey(58)]
[MessagePackObject]
public class CmdClaimBadlandsMilestoneReward : ClaimMilestoneCommand
{
    protected override RewardSourceType Source => RewardSourceType.BadlandsMilestone;
    protected override MilestoneReward? Offer => Dc.Badlands.GetMilestoneReward(Milestone);
    protected override HashSet<int>? Claimed => Player.Badlands.ClaimedMilestoneRewards;
    protected override Action<int> Claim => Binder.EventBus.BadlandsMilestoneRewardClaimed;

    /// <summary>
    /// The offer is checked before the connection, so a missing or already claimed milestone is
    /// reported first.
    /// </summary>
    protected override void Validate()
    {
        ValidateOffer("", "No Badlands milestone found", "Badlands milestone already claimed");
        ValidateConnection();
    }
}

/// <summary>Closes a season without standings.</summary>
[UnionKey(93)]
[MessagePackObject]
public class CmdRefreshBadlands : ClientInitiatedPlayerCommand
{
    protected override object InternalMutate()
    {
        var badlands = Player.Badlands;
        // A finish already on record for this season is kept, since FinishCurrentSeason would
        // append a second one. Both ranks are stored as 0 because no standings are known here.
        if (badlands.CurrentBadlandsInstance is { } season && !badlands.TryGetFinish(season.BadlandsNumber, out _)) badlands.FinishCurrentSeason(0, 0);
        // Needed for the case where the finish was already on record: FinishCurrentSeason did not
        // run then, and the season would stay open.
        badlands.CurrentBadlandsInstance = null;
        return null;
    }
}

/// <summary>Ends a season with its final standings.</summary>
[UnionKey(35)]
[MessagePackObject]
public class SiCmdResolveBadlands : ServerInitiatedPlayerCommand
{
    [Key(8)] public int BadlandsNumber { get; set; }
    [Key(9)] public int FinalStandingPlayer { get; set; }
    [Key(10)] public int FinalStandingGuild { get; set; }
    [Key(11)] public List<RewardBlueprint> Rewards { get; set; }
    [Key(12)] public int FinalStandingLocalPlayer { get; set; }

    protected override object InternalMutate()
    {
        // Rewards are granted whether or not the season below is still the current one.
        GrantRanking(Rewards, RewardSourceType.BadlandsLeaderboard);
        // Leaves a newer season untouched when results for an older one arrive. With season 7
        // open, results for 6 only grant rewards, while those for 7 or 8 close it.
        if (Player.Badlands.CurrentBadlandsInstance is { } season && BadlandsNumber >= season.BadlandsNumber)
        {
            Player.Badlands.FinishCurrentSeason(FinalStandingPlayer, FinalStandingGuild);
            Player.Badlands.ClaimedMilestoneRewards.Clear();
        }
        Announce(() => Binder.EventBus.BadlandsRefreshed());
        return null;
    }
}

partial class EventBus
{
    public partial void BadlandsRefreshed();
}

/// <summary>Opens a season. Who climbed before begins some way below where he came to.</summary>
[UnionKey(34)]
[MessagePackObject]
public class SiCmdStartBadlands : StartLteCommand
{
    [Key(8)] public BadlandsInstanceTemplate BadlandsInstanceTemplate { get; set; }

    public override LteInstanceTemplate Template => BadlandsInstanceTemplate;

    /// <summary>
    /// Builds the season completely, with times, starting node and configuration, before storing it
    /// on the player. The claimed milestones are emptied because their numbers apply anew in each
    /// season.
    /// </summary>
    protected override void Start()
    {
        var season = new BadlandsInstance { BadlandsNumber = BadlandsInstanceTemplate.BadlandsSeason };
        season.UpdateBadlandsSettings(BadlandsInstanceTemplate);
        // Shifts the last finish by a configured offset and keeps it between 0 and
        // HighestStartNode. With an offset of -10, a finish at node 37 would start at 27 and one
        // at node 4 at 0. Newcomers keep the default 0.
        if (Player.Badlands.TryGetLastFinish(out var last))
            season.HighestAutoUnlockedNodeNumber = Math.Clamp(last.HighestNode + ConfigBadlands.HighestCompletedNodeOffsetToLastFinish, 0, ConfigBadlands.HighestStartNode);
        season.Inject(Sc, Dc);
        Player.Badlands.CurrentBadlandsInstance = season;
        // The personal best and the leaderboard's worst score belong to the previous season; both
        // are reset where server statistics exist.
        if (m_cc.PlayerState.ServerControlledState?.ServerStats is { } stats) stats.BadlandsPersonalBestScore = stats.BadlandsRegionalLeaderboardWorstScore = default;
        Player.Badlands.ClaimedMilestoneRewards.Clear();
        PlayerPreferences.SetBool(PlayerPreferencesBoolKey.NewBadlandsNotifier, true);
        Announce(() => Binder.EventBus.BadlandsRefreshed());
        m_cc.TriggerRealtimeConfigurationRefresh = true;
    }
}

[UnionKey(36)]
[MessagePackObject]
public class SiCmdUpdateBadlands : UpdateLteCommand
{
    [Key(8)] public BadlandsInstanceTemplate BadlandsInstanceTemplate { get; set; }

    protected override LteInstanceTemplate Template => BadlandsInstanceTemplate;

    /// <summary>
    /// Replaces only version, start and end, so completed nodes and times survive. It hands the
    /// event back instead of announcing it, and returns null when there is no season to update.
    /// </summary>
    protected override Action Update()
    {
        if (Player.Badlands.CurrentBadlandsInstance is not { } season) return null;

        season.UpdateBadlandsSettings(BadlandsInstanceTemplate);
        return Binder.EventBus.BadlandsRefreshed;
    }
}

[UnionKey(59)]
[MessagePackObject]
public class CmdUnlockBadlands() : UnlockModeCommand("Badlands")
{
    protected override ITimedMode Mode => Player.Badlands;
}
