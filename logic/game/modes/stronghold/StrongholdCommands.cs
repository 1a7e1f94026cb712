/*
 * Holds the stronghold's commands: unlocking, starting, updating, resolving, upgrading the tower
 * and claiming its milestone rewards. They meet in Player.Strongholds.CurrentStronghold, which
 * starting sets, resolving clears and the others read or change. The client's commands check their
 * conditions in Validate, on which the changing code relies. Changes are announced through the
 * EventBus once the state is in place.
 */
using MessagePack;

namespace GameLogic;

partial class EventBus
{
    public partial void StrongholdTowerUpgradeMilestoneRewardClaimed(int milestone);

    /// <summary>The towers have changed.</summary>
    public partial void StrongholdStateSynced();
}

/// <summary>An ability for the towers, of the player's choice.</summary>
[UnionKey(106)]
[MessagePackObject]
public class CmdClaimStrongholdTowerUpgradeMilestoneReward : ChooseMilestoneCommand
{
    /// <summary>
    /// Two salts give the payment and the roll of the choices separate random streams, though
    /// stronghold, milestone and player are the same.
    /// </summary>
    public const int RANDOM_SEED_SALT1 = 256;
    public const int RANDOM_SEED_SALT2 = 512;

    StrongholdInstance Stronghold => Player.Strongholds.CurrentStronghold;

    protected override RewardSourceType Source => RewardSourceType.StrongholdTowerUpgradeMilestone;
    protected override MilestoneReward? Offer => Dc.Stronghold.GetTowerUpgradeMilestoneReward(Milestone);
    /// <summary>
    /// Null without a stronghold, the case for which Validate passes its first message.
    /// </summary>
    protected override HashSet<int>? Claimed => Stronghold?.ClaimedTowerUpgradeMilestoneRewards;
    protected override Action<int> Claim => Binder.EventBus.StrongholdTowerUpgradeMilestoneRewardClaimed;

    /// <summary>
    /// The index counts from 0 and the tracking from 1, so the first milestone is reported as 1.
    /// </summary>
    protected override TrackingEvent Describe(RewardBlueprint paid) =>
        TrackingEvent.CreateStrongholdMilestoneRewardClaimed(Stronghold.StrongholdNumber, Dc.Stronghold.GetTowerUpgradeMilestoneIndex(Milestone) + 1, Name(paid));

    protected override void Validate()
    {
        // Has to come first, since the next line reads Offer without a null check.
        ValidateOffer("Player not in Stronghold", "No Stronghold tower upgrade milestone found", "Stronghold tower upgrade milestone already claimed");
        // A milestone with a fixed reward has no choices, so its index is not checked.
        if (Offer.RewardChoices != null) ValidateChoice("Invalid Stronghold tower upgrade milestone reward index", Offer.RewardChoices.Count);
    }

    /// <summary>
    /// The choices are rolled anew, not taken from the client, which sends just an index. Null
    /// means a fixed reward, and the base class pays it.
    /// </summary>
    protected override object Pay(MilestoneReward offer) => GetBlueprintChoices(Stronghold, offer, Player, Sc, Dc) is { } choices
        ? PayChosen(choices, CreateRandom(Stronghold, offer, Player, RANDOM_SEED_SALT1)) : base.Pay(offer);

    public static List<RewardBlueprint>? GetBlueprintChoices(
        StrongholdInstance instance, MilestoneReward milestoneReward, Player player, StaticConfiguration staticConfig, DynamicConfiguration dynamicConfig)
    {
        if (milestoneReward.RewardChoices == null) return null;

        // The same stronghold, milestone and player give the same seed, so a repeated call with
        // unchanged inputs starts from the same numbers.
        var rand = CreateRandom(instance, milestoneReward, player, RANDOM_SEED_SALT2);
        // Roll draws first and Resolve goes on with the same generator. Another order or an extra
        // draw would change the outcome.
        return Resolve(Roll(milestoneReward, rand), player, staticConfig, dynamicConfig, rand);
    }

