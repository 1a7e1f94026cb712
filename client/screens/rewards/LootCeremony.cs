/*
 * Leads a reward through up to four steps (hero, chest, single prizes, summary), of which Begin
 * makes one active at a time. OnPreShow resets the state and picks the first step; touches,
 * buttons and m_rise, the callback at the end of a step's opening, lead on from there. Open queues
 * the highlighted entries and claims the reward, GoOn takes the next prize from the queue or turns
 * to the summary, and End gives what is still owed and closes. Claim and GiveAll are reached by
 * several paths, so flags make each of them work once per showing.
 */
using System.Collections;

namespace View;

/// <summary>
/// Gives the player a reward: its chest slams down and opens, what matters in it is turned over piece by piece, and at last
/// everything lies side by side. He owns it as soon as he sees the first piece of it, so nothing is lost or given twice
/// when he closes the game before the end.
/// </summary>
public sealed partial class LootCeremony : MenuContent, IPointerClick
{
    const int MostOnPage = 10, Columns = 5, Few = 8;
    const float SizeOfFew = 1.4f, SizeOfMany = 1.28f, SecondsBetweenThrows = 0.08f;

    /// <summary>Of coins, shards and experience there is something in every chest.</summary>
    static readonly HashSet<ResourceType> s_everyday =
    [
        ResourceType.Coin, ResourceType.Xp, ResourceType.ShardFire, ResourceType.ShardFrost, ResourceType.ShardVoid, ResourceType.ShardPhysical,
        ResourceType.ShardRandom, ResourceType.CompanionToken, ResourceType.PowerStone8,
    ];

    /// <summary>
    /// The summary sorts by the position in this list. A category that is missing here gets -1 from
    /// IndexOf and so comes first.
    /// </summary>
    static readonly RewardCategory[] s_order =
    [
        RewardCategory.Item, RewardCategory.Boost, RewardCategory.TowerAbility, RewardCategory.HeroCosmetic, RewardCategory.ItemCosmetic, RewardCategory.PetCosmetic,
        RewardCategory.Resource, RewardCategory.Skill, RewardCategory.Talent, RewardCategory.Pet,
    ];

    /// <summary>
    /// After fights from these sources the summary may show the bar for the boss challenge.
    /// </summary>
    static readonly RewardSourceType[] s_bosses =
    [
        RewardSourceType.BossEncounter, RewardSourceType.BossEncounter_Torvane, RewardSourceType.BossEncounter_NoChest, RewardSourceType.BossEncounter_NoChest_Torvane,
    ];

    /// <summary>
    /// Both dictionaries are filled either from the overrides in OnPreShow or by CmdConsumeReward,
    /// which gets them as its Out fields. Before one of these has happened they are empty.
    /// </summary>
    readonly Dictionary<RewardEntry, ItemInstance> m_claimedItemInstances = [];
    readonly Dictionary<RewardEntry, CmdConsumeReward.RewardEntryConversionResult> m_convertedRewardEntries = [];
    /// <summary>
    /// m_prizes waits to be shown one by one, m_rest to be dealt onto the pages of the summary.
    /// </summary>
    readonly Queue<RewardEntry> m_prizes = [], m_rest = [];

    /// <summary>Cards that the player did not have before. Null when somebody else has claimed them.</summary>
    HashSet<RewardEntry>? m_newCards;
    /// <summary>
    /// Not fixed for the whole showing: OnDoubleClicked replaces it with a changed copy.
    /// </summary>
    InputParameters m_inputParams;
    CanvasGroup[] m_steps;
    /// <summary>
    /// Belongs to the step that Begin showed last.
    /// </summary>
    MenuAnimator m_animator;
    /// <summary>What counts up once all is in its place.</summary>
    Action? m_rise;
    /// <summary>
    /// The routine that m_rise started. It has to be stopped when the step is left, or it would go
    /// on working on a hidden one.
    /// </summary>
    Routine? m_rising;
    /// <summary>
    /// m_isClaimed guards Claim, m_hasEnded guards GiveAll and End and makes touches do nothing.
    /// m_connectionChecked matters for silver chests alone.
    /// </summary>
    bool m_isClaimed, m_hasEnded, m_connectionChecked;

