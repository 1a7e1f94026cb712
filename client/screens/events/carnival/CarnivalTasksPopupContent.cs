/*
 * The main screen of the carnival, with its host, the pass and the list of tasks. OnPreShow
 * remembers the carnival, counts the visit, marks the tasks as inspected, shows the host and
 * builds the content. After that, events queue either a full Reconstruct or a lighter Refresh, and
 * OnFrame refreshes once a second. The screen belongs to the carnival it was opened with and
 * closes when that is no longer the current one.
 */
namespace View;

/// <summary>The carnival is in town: its host, what there is to do for him, and what he sells.</summary>
public sealed partial class CarnivalTasksPopupContent : MenuContent
{
    const float RefreshSeconds = 1;

    /// <summary>
    /// The carnival at the time of opening. OnFrame and Reconstruct compare the current one with
    /// it.
    /// </summary>
    CarnivalInstance? m_visited;
    CharacterInstance? m_host;
    float m_refreshAt;

    static CarnivalInstance? Carnival => Player.Carnivals.CurrentCarnival;
    static long Now => App.Binder.Time.ServerSynchronizedTime;

    public static void Open() => OpenScreen<CarnivalTasksPopupContent>();

    protected override void OnPreShow(object? parameter)
    {
        m_visited = Carnival;
        if (Carnival is not { } carnival) return;

        CountVisit(carnival);
        InspectAll(carnival);
        MenuSystem.ResetAndShowMenuHero(m_host = FindHost(carnival, m_host));
        Reconstruct();
    }

    /// <summary>One a day.</summary>
    internal static void CountVisit(CarnivalInstance carnival)
    {
        // A visit counts if there is none yet, if the last was before this carnival began, or if
        // it fell on another UTC day. After a visit at 23:50 UTC, one at 00:10 counts again, while
        // 08:00 and 20:00 on one day make a single visit.
        if (Player.Carnivals.VisitTimestamps is not [.., var last] || last < carnival.StartTimeEpoch
            || TimeUtil.FromEpochToUtcDateTime(last).Date != TimeUtil.FromEpochToUtcDateTime(Now).Date)
            Execute(new CmdVisitCarnival());
    }

    /// <summary>Whoever has had them before his eyes has seen what is new.</summary>
    internal static void InspectAll(CarnivalInstance carnival)
    {
        // Runs over the whole list by index, since the command needs the place there and not the
        // task itself.
        for (var i = 0; i < carnival.Tasks.Count; i++)
            if (!carnival.Tasks[i].Inspected) Execute(new CmdInspectCarnivalTask { InstanceIdx = i });
    }

    /// <param name="known">Stays as long as he is the host.</param>
    internal static CharacterInstance FindHost(CarnivalInstance carnival, CharacterInstance? known)
    {
        // With null for the known host the comparison fails, and a new one is made. He gets his
        // configurations injected before anyone receives him.
        if (known?.CharacterId == carnival.HostTemplate.CharacterId) return known;

        var host = new CharacterInstance { CharacterId = carnival.HostTemplate.CharacterId };
        host.Inject(App.Binder.StaticConfig, App.Binder.DynamicConfig);
        return host;
    }

    protected override void OnEnable()
    {
        Hear(QueueReconstruct, On.CarnivalRefreshed, On.CarnivalRewardPassRefreshed, On.RewardConsumed);
        Hear(QueueRefresh, On.CarnivalTaskCompleted, On.CarnivalTaskCompletionCostPaid, On.CarnivalTaskBonusRewardClaimed);
    }

    /// <summary>When the carnival has left, its farewell is heard first.</summary>
    protected override void OnFrame()
    {
        // Tried each frame until it can be done. During a transition, or with another menu on top,
        // the screen waits.
        if (Carnival != m_visited && !MenuSystem.InTransition && MenuSystem.GetTopmostActiveMenuContentType() == ContentType) Close();
        if (Time.RealNow >= m_refreshAt) Refresh();
    }

    public override void Reconstruct()
    {
        // A carnival that follows the visited one is not built into this screen, which is about to
        // close.
        if (Carnival is not { } carnival || carnival != m_visited) return;

        // A title sent with the invitation goes before the carnival's own, unless it is empty.
        m_title.Value = (CarnivalPass.Invitation?.LocalizedFrontTitle is { Length: > 0 } invitation ? invitation : carnival.GetTitleLoca()).ToUpperLoca();
        m_subtitle.Value = carnival.GetSubtitleLoca();
        m_subtitle.Object.ActiveSelf = m_subtitle.Value != "";
        m_greeting.Value = ConfigLoca.Lookup(carnival.HostTemplate.Greetings);
        ShopButton.Object.ActiveSelf = carnival.HasShop;
        m_pass.Attach(CarnivalPass.Offer);
        // The headings tell the free reward from that of the pass, so they go when the cells hide
        // their bonus column.
        m_columns.Object.ActiveSelf = CarnivalPass.Offer != null;
        m_tasks.Show(carnival.Tasks.Where(static task => task.Template is not UnknownTask), static (cell, task) => cell.Attach(task));
        Refresh();
    }

    public override void Refresh()
    {
        // Set before the check, so that without a carnival OnFrame still comes here only once a
        // second.
        m_refreshAt = Time.RealNow + RefreshSeconds;
        if (Carnival is not { } carnival) return;

        m_timeLeft.Value = MenuHelpers.TimeLeft(carnival.GetSecondsRemaining(Now));
        foreach (var cell in m_tasks.Cells) cell.Refresh();
    }
}
