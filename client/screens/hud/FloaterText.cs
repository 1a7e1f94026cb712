using System.Collections;

namespace View;

/// <summary>Large letters over the fight: praise for many kills at once, and what changes a duel.</summary>
public sealed class FloaterText : Component
{
    const float ENTRY_DURATION = 0.2f, STAY_DURATION_MAX = 2.5f, EXIT_DURATION = 0.2f;
    const int LeastKills = 3, MostPraised = 10;

    CanvasGroup m_group;
    Text m_praise, m_description;
    Routine? m_routine;
    int m_visibleKillCount;

    public bool IsVisible => m_routine is { IsRunning: true };

    internal static FloaterText Make()
    {
        var floater = new FloaterText { m_praise = Ui.Title().Golden().Sized(130), m_description = Ui.Label().Sized(46) };
        var place = Ui.Column(0, floater.m_praise, floater.m_description);
        floater.m_group = place.Object.Add<CanvasGroup>();
        (floater.m_group.Alpha, floater.m_group.BlocksPointer) = (0, false);
        return place.Object.Add(floater);
    }

    /// <summary>Fewer kills never take the place of more.</summary>
    public void ShowOrRefreshMultikill(int killCount)
    {
        if (killCount < LeastKills || killCount < m_visibleKillCount) return;

        m_visibleKillCount = killCount;
        Show(ConfigLoca.Lookup($"AnnouncementMultikill{Math.Min(killCount, MostPraised)}"), Loca.AnnouncementMultikillDescription(killCount));
    }

    public void ShowOvertimeText() => Show(Loca.RumbleOvertime, "");

    void Show(string praise, string description)
    {
        (m_praise.Value, m_description.Value) = (praise, description);
        Binder.AudioSystem?.PlaySfxIfNotAlreadyPlaying(AudioSourceType.SfxUi_NotificationGreat);
        StopRoutine(m_routine);
        m_routine = StartRoutine(Run());
    }

    public void Hide()
    {
        StopRoutine(m_routine);
        (m_routine, m_group.Alpha, m_visibleKillCount) = (null, 0, 0);
    }

    protected override void OnDisable() => Hide();

    IEnumerator Run()
    {
        m_group.Alpha = 1;
        yield return Motions.Run(ENTRY_DURATION, share => Transform.LocalScale = new(share), Easing.Function.OUT_BACK);
        yield return Wait.Seconds(STAY_DURATION_MAX);
        // Whoever comes now may take its place.
        m_visibleKillCount = 0;
        yield return Motions.Run(EXIT_DURATION, share => m_group.Alpha = 1 - share);
    }
}
