/*
 * Runs a carnival from opening to closing, through commands that share the player's Carnivals and
 * some helpers in BasePlayerCommand. Starting builds the instance with its tasks and vendor cards,
 * and an update exchanges changed tasks. A server command and a client command can each close it,
 * and both end in CloseCarnival, which settles the tasks, joins their rewards and turns tickets
 * into gems. Bonus rewards belong to the pass: without it they are cached at closing, and a later
 * purchase pays them out.
 */
using MessagePack;

namespace GameLogic;

partial class EventBus
{
    public partial void CarnivalRefreshed();
    public partial void CarnivalRewardPassRefreshed();
}

/// <summary>Opens a carnival, with tasks for players of this strength.</summary>
[UnionKey(20)]
[MessagePackObject]
public class SiCmdStartCarnival : StartLteCommand
{
    [Key(8)] public CarnivalInstanceTemplate CarnivalInstanceTemplate { get; set; }

    public override LteInstanceTemplate Template => CarnivalInstanceTemplate;

    protected override void Start()
    {
        var carnivals = Player.Carnivals;
        // Comes before the tasks below take their start values, so that those are read after the
        // reset.
        carnivals.ResetCarnivalStats();
        carnivals.CurrentCarnival = null;

        // Null when the configuration offers no such pass. The carnival then has no offer, and its
        // tasks are created without bonus rewards.
        var pass = m_cc.RealtimeConfig.IapProducts.GetCarnivalRewardPassOrNull(CarnivalInstanceTemplate.IapRewardPassQuorvProductId);
        // The tier follows from the average of the highest item power met for each item type: 10,
        // 20 and 25 average 18.33 and are looked up as 18. For a player without entries
        // DefaultIfEmpty supplies a 0, since Average would throw on an empty sequence.
        var powers = Player.GetHeroStats().HighestEncounteredItemPowerPerType.Where(entry => entry.Key != ItemType.UNSPECIFIED).Select(entry => entry.Value);
        var carnival = new CarnivalInstance(CarnivalInstanceTemplate)
        {
            PlayerTier = Dc.Carnival.GetTierByPower((int)powers.DefaultIfEmpty().Average()),
            RewardPassOffer = pass == null ? null : new() { Iap = pass },
        };
        foreach (var planned in CarnivalInstanceTemplate.Tasks)
        {
            var task = CreateCarnivalTask(planned, carnival.PlayerTier, hasPass: pass != null);
            // Only booked deeds are read here, and what was done before the carnival is not
            // progress.
            task.StartReferenceValue = task.Template.GetReferenceValue(Sc, Player, null);
            carnival.Tasks.Add(task);
        }
        carnival.ShopVendorCards = LteVendor.CreateCards(CarnivalInstanceTemplate.VendorSlotContents, CarnivalInstanceTemplate.EventNumber, Player, Sc, Dc, m_random);
        // Runs once tasks and cards are in place, and before the carnival becomes the player's
        // current one.
        carnival.Inject();
        carnivals.CurrentCarnival = carnival;
        Track(() => TrackingEvent.CreateCarnivalStarted(carnival.CarnivalNumber, carnival.PlayerTier));

        PlayerPreferences.SetBool(PlayerPreferencesBoolKey.NewCarnivalNotifier, true);
        PlayerPreferences.SetBool(PlayerPreferencesBoolKey.CarnivalPendingGreetings, true);
        Announce(Binder.EventBus.CarnivalRefreshed);
    }
}

/// <summary>Tasks that stay as they were keep their progress, and none is taken away.</summary>
[UnionKey(29)]
[MessagePackObject]
public class SiCmdUpdateCarnival : UpdateLteCommand
{
    [Key(8)] public CarnivalInstanceTemplate CarnivalInstanceTemplate { get; set; }

    protected override LteInstanceTemplate Template => CarnivalInstanceTemplate;