    /// <summary>
    /// No time or counter enters the seed. Changing an ingredient or its position would change the
    /// rewards that are rolled.
    /// </summary>
    static SynchronizedRandom CreateRandom(StrongholdInstance instance, MilestoneReward offer, Player player, int salt) =>
        new((uint)HashUtil.GetHashCode(instance.StrongholdNumber, offer.Requirement, HashUtil.GetHashCode(player.Id), salt));
}

/// <summary>Raises the towers of the guild. Who plays without a server builds for himself.</summary>
[UnionKey(107)]
[MessagePackObject]
public class CmdUpgradeStrongholdTower : ClientInitiatedPlayerCommand
{
    StrongholdInstance Stronghold => Player.Strongholds.CurrentStronghold;
    /// <summary>
    /// The price of the next upgrade: a count of 0 takes the first entry. At full height the index
    /// lies past the end, so the count must be checked before this is read.
    /// </summary>
    ResourceCost Cost => Dc.Stronghold.TowerUpgradeCosts[Stronghold.TowerUpgradeCount];

    protected override void Validate()
    {
        // Offline there is no guild to belong to, so the check applies to play on a server.
        if (!ServerSelection.OfflineSelected) ValidatePlayerIsInGuild();
        if (Stronghold == null) Refuse("Player not in Stronghold");
        // Three costs allow upgrades at counts 0, 1 and 2; at 3 the tower is full. This stands
        // before the resource check because Cost would fail there.
        if (Stronghold.TowerUpgradeCount >= Dc.Stronghold.TowerUpgradeCosts.Count) Refuse("Stronghold tower is already fully upgraded");
        ValidatePlayerHasEnoughResources(Cost.ResourceType, Cost.Amount);
    }

    protected override object InternalMutate()
    {
        // Read before the count rises. Afterwards Cost means the next upgrade, or lies past the
        // end of the list after the last one.
        var (resource, amount) = (Cost.ResourceType, Cost.Amount);
        LoseResources(resource, -amount);
        // A resource spent for the first time counts from 0; 50 and then 70 make 120.
        Stronghold.UpgradeTotalSpend[resource] = Stronghold.UpgradeTotalSpend.GetValueOrDefault(resource) + amount;
        Stronghold.TowerUpgradeCount++;
        // Follows the increment, so the first upgrade is reported as number 1.
        Track(() => TrackingEvent.CreatePurchaseEvent("stronghold_tower_upgrade", new(resource, amount), ("source", "stronghold"), ("upgrade_number", $"{Stronghold.TowerUpgradeCount}")));
        Announce(Binder.EventBus.StrongholdStateSynced);
        return null;
    }
}

/// <summary>Ends the guilds' ladder with the guild's final rank.</summary>
[UnionKey(15)]
[MessagePackObject]
public class SiCmdResolveStronghold : ServerInitiatedPlayerCommand
{
    [Key(8)] public int FinalStanding { get; set; }
    [Key(9)] public List<RewardBlueprint> Rewards { get; set; }
    [Key(10)] public int StrongholdNumber { get; set; }
    [Key(11)] public StrongholdResolveResult Result { get; set; }
    [Key(12)] public StrongholdTrackingData GuildTrackingData { get; set; }

    protected override object InternalMutate()
    {
        var strongholds = Player.Strongholds;
        // A late result for number 7 leaves stronghold 8 open, and then neither tracks nor records
        // a finish.
        if (strongholds.CurrentStronghold is { } stronghold && stronghold.StrongholdNumber <= StrongholdNumber)
        {
            strongholds.CurrentStronghold = null;
            // Uses the local variable, as the player's property is already null. Any result is
            // tracked, while the record below needs a success.
            Track(() => TrackingEvent.CreateStrongholdFinished(StrongholdNumber, FinalStanding, stronghold.GetHighestCompletedNodeNumber(), stronghold.TowerUpgradeCount, stronghold.UpgradeTotalSpend.Values.Sum(), GuildTrackingData, Dc, Result));
            if (Result == StrongholdResolveResult.Success)
                strongholds.StrongholdFinishData.Add(new() { HighestNode = stronghold.GetHighestCompletedNodeNumber(), Rank = FinalStanding, StrongholdNumber = StrongholdNumber });
        }
        // Runs whether or not a stronghold was closed, so the rewards do not depend on it.
        GrantRanking(Rewards, RewardSourceType.StrongholdLeaderboard, boostsLast: true);
        Announce(() => Binder.EventBus.StrongholdRefreshed());
        return null;
    }
}

