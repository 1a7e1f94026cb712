/*
 * Runs a popup with three tabs, for bounties, titles and carnival tasks, with one list active at a
 * time. Showing it settles the tab and calls Reconstruct, which fills that tab's grid and ends in
 * Refresh. Game events queue further reconstructs, while OnFrame calls Refresh every second and
 * presents uninspected bounties one by one. The tab bar, lists and grids come from Layout and must
 * exist before this starts. Scroll positions are stored in m_places on hiding and put back on the
 * next show.
 */
using System.Collections;

namespace View;

/// <summary>What the player is paid for today, and the titles for which he works all his life.</summary>
public sealed partial class BountyPopupContent : MenuContent
{
    /// <summary>
    /// These numbers index the tabs, m_lists and m_places alike, so they must match the order in
    /// which Layout makes the tabs.
    /// </summary>
    public const int TAB_BOUNTIES = 0, TAB_TITLES = 1, TAB_CARNIVAL_TASKS = 2;
    const float RefreshSeconds = 1, SecondsBetweenNewOnes = 0.3f;

    float m_refreshAt, m_nextNewOneAt;

    /// <summary>Where he left each list.</summary>
    readonly float[] m_places = [1, 1, 1];

    /// <summary>All that is on the board pays in shards.</summary>
    public override bool WantsShards => m_tabs.Selected == TAB_BOUNTIES;

    static DynamicConfiguration Dc => App.Binder.DynamicConfig;
    static CarnivalInstance? Carnival => Player.Carnivals.CurrentCarnival;
    static long Now => App.Binder.Time.ServerSynchronizedTime;

    static bool HasBountyNews => Player.Bounties.HasNotifiers(Player, HeroStatsCacheUtils.CachedHeroStats);
    static bool HasTitleNews => Player.Titles.HasNotifiers(GameLogic.Binder.GameState.PlayerState, Dc, App.Binder.StaticConfig, Now);

    /// <summary>The tab on which something waits for the player; null when nothing does.</summary>
    internal static int? TabWithNews => HasBountyNews ? TAB_BOUNTIES : HasTitleNews ? TAB_TITLES : null;

    /// <param name="parameter">The number of a tab; without one it is the last.</param>
    public static void Open(int tab) => OpenPopup<BountyPopupContent>(tab);

    protected override void OnPreShow(object? parameter)
    {
        m_tabs.SetShown(TAB_CARNIVAL_TASKS, Carnival != null);
        Ui.Grey(Dc.KillSwitches.TitlesDisabled, m_tabs.Buttons[TAB_TITLES].Bg!);
        if (parameter is int tab) m_tabs.Selected = tab;
        // The carnival tab may be asked for, or still be selected from last time, when no carnival
        // runs. Its tab is hidden then, so the bounties are shown instead.
        if (m_tabs.Selected == TAB_CARNIVAL_TASKS && Carnival == null) m_tabs.Selected = TAB_BOUNTIES;
        Reconstruct();
        // Comes after Reconstruct because it walks the title cells, which are filled there when
        // the titles tab is selected.
        OpenClaimableTitles();
    }

    protected override IEnumerator OnShow(object? parameter)
    {
        // The layout is brought up to date first, so that the stored positions are applied to
        // lists that have their new height.
        Canvas.ForceUpdate();
        for (var i = 0; i < m_places.Length; i++) m_lists[i].VerticalPosition = m_places[i];
        yield break;
    }

    protected override IEnumerator OnHide()
    {
        for (var i = 0; i < m_places.Length; i++) m_places[i] = m_lists[i].VerticalPosition;
        yield break;
    }

    protected override void OnEnable()
    {
        Hear(QueueReconstruct, On.BountiesRefreshed, On.AchievementCompleted, On.TitleTierUnlocked, On.TitleEquipped);
        Hear(QueueReconstruct, On.CarnivalTaskCompleted, On.CarnivalTaskCompletionCostPaid, On.CarnivalTaskBonusRewardClaimed, On.CarnivalRefreshed);
    }

    void OpenClaimableTitles()
    {
        foreach (var title in m_titles.Cells) title.OpenIfClaimable();
    }

    protected override void OnFrame()
    {
        if (Time.RealNow >= m_refreshAt) Refresh();
        // Waits for the bounties tab and for the end of menu transitions, so that the cell is in
        // view when it pops.
        if (Time.RealNow >= m_nextNewOneAt && m_tabs.Selected == TAB_BOUNTIES && !MenuSystem.InTransition && Player.Bounties.GetFirstUninspectedInstance() is { } bounty) Welcome(bounty);
    }

