/*
 * Changes the player's rumble from opening to close. SiCmdStartRumble creates the RumbleInstance
 * in Player.Rumbles.CurrentRumble, SiCmdUpdateRumble renews its settings, and SiCmdResolveRumble
 * pays the ranking and clears it. In between, the player joins, claims milestones, and drops or
 * repeats opponents, while SiCmdChangeRumbleOpponent puts the next one in place. CurrentRumble may
 * be null, so each command that needs it either refuses in Validate or checks for it while
 * mutating.
 */
using MessagePack;

namespace GameLogic;

partial class EventBus
{
    public partial void RumbleMilestoneRewardClaimed(int milestone);
}

/// <summary>Rewards for victories, or for fame. A negative choice takes what is fixed.</summary>
[UnionKey(108)]
[MessagePackObject]
public class CmdClaimRumbleMilestoneReward : ChooseMilestoneCommand
{
    protected override RewardSourceType Source => RewardSourceType.RumbleMilestone;
    protected override MilestoneReward? Offer => Dc.Rumble.GetMilestoneReward(Milestone);
    protected override HashSet<int>? Claimed => Player.Rumbles.CurrentRumble?.ClaimedMilestoneRewards;
    protected override Action<int> Claim => Binder.EventBus.RumbleMilestoneRewardClaimed;

    /// <summary>
    /// The index is raised by one for tracking, so index 0 is reported as 1.
    /// </summary>
    protected override TrackingEvent Describe(RewardBlueprint paid) =>
        TrackingEvent.CreateRumbleMilestoneRewardClaimed(Player.Rumbles.CurrentRumble.RumbleNumber, Dc.Rumble.GetMilestoneIndex(Milestone) + 1, Name(paid));

    protected override void Validate()
    {
        // Has to come first, since the choice check below reads Offer without testing it for null.
        ValidateOffer("No active RumbleInstance found", "No milestone found", "Milestone already claimed");
        // A missing list counts as zero choices. A negative index skips the check, because Pay
        // then grants the fixed reward.
        if (ChosenRewardIdx >= 0) ValidateChoice("Invalid milestone reward choice index", Offer.RewardChoices?.Count ?? 0);
        ValidateConnection();
    }

    protected override object Pay(MilestoneReward offer)
    {
        m_cc.TriggerRealtimeConfigurationRefresh = true;
        // The fixed reward is rolled with the command's own m_random. The choices come from
        // GetPreResolvedBlueprintChoices instead, and m_random is used just to pay the chosen one.
        return ChosenRewardIdx < 0
            ? Grant(offer.RewardBlueprint?.Instantiate(Player, Sc, Dc, m_random))
            : PayChosen(GetPreResolvedBlueprintChoices(Player.Rumbles.CurrentRumble, offer, Player, Sc, Dc), m_random);
    }

    /// <summary>
    /// Public and static, so that the choices can be worked out without a claim being made.
    /// </summary>
    public static List<RewardBlueprint> GetPreResolvedBlueprintChoices(RumbleInstance rumble, MilestoneReward offer, Player player, StaticConfiguration sc, DynamicConfiguration dc)
    {
        // Seeded from rumble, offer and player, and not taken from m_random. The same generator
        // then serves Roll and Resolve in turn, so an extra draw or a changed order would alter
        // the choices.
        var rand = CreateRandom(rumble.RumbleNumber, offer, player);
        return Resolve(Roll(offer, rand, Give.Roll(RewardSourceType.RumbleMilestone)), player, sc, dc, rand, preventDuplicateItemCosmetics: true);
    }
}

/// <summary>The player has read what the arena is about, and takes part.</summary>
[UnionKey(111)]
[MessagePackObject]
public class CmdJoinRumble : ClientInitiatedPlayerCommand
{
    protected override object InternalMutate()
    {
        if (Player.Rumbles.CurrentRumble is { } rumble)
        {
            rumble.Joined = true;
            Track(() => TrackingEvent.CreateRumbleJoined(rumble.RumbleNumber));
        }
        // Requested even when there is no rumble to join.
        m_cc.TriggerRealtimeConfigurationRefresh = true;
        return null;
    }
}

/// <summary>Decides who is fought next in the arena.</summary>
public abstract class ChooseRivalCommand : ClientInitiatedPlayerCommand
{
    /// <summary>
    /// Read from the player on each use; Validate refuses a null before a mutation relies on it.
    /// </summary>
    protected RumbleInstance Rumble => Player.Rumbles.CurrentRumble;

    protected override void Validate()
    {
        if (Rumble == null) Refuse("No active RumbleInstance found");
    }
}

/// <summary>The same one again, for a price.</summary>
[UnionKey(135)]
[MessagePackObject]
public class CmdRematchRumbleOpponent : ChooseRivalCommand
{
    protected override object InternalMutate()
    {
        LoseResources(ResourceType.Gem, -Dc.Balance.RerollPrice);
        // Counted before tracking, so that the event's number includes this rematch: the first one
        // is reported as 1.
        Rumble.OpponentRematchCount++;
        Track(() => TrackingEvent.CreateRumbleRematch(Rumble.RumbleNumber, Rumble.OpponentRematchCount));
        Rumble.RemachPreviousOpponent();
        return null;
    }
}

/// <summary>Somebody else, please. When the player asks for it, he pays.</summary>
[UnionKey(109)]
[MessagePackObject]
public class CmdRerollRumbleOpponent : ChooseRivalCommand
{
    [Key(6)] public bool UserInitiated { get; set; }

