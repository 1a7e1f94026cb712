using System.Collections;

namespace View;

/// <summary>
/// Closes a won run on the way of a season. After a moment the next place follows by itself, unless the player stops, looks at the
/// figures of his run, or has a chest to fetch.
/// </summary>
public abstract partial class SeasonEndCeremony : CeremonyContent
{
    Routine? m_countdown;
    DungeonNode? m_next;

    protected override string Script => nameof(SeasonEndCeremony);
    protected static DynamicConfiguration Dc => App.Binder.DynamicConfig;
    protected ActiveDungeon Run { get; private set; }

    /// <summary>Whether the next place may follow by itself.</summary>
    protected abstract bool IsContinuous { get; }

    /// <summary>Where the way leads from there; null at its end.</summary>
    protected abstract DungeonNode? FindNext(int wonNode);

    /// <summary>All milestones of the season, and how far the player is.</summary>
    protected abstract (IReadOnlyList<MilestoneReward> All, int Value) Milestones { get; }

    protected override void OnPreShow(object? parameter)
    {
        Run = (ActiveDungeon)parameter!;
        m_next = !Run.Node.IsEventOver(Player, App.Binder.Time.ServerSynchronizedTime) && FindNext(Run.Node.NodeNumber) is { } next && next.GetEntranceRefusal(Player, Dc) == null ? next : null;
        m_number.Value = SmallNumbers.Write(Run.Node.NodeNumber);
        m_wait.Value = "";
        ContinueButton.Object.ActiveSelf = m_next != null;
        StatsButton.Object.ActiveSelf = Dc.KillSwitches.DungeonStatsScreenEnabled;
        BossChallengeProgress.Prepare(m_challenge);
        m_milestone.Show(Milestones.All, Milestones.Value);
        m_values.Object.ActiveSelf = m_values.Transform.Children.Any(static value => value.Object.ActiveSelf);
    }

    protected override void OnPlayed()
    {
        BossChallengeProgress.Advance(m_challenge);
        if (m_next != null && IsContinuous && BossChallengeProgress.Challenge?.CanBeCompleted(Player, HeroStatsCacheUtils.CachedHeroStats) != true)
            m_countdown = StartRoutine(ContinueGame());
    }

    protected override void OnCleanup()
    {
        StopRoutine(m_countdown);
        base.OnCleanup();
    }

    IEnumerator ContinueGame()
    {
        for (var seconds = Dc.Tech.ContinuousBattleWaitTime; seconds > 0; seconds--)
        {
            m_wait.Value = Loca.UiNextLevelCountdown($"{seconds}");
            yield return Wait.RealSeconds(1);
        }
        OnContinueButtonClicked();
    }

    void OnContinueButtonClicked()
    {
        StopRoutine(m_countdown);
        if (m_next is not { } next) return;

        // He is on his way, whatever he still clicks.
        m_next = null;
        RunShow.StartRun(next, Run.CompanionPlayerIds);
    }

    void OnStatsScreenClicked()
    {
        StopRoutine(m_countdown);
        m_wait.Value = "";
        DungeonNodeStatsPopupContent.Open(Run.Node.DungeonNodeStats ?? new());
    }
}