    protected override Action Update()
    {
        if (Player.Carnivals.CurrentCarnival is not { } carnival) return null;

        carnival.UpdateCarnivalSettings(CarnivalInstanceTemplate);
        // Tasks are matched by position alone, so a changed order in the template replaces the
        // tasks that moved. Those beyond the template's last position are left as they are.
        for (var i = 0; i < CarnivalInstanceTemplate.Tasks.Count; i++)
        {
            var task = CreateCarnivalTask(CarnivalInstanceTemplate.Tasks[i], carnival.PlayerTier, hasPass: true);
            if (i > 0) task.StartReferenceValue = task.Template.GetReferenceValue(Sc, Player, null);
            if (i == carnival.Tasks.Count) carnival.Tasks.Add(task);
            else if (!AsksTheSame(carnival.Tasks[i], task)) carnival.Tasks[i] = task;
        }
        carnival.Inject();
        return Binder.EventBus.CarnivalRefreshed;
    }

    /// <summary>
    /// Compares the requirement that CreateCarnivalTask has already fitted to the player's tier.
    /// Rewards are not compared, so a task whose reward alone has changed keeps the old one.
    /// </summary>
    static bool AsksTheSame(CarnivalTaskInstance a, CarnivalTaskInstance b) =>
        a.Template.Type == b.Template.Type && a.Template.GetObjectiveType() == b.Template.GetObjectiveType() && a.Requirement == b.Requirement;
}

/// <summary>Closes a carnival. Nothing that the player has earned there is lost.</summary>
[UnionKey(30)]
[MessagePackObject]
public class SiCmdCloseCarnival : ServerInitiatedPlayerCommand
{
    public override bool ClearOnMigration => true;

    protected override object InternalMutate()
    {
        // Without a carnival nothing happens, so a second closing command changes nothing.
        if (Player.Carnivals.CurrentCarnival != null) CloseCarnival();
        return null;
    }
}

/// <summary>The same, asked for by the player's own device.</summary>
[UnionKey(117)]
[MessagePackObject]
public class CmdCompleteCarnival : ClientInitiatedPlayerCommand
{
    protected override void Validate()
    {
        // The comparison with true covers both refusals: HasEnded may be false, or the whole
        // expression null because there is no carnival.
        if (Player.Carnivals.CurrentCarnival?.HasEnded(Timestamp) != true) Refuse("Unable to complete carnival, no carnival exists or it has not ended");
    }

    protected override object InternalMutate()
    {
        CloseCarnival();
        return null;
    }
}

/// <summary>One visit counts each day, and the first of each carnival.</summary>
[UnionKey(126)]
[MessagePackObject]
public class CmdVisitCarnival : ClientInitiatedPlayerCommand
{
    protected override void Validate()
    {
        if (Player.Carnivals.CurrentCarnival == null) Refuse("No active Carnival");
    }

    protected override object InternalMutate()
    {
        var visits = Player.Carnivals.VisitTimestamps ??= [];
        // Days are taken in UTC. After a visit at 09:00 a second one at 17:00 is left out, unless
        // the carnival began in between, because the earlier visit then belongs to the time before
        // it.
        if (visits.Count == 0 || DayOf(visits[^1]) != DayOf(Timestamp) || visits[^1] < Player.Carnivals.CurrentCarnival.StartTimeEpoch) visits.Add(Timestamp);
        return null;

        static int DayOf(long time) => TimeUtil.FromEpochToUtcDateTime(time).DayOfYear;
    }
}

/// <summary>The player has bought the pass: every task that he completes at this carnival pays a second reward.</summary>
[UnionKey(21)]
[MessagePackObject]
public class SiCmdReceiveCarnivalRewardPass : ServerInitiatedPlayerCommand
{
    protected override object InternalMutate()
    {
        Mutate(Player, m_cc);
        m_cc.TriggerRealtimeConfigurationRefresh = m_cc.HasPaid = true;
        return null;
    }