    public sealed record InputParameters(Reward Reward)
    {
        /// <summary>The player owns it already.</summary>
        public bool SkipRewardClaiming { get; init; }

        /// <summary>Somebody else lets it fly to its place.</summary>
        public bool SkipRewardVisualizationAtEnd { get; init; }
        /// <summary>
        /// No single prizes. GoOn then shows the summary of an unlocked reward even if
        /// SkipRewardSummary is set.
        /// </summary>
        public bool SkipHighlighting { get; init; }
        public bool SkipRewardSummary { get; init; }
        /// <summary>
        /// Also affects the summary: a lone entry of coins is then shown as a prize, and HasSummary
        /// becomes false for it.
        /// </summary>
        public bool ForceHighlightAllRewardEntries { get; init; }

        /// <summary>The player can have the same once more, for an advertisement.</summary>
        public bool OfferDoubleReward { get; init; }

        /// <summary>The summary also shows what there was before it was doubled.</summary>
        public bool IncludePartialRewardInSummary { get; init; }
        public string? OverrideBanderollText { get; init; }
        /// <summary>
        /// Has no effect on a locked chest, whose prompt says that keys are missing.
        /// </summary>
        public string? OverridePromptText { get; init; }

        /// <summary>Stands below each thing that has nothing else to say.</summary>
        public string? OverrideHighlightDescription2 { get; init; }
        public string? OverrideSummaryBanderollText { get; init; }
        public string? OverrideSummaryDescriptionText { get; init; }

        /// <summary>The player has reached it, and this is what it brings.</summary>
        public int? Level { get; init; }

        /// <summary>What became of the entries when somebody else has claimed them.</summary>
        public IReadOnlyDictionary<RewardEntry, ItemInstance>? OverrideClaimedItemInstances { get; init; }
        public IReadOnlyDictionary<RewardEntry, CmdConsumeReward.RewardEntryConversionResult>? OverrideConvertedRewardEntries { get; init; }

        /// <summary>Called in place of closing the ceremony.</summary>
        public Action? CloseCallback { get; init; }
    }

    static DynamicConfiguration Dc => App.Binder.DynamicConfig;
    public Reward Reward => m_inputParams.Reward;
    /// <summary>
    /// Looked up at each use, as the list may have changed since. It is -1 when the reward is not
    /// among the unclaimed ones.
    /// </summary>
    int Place => Player.Rewards.UnclaimedRewards.IndexOf(Reward);
    /// <summary>
    /// A lone highlighted entry has just been shown as a prize, so a summary would only repeat it.
    /// A lone entry of coins is not highlighted and therefore gets one.
    /// </summary>
    bool HasSummary => !m_inputParams.SkipRewardSummary && !Reward.IsLocked && (Reward.Contents.Count != 1 || !IsHighlighted(Reward.Contents[0]));

    /// <summary>Has its pictures drawn before anybody sees them: a prize that comes late to its own feast is none.</summary>
    internal static void Prepare(Reward reward)
    {
        var ceremony = Binder.MenuContentResources.GetSharedResource<LootCeremony>();
        // The instance is shared, and preparing writes into m_prize. While the ceremony is on
        // screen that would overwrite the card the player is looking at.
        if (!ceremony.Object.ActiveInHierarchy) ceremony.PreparePictures(reward);
    }

    void PreparePictures(Reward reward)
    {
        // Without a chest around it, the reward needs pictures of its contents only.
        if (reward.IsWrappedInsideChest)
        {
            var look = ConfigUi.ChestTypeVisualConfigs[reward.Chest];
            foreach (var chest in (ReadOnlySpan<Sprite?>)[Sprites.Find(look.FloaterClosed), Sprites.Find(look.FloaterOpened), ChestIcons.FindWideOpen(reward.Chest)]) _ = chest?.Native;
        }
        foreach (var entry in reward.Contents)
        {
            // Filling the real card finds the same icon that will be shown later. Afterwards
            // m_prize still holds the last entry.
            Fill(m_prize, entry);
            _ = m_prize.Icon.Sprite?.Native;
        }
    }

