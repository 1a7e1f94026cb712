namespace View;

/// <summary>The milestones of an event, for whoever opens it to fill. It claims nothing itself.</summary>
public sealed class MilestoneRewardPopupContent : MenuContent
{
    InputParameters m_inputParams;
    Text m_title, m_progress, m_timer;
    MilestoneLadder m_ladder;

    /// <param name="Progress">How far the player is, in words.</param>
    /// <param name="TimerEndTimestamp">When all begins anew; null tells nothing of it.</param>
    public sealed record InputParameters(string Header, MilestoneTrack Track, Func<int, string> Progress, long? TimerEndTimestamp = null);

    public static void Open(InputParameters milestones, MenuType? menu = null) => OpenPopup<MilestoneRewardPopupContent>(milestones, menu);

    protected override void OnPreShow(object? parameter)
    {
        m_inputParams = (InputParameters)parameter!;
        m_title.Value = m_inputParams.Header.ToUpperLoca();
        m_title.Sized(56, width: 760);
        m_ladder.Show(m_inputParams.Track);
        ShowProgress();
    }

    public override void Refresh()
    {
        m_ladder.Refresh();
        ShowProgress();
    }

    void ShowProgress()
    {
        m_progress.Value = m_inputParams.Progress(m_inputParams.Track.Value());
        m_timer.Object.ActiveSelf = m_inputParams.TimerEndTimestamp != null;
        if (m_inputParams.TimerEndTimestamp is { } end) m_timer.Value = MenuHelpers.TimeLeft(end - App.Binder.Time.ServerSynchronizedTime);
    }

    [Template("Assets/Menu/MilestoneRewardPopupContent")]
    static SceneObject Layout() => Ui.Screen<MilestoneRewardPopupContent>(screen =>
    [
        Ui.Popup(screen.m_title = Ui.Heading(), screen.Close,
            Ui.Row(40, screen.m_progress = Ui.Label().Golden(), screen.m_timer = Ui.Caption()).Gather(Align.Center),
            screen.m_ladder = Ui.Milestones(1400)),
    ]);
}