    protected override object InternalMutate()
    {
        // Dropped before the announcement, so that whoever hears it finds the old opponent gone.
        Rumble.DropCurrentOpponent();
        Announce(() => Binder.EventBus.RumbleOpponentDropped());
        // A drop that the player did not ask for is neither counted, tracked nor charged.
        if (!UserInitiated) return null;

        Rumble.OpponentRerollCount++;
        Track(() => TrackingEvent.CreateRumbleReroll(Rumble.RumbleNumber, Rumble.OpponentRerollCount));
        LoseResources(ResourceType.Gem, -Dc.Balance.RerollPrice);
        return null;
    }
}

partial class EventBus
{
    /// <summary>The player needs somebody else to fight.</summary>
    public partial void RumbleOpponentDropped();
}

/// <summary>Somebody has been found for the next match.</summary>
[UnionKey(16)]
[MessagePackObject]
public class SiCmdChangeRumbleOpponent : ServerInitiatedPlayerCommand
{
    [Key(8)] public RumbleOpponentData OpponentData { get; set; }

    protected override object InternalMutate()
    {
        if (Player.Rumbles.CurrentRumble is not { } rumble) return null;

        // Without data the current opponent becomes null; otherwise the configuration is injected
        // before the rumble holds the opponent.
        OpponentData?.Inject(Sc, Dc);
        rumble.CurrentOpponent = OpponentData;
        return null;
    }
}

/// <summary>Closes the arena, with what the final standing brings.</summary>
[UnionKey(18)]
[MessagePackObject]
public class SiCmdResolveRumble : ServerInitiatedPlayerCommand
{
    [Key(8)] public int FinalStanding { get; set; }
    [Key(9)] public List<RewardBlueprint> Rewards { get; set; }
    [Key(10)] public int RumbleNumber { get; set; }

    protected override object InternalMutate()
    {
        GrantRanking(Rewards, RewardSourceType.Rumble);
        Track(() => TrackingEvent.CreateRumbleFinished(RumbleNumber, FinalStanding));
        // A late command must not close a newer arena. With number 12, a current rumble 11 or 12
        // is cleared and 13 stays; with none at all the comparison is false. The rewards above are
        // granted in each of these cases.
        if (RumbleNumber >= Player.Rumbles.CurrentRumble?.RumbleNumber) Player.Rumbles.CurrentRumble = null;
        Announce(() => Binder.EventBus.RumbleRefreshed());
        return null;
    }
}

partial class EventBus
{
    public partial void RumbleRefreshed();
}

/// <summary>Opens the arena.</summary>
[UnionKey(17)]
[MessagePackObject]
public class SiCmdStartRumble : StartLteCommand
{
    [Key(8)] public RumbleInstanceTemplate RumbleInstanceTemplate { get; set; }

    public override LteInstanceTemplate Template => RumbleInstanceTemplate;

    protected override void Start()
    {
        var rumble = new RumbleInstance { RumbleNumber = RumbleInstanceTemplate.RumbleNumber };
        // The same method serves SiCmdUpdateRumble, so a setting handled there reaches both new
        // and running rumbles.
        rumble.UpdateRumbleSettings(RumbleInstanceTemplate);
        // Node ids count from 1. Each node has a single floor and takes the template's modifier,
        // the rumble modifier and, if its switch is on, the mint bonus.
        for (var number = 1; number <= ConfigRumble.MapNodeCount; number++)
            rumble.Nodes.Add(Prepare(new RumbleDungeonNode { NodeId = RumbleDungeonNode.GenerateNodeId(number) }, floors: 1, RumbleInstanceTemplate.DungeonModifier,
                DungeonModifierType.Rumble, Dc.KillSwitches.MintBonusRumbleEnabled ? DungeonModifierType.MintBonus : DungeonModifierType.NONE));
        // Needs the nodes in place, and precedes the assignment so that the player gets a rumble
        // with its configuration injected.
        rumble.Inject(Sc, Dc);
        Player.Rumbles.CurrentRumble = rumble;
        Track(() => TrackingEvent.CreateRumbleStarted(rumble.RumbleNumber));
        PlayerPreferences.SetBool(PlayerPreferencesBoolKey.NewRumbleNotifier, true);
        Announce(() => Binder.EventBus.RumbleRefreshed());
    }
}

/// <summary>
/// Applies a changed template to the running rumble, leaving its nodes alone here.
/// </summary>
[UnionKey(39)]
[MessagePackObject]
public class SiCmdUpdateRumble : UpdateLteCommand
{
    [Key(8)] public RumbleInstanceTemplate RumbleInstanceTemplate { get; set; }

    protected override LteInstanceTemplate Template => RumbleInstanceTemplate;

    protected override Action Update()
    {
        // Null stands for no update, as there is no rumble to change; otherwise the event to raise
        // is returned, not raised here.
        if (Player.Rumbles.CurrentRumble is not { } rumble) return null;

        rumble.UpdateRumbleSettings(RumbleInstanceTemplate);
        return Binder.EventBus.RumbleRefreshed;
    }
}

/// <summary>
/// Leaves the unlocking to UnlockModeCommand and supplies the name and the mode to unlock.
/// </summary>
[UnionKey(110)]
[MessagePackObject]
public class CmdUnlockRumble() : UnlockModeCommand("Rumbles")
{
    protected override ITimedMode Mode => Player.Rumbles;
}
