/*
 * Runs a countdown that regularly sends CmdRefreshEventDungeons, which does the actual opening and
 * closing. The countdown moves in fixed steps and stands still while there is no player.
 */
using Engine;

namespace GameLogic;

static partial class Binder
{
    public static EventDungeonSystem EventDungeonSystem { get; set; }
}

/// <summary>Opens and closes the dungeons of events, but never while the player is in one.</summary>
public sealed class EventDungeonSystem : Component
{
    static readonly MinMax AUTO_REFRESH_INTERVAL = new(28, 30);

    float m_autoRefreshTimer = AUTO_REFRESH_INTERVAL.Min;

    protected override void OnEnable() => Hear(RefreshSoon, On.GameplayStarted);
    /// <summary>
    /// Does not refresh by itself; the next fixed step finds the timer used up and does it.
    /// </summary>
    void RefreshSoon() => m_autoRefreshTimer = 0;

    protected override void OnFixedStep()
    {
        if (Binder.GameState?.Player == null) return;

        m_autoRefreshTimer -= Time.FixedStep;
        if (m_autoRefreshTimer <= 0) Refresh();
    }

    public void Refresh()
    {
        // The timer is set anew before the check, so a refresh skipped inside an event dungeon
        // waits another whole interval.
        m_autoRefreshTimer = AUTO_REFRESH_INTERVAL.GetRandom(Binder.EngineRandom);
        var isInside = Binder.GameState.GameplayRunning && Binder.GameState.ActiveDungeon.IsEventNode;
        if (StaticConfiguration.EVENT_DUNGEONS_FEATURE_ENABLED && !isInside) Binder.PlayerCommandProcessor.Execute(new CmdRefreshEventDungeons());
    }

    [LogicService(LogicStep.Rules, 7)] static void Make(Transform parent) => Binder.EventDungeonSystem = Context.CreatePersistentSceneObject<EventDungeonSystem>(parent);
}
