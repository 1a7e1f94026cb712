namespace View;

/// <summary>The milestones of an event, for whoever opens it to fill. It claims nothing itself.</summary>
public sealed class MilestoneRewardPopupContent : MenuContent
{
    InputParameters m_inputParams;
    Text m_title, m_progress, m_timer;
    MilestoneLadder m_ladder;
    TabBar m_tabs, m_weeks;
    LinearLayout m_rewardsTab, m_membersTab;
    LeaderboardList m_members;

    /// <param name="Progress">How far the player is, in words.</param>
    /// <param name="TimerEndTimestamp">When all begins anew; null tells nothing of it.</param>
    public sealed record InputParameters(string Header, MilestoneTrack Track, Func<int, string> Progress, long? TimerEndTimestamp = null)
    {
        /// <summary>What each member of the guild has done for it, this week or, when it is true, the week before. Null where the player is alone.</summary>
        public Func<bool, List<LeaderboardEntry>>? Members { get; init; }
    }

    public static void Open(InputParameters milestones, MenuType? menu = null) => OpenPopup<MilestoneRewardPopupContent>(milestones, menu);

    protected override void OnPreShow(object? parameter)
    {
        m_inputParams = (InputParameters)parameter!;
        m_title.Value = m_inputParams.Header.ToUpperLoca();
        m_title.Sized(56, width: 760);
        m_ladder.Show(m_inputParams.Track);
        m_tabs.Selected = m_weeks.Selected = 0;
        m_tabs.Object.ActiveSelf = m_inputParams.Members != null;
        ShowProgress();
        Reconstruct();
    }

    /// <summary>What a guild wins together grows while one looks at it.</summary>
    protected override void OnEnable() => Hear(QueueRefresh, On.StrongholdStateSynced);

    public override void Reconstruct()
    {
        m_rewardsTab.Object.ActiveSelf = m_tabs.Selected == 0;
        m_membersTab.Object.ActiveSelf = m_tabs.Selected == 1;
        if (m_tabs.Selected == 1) m_members.Show(LeaderboardType.Stronghold, Loca.LeaderboardColumnTotalTitle, m_inputParams.Members!(m_weeks.Selected == 1));
    }

    public override void Refresh()
    {
        m_ladder.Refresh();
        ShowProgress();
    }

    void ShowProgress()
    {
        var value = m_inputParams.Track.Value();
        m_progress.Value = value < 1 ? m_inputParams.Progress(0).Replace("0", "–") : m_inputParams.Progress(value);
        m_timer.Object.ActiveSelf = m_inputParams.TimerEndTimestamp != null;
        if (m_inputParams.TimerEndTimestamp is { } end) m_timer.Value = MenuHelpers.TimeLeft(end - App.Binder.Time.ServerSynchronizedTime);
    }

    [Template("Assets/Menu/MilestoneRewardPopupContent")]
    static SceneObject Layout() => Ui.Screen<MilestoneRewardPopupContent>(screen =>
    [
        Ui.Popup(screen.m_title = Ui.Heading(), screen.Close,
            (screen.m_tabs = Ui.Tabs(96, ("", Loca.UiRewards), ("", Loca.GuildMembers))).With(tabs => tabs.Changed += _ => screen.Reconstruct()),
            screen.m_rewardsTab = Ui.Column(24,
                Ui.Row(40, screen.m_progress = Ui.Label().Golden(), screen.m_timer = Ui.Caption()).Gather(Align.Center),
                screen.m_ladder = Ui.Milestones(1300)).Wide(),
            screen.m_membersTab = Ui.Column(16,
                (screen.m_weeks = Ui.Tabs(76, ("", Loca.TimeThisWeek), ("", Loca.TimeLastWeek))).With(weeks => weeks.Changed += _ => screen.Reconstruct()),
                screen.m_members = Ui.Leaderboard(1200)).Wide()),
    ]);
}
