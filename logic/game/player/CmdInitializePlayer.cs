/*
 * Runs one fixed sequence of repairs over the player's state, partly in its own methods and partly
 * through embedded commands that work on the same player. Unknown content goes first, then Inject
 * binds the records to the tables, and the later steps rely on those bindings. Records created
 * after that point are injected one by one. Most steps only add what is missing or cut what
 * exceeds a limit, so a second run finds little to do. A failure in any step surfaces as a
 * PlayerInitializationException.
 */
using MessagePack;

namespace GameLogic;

/// <summary>
/// Brings any player up to date, new or loaded: binds him to the tables of today, repairs what no longer fits, adds what
/// newer versions brought, and ends what cannot go on. Every game begins with it, and it may run again at any time.
/// </summary>
[UnionKey(2)]
[MessagePackObject]
public partial class CmdInitializePlayer : ClientInitiatedPlayerCommand
{
    /// <summary>
    /// When set, an interrupted run on a luxury node is ended instead of resumed; CanGoOn reads it.
    /// </summary>
    [Key(6)] public bool CriticalFeaturesDisabled { get; set; }

    /// <summary>The save named what this version does not know.</summary>
    public bool HasDroppedContent { get; private set; }

    protected override object InternalMutate()
    {
        try
        {
            // Must come before Inject, so that binding and all later steps meet only content that
            // the tables know.
            HasDroppedContent = new UnknownContent(Sc, Dc).DropFrom(m_cc.PlayerState);
            Player.Inject(Sc, Dc);
            SettleInterruptedRun();
            // TryAdd leaves an amount that is already there alone; only missing types start at 0.
            foreach (var type in ConfigResources.AllResourceTypes) Player.Resources.ResourceAmounts.TryAdd(type, 0);
            InitializeCampaign();
            foreach (var hero in Player.Characters.Instances) InitializeHero(hero);
            ConvertLockedRewards();
            FitTimerChestSlots();
            ExecuteEmbedded(new CmdRefreshTimerChests());
            if (StaticConfiguration.EVENT_DUNGEONS_FEATURE_ENABLED) ExecuteEmbedded(new CmdRefreshEventDungeons());
            ExecuteEmbedded(new CmdRefreshQuests());
            AddTutorialNode();
            InitializeBounties();
            InitializeTitles();
            ExecuteEmbedded(new CmdRerollInvalidVendorCards());
            InitializePets();
            Player.ShopOffers.RemovePastOffers(Sc, Dc, Timestamp);
            InitializeConquest();
            LowerCarnivalStarts();
            RefreshReportPeriod();
            SendSurvivalResults();
            ConsumeSilentRewards();
            return null;
        }
        catch (Exception fault)
        {
            // Callers see one exception type whatever step failed, with the cause kept as the
            // inner exception.
            throw new PlayerInitializationException("Player initialization exception", fault);
        }
    }

    /// <summary>
    /// The acts are updated before the loop walks them. Unlocked is read after the unlock command
    /// has run, so an act opened just now can get its starting node unlocked in the same pass.
    /// Migration comes last, because it looks up its target among the updated acts.
    /// </summary>
    void InitializeCampaign()
    {
        ExecuteEmbedded(new CmdUpdateCampaignV2());
        foreach (var act in Player.CampaignV2.Acts)
        {
            if (act.CanBeUnlocked(Player)) ExecuteEmbedded(new CmdUnlockCampaignAct { ActId = act.ActId });
            if (act is { Unlocked: true, IsLost: false }) act.GetStartingNode().Locked = false;
        }
        ExecuteEmbedded(new CmdMigrateProgressToCampaignV2());
    }

    /// <summary>
    /// Nulls go first, since the loop reads each reward. It runs backwards so that a removal moves
    /// only entries already visited: if index 1 of three is removed, the old index 2 slides to 1
    /// and the loop goes on at 0. Only a result of false removes the reward; null or any other
    /// result leaves the list as the command left it.
    /// </summary>
    void ConvertLockedRewards()
    {
        var rewards = Player.Rewards.UnclaimedRewards;
        rewards.RemoveAll(reward => reward == null);
        for (var i = rewards.Count - 1; i >= 0; i--)
            if (rewards[i].IsLocked && !IsUnopenedBossChest(rewards[i]) && ExecuteEmbedded(new CmdConvertLockedReward { IdxUnclaimedRewards = i }) is false) rewards.RemoveAt(i);
    }

