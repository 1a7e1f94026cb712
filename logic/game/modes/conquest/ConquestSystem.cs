/*
 * Keeps the player's conquest current. On GameStateInitialized, and again whenever the countdown
 * in OnFixedStep runs out, TryRefresh completes an ended conquest, claims what an ended week still
 * owes, and hands the current conquest to LteSystem.Open along with OfflineServer.StartConquest.
 * CurrentConquest is read again at each step, so the last one sees what the completing command
 * left behind.
 */
using Engine;

namespace GameLogic;

static partial class Binder
{
    public static ConquestSystem ConquestSystem { get; set; }
}

/// <summary>One conquest follows the other, but never while the player is in one of its dungeons.</summary>
public sealed class ConquestSystem : Component
{
    float m_autoRefreshInterval;

    static long Now => App.Binder.Time.ServerSynchronizedTime;

    protected override void OnEnable() => Hear(TryRefresh, On.GameStateInitialized);

    protected override void OnFixedStep()
    {
        m_autoRefreshInterval -= Time.FixedStep;
        if (m_autoRefreshInterval <= 0) TryRefresh();
    }

    void TryRefresh()
    {
        // Set before the early returns, so that a blocked refresh also waits between 1 and 1.5
        // before it is tried again.
        m_autoRefreshInterval = App.Binder.EngineRandom.Range(0.5f, 1) + 0.5f;
        var state = Binder.GameState;
        if (state?.Player is not { } player || state.GameplayRunning && state.ActiveDungeon.IsConquestNode) return;
        // Between two floors nobody is in the dungeon, and yet the run goes on.
        if (player.ActiveDungeonSynced?.Node is null or ConquestNode && Binder.TransitionSystem is { InTransition: true }) return;

        // Without a current conquest the comparison yields null, not true, and nothing is
        // completed.
        if (player.Conquests.CurrentConquest?.HasEnded(Now) == true) Binder.PlayerCommandProcessor.Execute(new CmdCompleteConquest());
        if (player.Conquests.CurrentConquestWeekly is { } week && Now >= ConfigConquest.GetWeeklyEndTimestamp(week.ConquestWeeklyNumber)) LteSystem.ClaimRest(player.Conquests);
        LteSystem.Open(player.Conquests.CurrentConquest, OfflineServer.StartConquest);
    }

    [LogicService(LogicStep.Rules, 15)] static void Make(Transform parent) => Binder.ConquestSystem = Context.CreatePersistentSceneObject<ConquestSystem>(parent);
}