    /// <summary>A pass that comes after its carnival pays what it would have paid there.</summary>
    /// <param name="cc">Null to tell the picture at once.</param>
    public static void Mutate(Player player, PlayerCommandContext cc)
    {
        // While a carnival with an offer is there, only the offer is marked, and the bonus rewards
        // follow when they are claimed or the carnival closes. Otherwise the cached bonus reward,
        // unless it is missing or empty, moves to the unclaimed ones and is cleared, so that it is
        // not paid twice.
        var carnivals = player.Carnivals;
        if (carnivals.CurrentCarnival?.RewardPassOffer is { } offer)
        {
            offer.Purchased = offer.PendingPurchaseCeremony = offer.PurchasedDuringCurrentSession = true;
            if (cc == null) Binder.EventBus.CarnivalRewardPassRefreshed();
            else cc.ClientPostCommandActions.Enqueue(Binder.EventBus.CarnivalRewardPassRefreshed);
            return;
        }
        if (carnivals.CachedRewardPassReward is not { IsEmpty: false } missed) return;

        player.Rewards.UnclaimedRewards.Add(missed);
        carnivals.CachedRewardPassReward = null;
    }
}

partial class BasePlayerCommand
{
    /// <summary>
    /// Copies the planned task with its flags reset and fits it to the player. A requirement listed
    /// for his tier replaces the general one, and a tier that is not listed keeps it. Without a
    /// pass the bonus blueprint becomes null, which SettleTask takes to mean that there is no bonus
    /// to pay.
    /// </summary>
    protected CarnivalTaskInstance CreateCarnivalTask(CarnivalTaskInstance planned, int tier, bool hasPass)
    {
        var task = new CarnivalTaskInstance(planned) { BonusRewardClaimed = false, Inspected = false, Completed = false };
        if (task.RequirementsByTier.TryGetValue(tier, out var requirement)) task.Requirement = requirement;
        task.BaseRewardBlueprint = ReplaceOwnedCosmetic(task.BaseRewardBlueprint);
        task.BonusRewardBlueprint = hasPass ? ReplaceOwnedCosmetic(task.BonusRewardBlueprint) : null;
        return task;
    }

    /// <summary>
    /// A cosmetic is exchanged for a resource only if the player owns it, the conversion is
    /// switched on and the configured key names a resource. In other cases the blueprint comes back
    /// unchanged, and null stays null.
    /// </summary>
    RewardBlueprint? ReplaceOwnedCosmetic(RewardBlueprint? blueprint)
    {
        var isOwned = blueprint switch
        {
            RewardBlueprintFixedHeroCosmetic beard => Player.HeroCosmetics.IsHeroCosmeticUnlocked(beard.HeroCosmeticId),
            RewardBlueprintFixedItemCosmetic item => Player.Characters.ActiveCharacter.ItemInventory.IsCosmeticUnlocked(item.ItemCosmeticId),
            RewardBlueprintFixedPetCosmetic pet => Player.Pets.IsCosmeticUnlocked(pet.PetCosmeticId),
            _ => false,
        };
        var instead = Dc.Balance.CosmeticDuplicateConversion;
        return isOwned && Dc.KillSwitches.DuplicateCosmeticConversionEnabled && instead.Key.TryGetShopCardConfigResourceType(out var resource)
            ? new RewardBlueprintFixedResource { ResourceType = resource, Amount = instead.Value } : blueprint;
    }