    /// <summary>New ones are seen one after another, also those that come while one looks.</summary>
    void Welcome(BountyInstance bounty)
    {
        // Set before the command runs, so a command that fails is tried again after 0.3 seconds
        // and not in the next frame.
        m_nextNewOneAt = Time.RealNow + SecondsBetweenNewOnes;
        if (Execute(new CmdInspectBounty { InstanceIdx = Player.Bounties.GetIndexForInstance(bounty) }) && FindCell(bounty) is { } cell) cell.Pop();
    }

    public override void Reconstruct()
    {
        // OnTabChanged relies on this: which list is active tells which tab was last built.
        for (var i = 0; i < m_lists.Length; i++) m_lists[i].Object.ActiveSelf = m_tabs.Selected == i;
        // Just the selected grid is filled; the other two keep the cells they had. Among the
        // titles, a legacy one is listed only if its highest tier is unlocked.
        if (m_tabs.Selected == TAB_BOUNTIES) m_bounties.Show(GetSlots(), static (cell, slot) => cell.Initialize(slot.Bounty, slot.Category));
        else if (m_tabs.Selected == TAB_CARNIVAL_TASKS) m_carnivalTasks.Show(Carnival?.Tasks ?? [], static (cell, task) => cell.Attach(task));
        else m_titles.Show(ConfigTitles.ActiveTitles.Select(Player.Titles.GetInstance).OfType<TitleInstance>().Where(static title => !title.Template.IsLegacy || title.IsMaxTierUnlocked()), static (cell, title) => cell.Initialize(title));
        Refresh();
    }

    public override void Refresh()
    {
        // Every refresh, also one that ends a Reconstruct, puts the next one a full second away.
        m_refreshAt = Time.RealNow + RefreshSeconds;
        foreach (var cell in m_bounties.Cells) cell.Refresh();
        if (m_tabs.Selected == TAB_CARNIVAL_TASKS)
            foreach (var cell in m_carnivalTasks.Cells) cell.Refresh();
        // The open tab carries no mark, since its news is already in view.
        m_tabs.Notify(TAB_BOUNTIES, m_tabs.Selected != TAB_BOUNTIES && HasBountyNews ? "!" : null);
        m_tabs.Notify(TAB_TITLES, m_tabs.Selected != TAB_TITLES && HasTitleNews ? "!" : null);
    }

    /// <summary>First the boss's challenge, then what there is to do, then what will come.</summary>
    static IEnumerable<(BountyInstance? Bounty, BountyCategory Category)> GetSlots()
    {
        var board = Player.Bounties;
        // Yielded even when there is no such bounty; the cell then shows the challenge's timer.
        yield return (board.GetFirstInstance(BountyCategory.BossChallenge), BountyCategory.BossChallenge);
        foreach (var bounty in board.Instances)
            if (bounty.Template.Category != BountyCategory.BossChallenge) yield return (bounty, bounty.Template.Category);
        // A category gets a waiting slot while its timer runs, whether or not it also has a bounty
        // above. One bounty and 600 seconds left give two rows: the bounty, then the timer.
        foreach (var category in Dc.Bounties.ActiveBountyCategories)
            if (category != BountyCategory.BossChallenge && board.GetSlotRefreshSecondsRemaining(category, Now) > 0) yield return (null, category);
    }

    BountyCell? FindCell(BountyInstance bounty) => m_bounties.Cells.FirstOrDefault(cell => cell.BountyInstance == bounty);

    void OnTabChanged(int tab)
    {
        if (tab == TAB_TITLES && Dc.KillSwitches.TitlesDisabled)
        {
            // Reconstruct has not run for the new tab, so the list still active is the one the
            // player came from. Coming from the bounties, the first list is active and index 0 is
            // selected again.
            m_tabs.Selected = Array.FindIndex(m_lists, static list => list.Object.ActiveSelf);
            InfoTooltip.Open((RectTransform)m_tabs.Buttons[TAB_TITLES].Transform, Loca.TitlesTitle, Loca.KillswitchFeatureTemporarilyDisabled);
            return;
        }
        Reconstruct();
        // Needs the cells that Reconstruct has just filled. Later reconstructs don't do this, so a
        // title that the player folds is not forced open by them.
        if (tab == TAB_TITLES) OpenClaimableTitles();
    }
}