    protected override void OnAwake()
    {
        m_steps = [m_chestStep, m_prizeStep, m_summaryStep, m_heroStep];
        // Steps and scripts are paired by position, so both lists must keep the same order. Zip
        // stops at the shorter one: a step without a script would get no animator, and the lookups
        // below would fail.
        foreach (var (step, script) in m_steps.Zip(["LootChest", "LootPrize", "LootSummary", "LootHero"])) step.Object.Add(new MenuAnimator { Script = script });
        m_hover = m_chest.Object.Add(new HoverTransformAnimation { Frequency = new(0, 2.6f), Amplitude = new(0, 14) });
        m_chestStep.Object.Get<MenuAnimator>()!.CodeHookA += SpringAjar;
        m_chestStep.Object.Get<MenuAnimator>()!.CodeHookB += BurstOpen;
        m_prizeStep.Object.Get<MenuAnimator>()!.CodeHookA += Burst;
        m_summaryStep.Object.Get<MenuAnimator>()!.CodeHookA += ShowPage;
        m_heroStep.Object.Get<MenuAnimator>()!.CodeHookA += LandLevel;
        // An empty level means that the hero shows a weapon; then the routine Cheer lets him
        // rejoice, and here he would do it a second time.
        m_heroStep.Object.Get<MenuAnimator>()!.CodeHookB += () => { if (m_level.Value != "") Hero?.Cheer(); };
    }

    protected override void OnPreShow(object? parameter)
    {
        m_inputParams = (InputParameters)parameter!;
        // The same instance serves one showing after another, so whatever the last one left behind
        // must go first.
        m_isClaimed = m_hasEnded = m_connectionChecked = false;
        m_newCards = null;
        PrepareDoubling();
        m_prizes.Clear();
        m_claimedItemInstances.Clear();
        m_convertedRewardEntries.Clear();
        // Without an override this walks through the dictionary that was just cleared, so the loop
        // has nothing to do.
        foreach (var (entry, item) in m_inputParams.OverrideClaimedItemInstances ?? m_claimedItemInstances) m_claimedItemInstances[entry] = item;
        foreach (var (entry, result) in m_inputParams.OverrideConvertedRewardEntries ?? m_convertedRewardEntries) m_convertedRewardEntries[entry] = result;
        // A new level goes first even when there is a chest; ShowLevel then passes on to the chest
        // or to the contents.
        if (m_inputParams.Level is { } level) ShowLevel(level);
        else if (Reward.IsWrappedInsideChest) ShowChest();
        else Open();
    }

    protected override IEnumerator OnShow(object? parameter)
    {
        // While the object was still inactive, Begin could choose the step but not play it.
        Play();
        yield break;
    }

    /// <summary>Whoever leaves before the end has it all the same.</summary>
    protected override IEnumerator OnHide()
    {
        // Does nothing if End was here before, since GiveAll runs once.
        GiveAll();
        yield break;
    }

    protected override void OnCleanup()
    {
        // Does nothing if the reward is claimed already.
        Claim();
        StopRoutine(m_rising);
        // Puts the scripts back to their start, for the next showing of this instance.
        foreach (var step in m_steps) step.Object.Get<MenuAnimator>()!.Rewind();
    }

    /// <summary>Gems that were bought to open the chest come before it.</summary>
    protected override void OnFrame()
    {
        // Keys are read here directly, so a press meant for a menu on top must not reach the
        // ceremony.
        if (MenuSystem.InTransition || MenuSystem.GetTopmostActiveMenu() != m_contentMenu) return;

        // In the summary Enter belongs to ContinueButton, which listens for it itself.
        if (Reward.IsLocked) AnnouncementSystem.IapPurchaseRewardsAnnouncement();
        else if (Input.WentDown(Keys.Enter) && !m_summaryStep.Object.ActiveSelf) OnTouched();
    }

    public override void Refresh()
    {
        if (Reward.IsLocked) ShowPrice();
    }

    /// <summary>Anywhere: brings what moves to its end, or goes on.</summary>
    public void OnPointerClick(PointerEvent pointer) => OnTouched();