    /// <summary>Completes what can be, gathers all rewards of the tasks in one, and changes what is left of the tickets into gems.</summary>
    protected void CloseCarnival()
    {
        // Needs a current carnival: one caller checks for it just before, the other in Validate.
        var (carnivals, rewards) = (Player.Carnivals, Player.Rewards.UnclaimedRewards);
        var tasks = carnivals.CurrentCarnival.Tasks;
        // Goes through the tasks in list order, so one that counts completed tasks may be judged
        // before the others are done. The second loop judges those again from the lowest
        // requirement up, so that each one completed can count for the next.
        foreach (var task in tasks) SettleTask(task);
        // These ask for other tasks, and perhaps for one another.
        foreach (var task in tasks.Where(task => task.Template.Type == TaskType.CompleteCarnivalTasks).OrderBy(task => task.Requirement)) SettleTask(task);

        var earned = new Reward { Source = RewardSourceType.CarnivalTask };
        // Runs backwards, so that RemoveAt does not shift entries still to be visited. Task
        // rewards that lay unclaimed before the closing are gathered too.
        for (var i = rewards.Count - 1; i >= 0; i--)
        {
            if (rewards[i].Source != RewardSourceType.CarnivalTask) continue;

            earned.Combine(rewards[i]);
            rewards.RemoveAt(i);
        }

        var tickets = Player.Resources.GetResourceAmount(ResourceType.CarnivalTicket);
        Player.Resources.ResourceAmounts[ResourceType.CarnivalTicket] = 0;
        // Put among the unclaimed rewards even without tickets, and then has no contents. At a
        // rate of 2 gems, 12 tickets would give 24.
        var refund = new Reward { Source = RewardSourceType.CarnivalEndReward };
        if (tickets > 0) refund.Contents.Add(RewardFactory.CreateResourceRewardEntry(ResourceType.Gem, tickets * Dc.Resources.RefundGemsPerCarnivalTicket, Dc, m_random));
        rewards.Add(refund);

        earned.Flatten();
        // Tickets inside unclaimed rewards are not part of the balance that was just emptied, so
        // they are converted separately, as are those in the cached pass reward.
        ChangeTicketsIntoGems(earned);
        if (!earned.IsEmpty) rewards.Add(earned);
        if (carnivals.CachedRewardPassReward is { } missed) ChangeTicketsIntoGems(missed);
        // The lambda reads CurrentCarnival when it runs, so this has to stand before the carnival
        // is cleared.
        Track(() => TrackingEvent.CreateCarnivalFinished(carnivals.CurrentCarnival.CarnivalNumber, tasks.Count(static task => task.Completed), carnivals.CurrentCarnival.RewardPassOffer is { Purchased: true }));
        carnivals.CurrentCarnival = null;
        Announce(Binder.EventBus.CarnivalRefreshed);
    }

    /// <summary>What the pass would have added is kept for those who buy it late.</summary>
    void SettleTask(CarnivalTaskInstance task)
    {
        var (carnivals, idx) = (Player.Carnivals, Player.Carnivals.CurrentCarnival.GetIndexForTaskInstance(task));
        // Completion goes through the regular command, which finds the task by its index. With
        // null stats only booked deeds count.
        if (task.CanBeCompleted(Sc, Player, null)) ExecuteEmbedded(new CmdCompleteCarnivalTask { InstanceIdx = idx });
        if (!task.Completed || task.BonusRewardClaimed || task.BonusRewardBlueprint == null) return;

        // With the pass bought, the bonus is claimed at once. Otherwise it is rolled now and
        // joined to the cached reward, which may already hold the bonuses of other tasks.
        if (carnivals.CurrentCarnival.RewardPassOffer is { Purchased: true })
        {
            ExecuteEmbedded(new CmdClaimCarnivalTaskBonusReward { InstanceIdx = idx });
            return;
        }
        if (task.BonusRewardBlueprint.Instantiate(Player, Sc, Dc, m_random) is not { } missed) return;

        missed.Source = RewardSourceType.CarnivalTask;
        if (carnivals.CachedRewardPassReward is { } earlier)
        {
            earlier.Combine(missed);
            earlier.Flatten();
        }
        else carnivals.CachedRewardPassReward = missed;
    }

    /// <summary>
    /// Rewrites the entries in place: at a rate of 2, an entry of 5 tickets becomes one of 10 gems.
    /// Entries of other kinds stay as they are.
    /// </summary>
    void ChangeTicketsIntoGems(Reward reward)
    {
        foreach (var entry in reward.Contents.Where(entry => entry.Category == RewardCategory.Resource && entry.Id == nameof(ResourceType.CarnivalTicket)))
            (entry.Id, entry.Amount) = (nameof(ResourceType.Gem), entry.Amount * Dc.Resources.RefundGemsPerCarnivalTicket);
    }
}

/// <summary>
/// Tells the shared unlock command which mode to act on, the player's Carnivals.
/// </summary>
[UnionKey(118)]
[MessagePackObject]
public class CmdUnlockCarnival() : UnlockModeCommand("Carnivals")
{
    protected override ITimedMode Mode => Player.Carnivals;
}