    /// <summary>
    /// Surplus slots are cut from the end together with what they hold, and missing ones are added
    /// as null. With a count of 4, six slots lose indexes 4 and 5, while two slots gain two nulls.
    /// This precedes CmdRefreshTimerChests, which then finds the right number.
    /// </summary>
    void FitTimerChestSlots()
    {
        var (slots, count) = (Player.Rewards.TimerChests.Slots, Dc.Loot.NumTimerChestSlots);
        if (slots.Count > count) slots.RemoveRange(count, slots.Count - count);
        while (slots.Count < count) slots.Add(null);
    }

    void AddTutorialNode()
    {
        var nodes = Player.Tutorials.TutorialNodes;
        if (nodes.Count > 0) return;

        // The node is newer than the player's own Inject, so the tutorials must be injected again.
        nodes.Add(new() { NodeId = "T_N1", FloorInstances = [new(), new(), new()] });
        Player.Tutorials.Inject(Sc, Dc);
    }

    /// <summary>A count that has fallen since must not hold up a bounty.</summary>
    void InitializeBounties()
    {
        // A start of 50 with a count of 30 becomes 30; a start of 20 stays. Template is usable
        // here because Inject has already run.
        foreach (var bounty in Player.Bounties.Instances)
            bounty.StartReferenceValue = Math.Min(bounty.StartReferenceValue, bounty.Template.GetReferenceValue(Player, null));
        if (Player.Bounties.IsInitialRefreshDone()) ExecuteEmbedded(new CmdRefreshBounties());
    }

    void InitializePets()
    {
        foreach (var id in Sc.CharacterDatabase.GetPetCharacters())
        {
            if (Player.Pets.HasInstanceWithId(id)) continue;

            var pet = new PetInstance { CharacterId = id };
            pet.Inject(Sc);
            Player.Pets.Instances.Add(pet);
        }
        // The first pet in list order keeps a contested slot, and later ones go to -1. The
        // disabled test comes first, so a disabled pet does not claim a slot that an enabled one
        // could keep.
        var taken = new HashSet<int>();
        foreach (var pet in Player.Pets.Instances)
            if (pet.IsEquipped() && (pet.IsDisabled(Dc) || !taken.Add(pet.EquippedSlotIdx))) pet.EquippedSlotIdx = -1;
    }

    void InitializeConquest()
    {
        if (Player.Conquests.CurrentConquest is not { } conquest) return;

        // Difficulty is reset before the conquest may be completed, so that completion already
        // sees 0.
        if (!ConfigConquest.DifficultiesEnabled) conquest.Difficulty = 0;
        if (conquest.HasEnded(Timestamp)) ExecuteEmbedded(new CmdCompleteConquest());
    }

    /// <summary>A count that has fallen since must not hold up a task.</summary>
    void LowerCarnivalStarts()
    {
        foreach (var task in Player.Carnivals.CurrentCarnival?.Tasks ?? [])
            task.StartReferenceValue = Math.Min(task.StartReferenceValue, task.Template.GetReferenceValue(Sc, Player, null));
    }

    /// <summary>Reports are counted by the week.</summary>
    void RefreshReportPeriod()
    {
        var reports = Player.ReportMetadata ??= new();
        // Two moments lie in the same period when their next reset is the same. If the reset fell
        // on a Monday, Tuesday and Friday of one week would share it, but the Tuesday after would
        // not.
        if (NextReset(reports.LastReportRefreshTimestamp) == NextReset(Timestamp)) return;

        reports.LastReportRefreshTimestamp = Timestamp;
        reports.ReportsRemainingThisPeriod = Dc.Tech.GetReportCap(reports.ReportedPlayersBanned);
        reports.PlayersReportedThisPeriod.Clear();

        static long NextReset(long after) =>
            TimeUtil.NextMatchAsEpoch(TimeUtil.FromEpochToUtcDateTime(after), ConfigTechDynamic.ReportResetTime.Key, ConfigTechDynamic.ReportResetTime.Value, 0, 0);
    }

    /// <summary>
    /// Both lists are moved, not copied: clearing them after AddRange keeps a later run from
    /// sending the same results twice.
    /// </summary>
    void SendSurvivalResults()
    {
        var sent = m_cc.PlayerState.ServerControlledState.Survival.SurvivalFinishData;
        foreach (var results in new[] { Player.Survivals.SurvivalFinishData, Player.Survivals.SurvivalFinishDataV2 })
        {
            sent.AddRange(results);
            results.Clear();
        }
    }

    /// <summary>All but what the player is welcomed back with, and chests: those he opens himself.</summary>
    void ConsumeSilentRewards()
    {
        var rewards = Player.Rewards.UnclaimedRewards;
        for (var i = rewards.Count - 1; i >= 0; i--)
        {
            if (!rewards[i].IsConsumedSilently || rewards[i].IsWrappedInsideChest) continue;

            ConsumeReward(rewards[i]);
            rewards.RemoveAt(i);
        }
    }
}