    void OnTouched()
    {
        // The lock blocks touches in the chest step only, where the buttons decide what happens.
        if (MenuSystem.InTransition || m_hasEnded || m_chestStep.Object.ActiveSelf && Reward.IsLocked) return;

        // A silver chest needs a connection before any touch counts. The answer comes through the
        // callback, which on success sets the flag and repeats the touch; on failure nothing
        // moves, and the next touch asks again.
        if (Reward.Chest == ChestType.Silver && !m_connectionChecked)
        {
            App.Binder.AppContext.ValidateConnectionExitDungeon(hears =>
            {
                m_connectionChecked = hears;
                if (hears) OnTouched();
            });
        }
        else if (m_animator.IsPlaying) m_animator.Finish();
        else if (m_chestStep.Object.ActiveSelf) OpenChest();
        else if (m_prizeStep.Object.ActiveSelf && IsFirstWeapon(m_prizeItem)) ShowHeroWith(m_prizeItem!);
        else if (!m_summaryStep.Object.ActiveSelf) GoOn();
    }

    /// <summary>It gathers itself, bursts open, and then shows what is in it.</summary>
    void OpenChest()
    {
        StopRoutine(m_rising);
        m_hover.IsHovering = false;
        // The script is cut in two at the anchor Opening. Play runs up to it and waits there for
        // the player; this runs the rest and ends in Open.
        m_animator.Play(Open, m_animator.GetFirstAnchorCommandIndex("Opening"));
    }

    /// <summary>Shows what is in it; of a chest that stays locked, nothing.</summary>
    void Open()
    {
        // A reward that is still locked queues nothing, is not claimed and has no summary, so GoOn
        // leads it straight to End.
        if (!Reward.IsLocked && !m_inputParams.SkipHighlighting)
            foreach (var entry in Reward.Contents.Where(IsHighlighted)) m_prizes.Enqueue(entry);
        // Comes before GoOn, because what the command writes into the dictionaries, and the
        // experience it adds, is needed by the steps that follow.
        Claim();
        GoOn();
    }

    void GoOn()
    {
        // An item with coins: first the item as a prize, then the summary with both. The item
        // alone: the prize, then End.
        if (m_prizes.TryDequeue(out var prize)) ShowPrize(prize);
        else if (HasSummary || m_inputParams.SkipHighlighting && !Reward.IsLocked) ShowSummary();
        else End();
    }

    void End()
    {
        // A touch and the routine Cheer can both arrive here; the second must not close again.
        if (m_hasEnded) return;

        // Before closing, so that OnHide finds everything given.
        GiveAll();
        if (m_inputParams.CloseCallback is { } close) close();
        else Close();
    }

    void GiveAll()
    {
        if (m_hasEnded) return;

        // Set first, so that a call that comes back here during the steps below returns at once.
        m_hasEnded = true;
        // Needed for those who leave before Open, for example with the chest still closed.
        Claim();
        DeclineDoubling();
        if (!Reward.IsLocked && !m_inputParams.SkipRewardVisualizationAtEnd) LetFly();
    }

    /// <summary>What he got flies to where it is kept; for cards that he had in full, what they became.</summary>
    void LetFly()
    {
        // A converted entry is left out below and its resources take its place. A card that became
        // 50 coins beside an item flies as the item and 50 coins.
        var became = m_convertedRewardEntries.Values.SelectMany(static result => result.Resources).ToList();
        MenuHelpers.VisualizeRewardCollection(
            new()
            {
                Source = Reward.Source,
                Contents = [.. Reward.Contents.Where(entry => !m_convertedRewardEntries.ContainsKey(entry)), .. became.Select(static gain => new RewardEntry { Category = RewardCategory.Resource, Id = $"{gain.Key}", Amount = gain.Value })],
            },
            ignoreChestType: false, m_all.Transform.Position, fromMenu: true);
    }

    void Claim()
    {
        if (m_isClaimed || m_inputParams.SkipRewardClaiming || Reward.IsLocked) return;

        m_isClaimed = true;
        // Must be asked before the command runs, for afterwards the cards would be unlocked. An
        // entry for which FindCard has no card counts as new too.
        m_newCards = [.. Reward.Contents.Where(static entry => FindCard(entry)?.Card.IsUnlocked() != true)];
        // The reward may lie in either list; the index for the other one is -1. If it is in
        // neither, no command is sent.
        var stashed = Player.Rewards.StashedRewards.IndexOf(Reward);
        if (Place >= 0 || stashed >= 0)
            Execute(new CmdConsumeReward
            {
                IdxUnclaimedRewards = Place, IdxStashedRewards = stashed, OutClaimedItemInstances = m_claimedItemInstances, OutConvertedRewardEntries = m_convertedRewardEntries,
            });
    }