partial class EventBus
{
    public partial void StrongholdRefreshed();
}

/// <summary>Opens the guilds' ladder. Who climbed before begins some way below where he came to.</summary>
[UnionKey(14)]
[MessagePackObject]
public class SiCmdStartStronghold : StartLteCommand
{
    [Key(8)] public StrongholdInstanceTemplate StrongholdInstanceTemplate { get; set; }
    [Key(9)] public StrongholdInstanceTemplateV2 StrongholdInstanceTemplateV2 { get; set; }

    /// <summary>
    /// The base class sees the V2 template, the same one that Start reads; the older property is
    /// not used here.
    /// </summary>
    public override LteInstanceTemplate Template => StrongholdInstanceTemplateV2;

    protected override void Start()
    {
        var template = StrongholdInstanceTemplateV2;
        var stronghold = new StrongholdInstance { StrongholdNumber = template.StrongholdNumber, GlobalDungeonModifiers = [template.DungeonModifier] };
        stronghold.UpdateStrongholdSettings(template);
        var hasFinish = Dc.KillSwitches.StrongholdBestFinishEnabled
            ? Player.Strongholds.TryGetBestFinish(out var finish, ConfigStronghold.BestFinishTimeRange) : Player.Strongholds.TryGetLastFinish(out finish);
        // HighestNode plus the offset is kept between 0 and the highest start node, so a weak
        // finish cannot go negative and a strong one cannot skip further than allowed.
        if (hasFinish && ConfigStronghold.GetStrongholdVersionNumber(finish.StrongholdNumber) >= 2)
            stronghold.HighestAutoUnlockedNodeNumber = Math.Clamp(finish.HighestNode + ConfigStronghold.HighestCompletedNodeOffsetToLastFinish, 0, ConfigStronghold.HighestStartNode);
        // Comes before publishing, so whoever reads the current stronghold finds it with its
        // configurations.
        stronghold.Inject(Sc, Dc);
        Player.Strongholds.CurrentStronghold = stronghold;
        Track(() => TrackingEvent.CreateStrongholdStarted(stronghold.StrongholdNumber));
        Announce(() => Binder.EventBus.StrongholdRefreshed());
        m_cc.TriggerRealtimeConfigurationRefresh = true;
    }
}

[UnionKey(38)]
[MessagePackObject]
public class SiCmdUpdateStronghold : UpdateLteCommand
{
    [Key(8)] public StrongholdInstanceTemplateV2 StrongholdInstanceTemplate { get; set; }

    protected override LteInstanceTemplate Template => StrongholdInstanceTemplate;

    protected override Action Update()
    {
        // An update can arrive when no stronghold is open; null then means no announcement.
        if (Player.Strongholds.CurrentStronghold is not { } stronghold) return null;

        stronghold.UpdateStrongholdSettings(StrongholdInstanceTemplate);
        return Binder.EventBus.StrongholdRefreshed;
    }
}

/// <summary>
/// Unlocks the stronghold mode; the work is done by UnlockModeCommand, which is given the player's
/// Strongholds as the mode to act on.
/// </summary>
[UnionKey(103)]
[MessagePackObject]
public class CmdUnlockStronghold() : UnlockModeCommand("Stronghold")
{
    protected override ITimedMode Mode => Player.Strongholds;
}