    static bool IsCard(RewardEntry entry) => entry.Category is RewardCategory.Skill or RewardCategory.Talent or RewardCategory.Pet;

    /// <summary>
    /// Whatever is not a resource is highlighted. The id is read as a resource type only once the
    /// category is known to be one.
    /// </summary>
    bool IsHighlighted(RewardEntry entry) =>
        m_inputParams.ForceHighlightAllRewardEntries || entry.Category != RewardCategory.Resource || !s_everyday.Contains(entry.GetIdAsResourceType());

    void Begin(CanvasGroup step)
    {
        // Glitter, Rise or Cheer of the step before must not run on into this one.
        StopRoutine(m_rising);
        foreach (var one in m_steps) one.Object.ActiveSelf = one == step;
        m_animator = step.Object.Get<MenuAnimator>()!;
        // Plays at once when visible, so callers have to set texts and m_rise before they call
        // Begin. In OnPreShow the object may still be inactive, and OnShow plays instead.
        if (Object.ActiveInHierarchy) Play();
    }

    /// <summary>
    /// m_rise is read when the opening ends, not when it starts. A step that wants nothing there
    /// must set it to null, or the callback of the step before would run.
    /// </summary>
    void Play() => m_animator.Play(() => m_rise?.Invoke(), toIdx: m_animator.GetFirstAnchorCommandIndex("Opening"));

    void ShowChest()
    {
        PreparePictures(Reward);
        var look = ConfigUi.ChestTypeVisualConfigs[Reward.Chest];
        m_chestName.Value = m_inputParams.OverrideBanderollText ?? look.NameLoca.ToUpperLoca();
        m_hover.IsHovering = false;
        m_chest.Sprite = Sprites.Find(look.FloaterClosed);
        m_chest.Transform.LocalScale = new(look.Scale);
        m_prompt.Value = Reward.IsLocked ? Loca.ResourceOutOfKeys.ToUpperLoca() : m_inputParams.OverridePromptText ?? Loca.UiPromptTapToOpen.ToUpperLoca();
        m_locked.Object.ActiveSelf = Reward.IsLocked;
        // A locked chest does not glitter; null also clears what an earlier step left.
        m_rise = Reward.IsLocked ? null : () => m_rising = StartRoutine(Glitter());
        StashButton.Object.ActiveSelf = Dc.KillSwitches.StashedChestsEnabled;
        if (Reward.IsLocked) ShowPrice();
        Binder.AudioSystem?.PlayCeremony();
        Begin(m_chestStep);
    }

    /// <summary>The blow with which it lands loosens the lid: gold shines through the gap.</summary>
    void SpringAjar()
    {
        // A locked chest keeps its lid shut, though the script calls this hook for it as well.
        if (Reward.IsLocked) return;

        m_chest.Sprite = Sprites.Find(ConfigUi.ChestTypeVisualConfigs[Reward.Chest].FloaterOpened);
        m_hover.IsHovering = true;
    }

    /// <summary>The best piece in it says how much light comes out.</summary>
    void BurstOpen()
    {
        m_chest.Sprite = ChestIcons.FindWideOpen(Reward.Chest);
        // Max throws on an empty sequence, so a chest without anything highlighted counts as
        // Common.
        var best = Reward.Contents.Where(IsHighlighted).Select(SplendourOf).DefaultIfEmpty(ItemRarity.Common).Max();
        m_chest.Sparkle(EffectType.UI_StarBurst, size: 2).Sparkle(BurstOf(best), size: 1.5f);
        Binder.AudioSystem?.PlaySfx(best >= ItemRarity.Legendary ? AudioSourceType.SfxUi_RewardMagic : AudioSourceType.SfxUi_RewardSlamBig);
    }

    /// <summary>It draws the eye until somebody looks into it.</summary>
    IEnumerator Glitter()
    {
        // Has no end of its own; StopRoutine on m_rising ends it.
        for (; ; )
        {
            m_chest.Shine();
            yield return Wait.RealSeconds(1.6f);
        }
    }

    void ShowPrice() => OpenButton.ShowPrice(Dc.Chests.LockedChestOpenPrice.Key, Dc.Chests.LockedChestOpenPrice.Value);

    /// <summary>
    /// If the price cannot be paid, the offer gets this method as its callback, so that the
    /// purchase can lead back to a new attempt.
    /// </summary>
    void OnOpenButtonClicked()
    {
        var (type, price) = Dc.Chests.LockedChestOpenPrice;
        if (Player.Resources.HasEnoughResources(type, price))
        {
            // The chest opens only when the command succeeded. Unlocking must come first, as Open
            // shows nothing of a locked reward.
            if (Execute(new CmdUnlockReward { IdxUnclaimedRewards = Place })) OpenChest();
        }
        else MenuHelpers.OfferWhatIsMissing(OutOfResourcesContext.UnlockChest, OnOpenButtonClicked, type, price);
    }

    void OnDiscardButtonClicked()
    {
        // Open asks for the lock again, so the state after the command decides whether contents
        // are shown or the ceremony just ends.
        if (Execute(new CmdConvertLockedReward { IdxUnclaimedRewards = Place })) Open();
    }

    void OnStashButtonClicked()
    {
        // Goes to End without showing the contents. As long as the reward is locked, nothing is
        // claimed and nothing flies.
        if (Execute(new CmdStashChestReward { IdxUnclaimedRewards = Place })) End();
    }

    void ShowSummary()
    {
        m_summaryTitle.Value = m_inputParams.OverrideSummaryBanderollText ?? Loca.CeremonyLootSummaryBanderollGeneric.ToUpperLoca();
        m_summaryStory.Value = m_inputParams.OverrideSummaryDescriptionText ?? "";
        m_summaryStory.Object.ActiveSelf = m_summaryStory.Value != "";
        m_rest.Clear();
        m_doubleButton.Object.ActiveSelf = OffersDouble;
        // Experience is left out because the bar shows it. The sort is stable, so entries of one
        // category keep their order. TakePartialReward hands out its entries once and forgets
        // them.
        foreach (var entry in Reward.Contents.Concat(TakePartialReward()).Where(entry => !entry.IsResourceCategoryOfType(ResourceType.Xp)).OrderBy(entry => Array.IndexOf(s_order, entry.Category)))
            m_rest.Enqueue(entry);
        // Hidden unless the source is a boss; then Prepare decides, depending on whether there is
        // a challenge.
        m_challenge.Object.ActiveSelf = false;
        if (s_bosses.Contains(Reward.Source)) BossChallengeProgress.Prepare(m_challenge);
        ShowExperience(Reward.GetTotalContentsAmount(RewardCategory.Resource, $"{ResourceType.Xp}"));
        // Clears the grid of the last showing. The script's hook calls ShowPage, which fills it.
        m_all.Show<RewardEntry>([], Fill);
        Binder.AudioSystem?.PlaySfx(AudioSourceType.SfxUi_RewardSummary);
        Begin(m_summaryStep);
    }

    /// <summary>Cards begin no second row, but a page of their own.</summary>
    void ShowPage()
    {
        // A page ends at ten entries, or at five if a card would come next. Five items and three
        // skills make two pages, 5 and 3; after seven items a skill still joins the second row.
        var page = new List<RewardEntry>();
        while (page.Count < MostOnPage && m_rest.TryPeek(out var entry) && !(page.Count == Columns && IsCard(entry))) page.Add(m_rest.Dequeue());
        Arrange(page.Count);
        m_all.Show(page, Fill);
        var delay = 0f;
        foreach (var cell in m_all.Cells)
        {
            // Each cell starts 0.08 seconds after the one before it, the tenth after 0.72.
            cell.Pop(delay, from: 2);
            delay += SecondsBetweenThrows;
        }
        ContinueButton.Word = m_rest.Count > 0 ? Loca.UiStatusNext : Loca.UiPromptContinue;
    }

    /// <summary>Few are larger, in two rows.</summary>
    void Arrange(int count)
    {
        // Up to 3 entries stand in one row of three, 4 in rows of two, 5 and 6 in rows of three,
        // all at 1.4. For 7 and 8 the rows have four and the size is 1.28; from 9 on they have
        // five at size 1.
        var (grid, size) = (m_all.Object.Get<GridLayout>()!, count <= Few ? SizeOfFew : 1);
        grid.LineLength = count > Few ? Columns : count <= 3 ? 3 : (count + 1) / 2;
        if (grid.LineLength == 4) size = SizeOfMany;
        // Rounds up: 7 in rows of four make (7 + 3) / 4 = 2. Scaling does not change the space
        // that the layout reserves, so the padding adds half the growth on each side: 2 rows of
        // 200 at 1.4 need 80 above and 80 below.
        var rows = (count + grid.LineLength - 1) / grid.LineLength;
        // What grows keeps its distance from the words above and below.
        grid.Padding(0, rows * grid.CellSize.Y * (size - 1) / 2);
        m_all.Transform.LocalScale = new(size);
    }

    void OnContinueButtonClicked()
    {
        // The first click only brings the animation to its end, so that no page is skipped unseen.
        if (m_animator.IsPlaying) m_animator.Finish();
        else if (m_rest.Count > 0)
        {
            // Nobody has won the same experience twice.
            m_experienceBar.Label.Value = "";
            ShowPage();
        }
        else End();
    }

    void ShowExperience(long gain)
    {
        // No gain alone does not show the notice: the fight must be of the kind without a chest,
        // and the day's sum above the limit.
        var isNothingLeftToday = gain == 0 && Reward.Source == RewardSourceType.BossEncounter_NoChest
            && Player.Rewards.BossEncounterNoChestRewardAccumulation.Value > Dc.Loot.BossEncounterDailyNoChestRewardLimit;
        m_experience.Object.ActiveSelf = gain > 0 || isNothingLeftToday;

        // The gain is already in this amount, while the rank is not yet raised. With 100 needed,
        // 80 before and 50 gained, left is 130: the bar starts at (130 - 50) / 100, fills up, and
        // goes on with 30 at the next rank.
        var (left, rank) = (Player.Resources.GetResourceAmount(ResourceType.Xp), Player.Rank);
        m_rank.Value = $"{rank}";
        m_experienceBar.Label.Value = isNothingLeftToday ? Loca.UiStatusDailyCapReached : $"+{ResourceBlock.Write(gain)} {Loca.ResourceTypeXpNamePlural}";
        m_experienceBar.Value = Share(left - gain);
        m_rise = () => m_rising = StartRoutine(Rise());

        // Uses the rank as Rise has raised it so far, so after a rank-up the share is measured
        // against the new requirement. Clamped, as the amount can lie outside the rank's range.
        float Share(long xp) => Math.Clamp((float)xp / Dc.Balance.XpRequiredForPlayerRankUp(rank), 0, 1);

        IEnumerator Rise()
        {
            // One pass for each rank gained, so a large gain fills the bar several times. Both
            // variables belong to this view; the player's own rank is not changed here.
            for (; rank < Dc.Balance.XpRankCap && left >= Dc.Balance.XpRequiredForPlayerRankUp(rank); rank++)
            {
                m_experienceBar.AnimateTo(1, 0.6f, easing: Easing.Function.IN_EXPO);
                // As long as the animation above, so the bar is full before it shines.
                yield return Wait.RealSeconds(0.6f);
                m_experienceBar.Fill.Shine(0.4f);
                yield return Wait.RealSeconds(0.3f);
                left -= Dc.Balance.XpRequiredForPlayerRankUp(rank);
                m_rank.Value = $"{rank + 1}";
                m_rankBadge.Pulse(1.5f).Sparkle(EffectType.UI_StarBurst);
                m_experienceBar.Value = 0;
            }
            m_experienceBar.AnimateTo(Share(left), 0.9f, easing: Easing.Function.IN_OUT_EXPO);
            while (m_experienceBar.IsAnimating) yield return null;
            // Comes after the experience, so that the bars move one after the other. It is reached
            // even when the experience row is hidden.
            if (m_challenge.Object.ActiveSelf) BossChallengeProgress.Advance(m_challenge);
        }
    }
}
