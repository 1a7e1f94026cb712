/*
 * Sets the engine's time scale from a routine that runs while the component is enabled. The public
 * methods only store wishes, which the routine reads on its later turns, so the speed does not
 * change within the call. SetTimeScale is the one place that writes the scale, and it keeps the
 * fixed step in proportion and tells the event bus.
 */
using System.Collections;
using Engine;

namespace GameLogic;

static partial class Binder
{
    public static TimeSystem TimeSystem { get; set; }
}

partial class EventBus
{
    public partial void TimescaleChangeStarted(float targetTimescale);
    public partial void TimescaleChanged(float timescale);
    public partial void PauseToggled(bool enabled);
}

/// <summary>
/// Decides how fast the fight runs. Others only ask: a pause comes before the tutorial's slowdown, that before the slowdown
/// of a defeat, and that before the ordinary speed. A fixed step grows and shrinks with the speed, so their number does not.
/// </summary>
public sealed class TimeSystem : Component
{
    public const float DEFAULT_TIMESCALE = 1;
    public const float GAMEPLAY_SLOWDOWN_TIMESCALE = 0.7f;

    /// <summary>Not quite still.</summary>
    public const float FROZEN_TIMESCALE = 0.001f;

    float m_speedCheatTargetTimescale = DEFAULT_TIMESCALE;
    bool m_gameplaySlowdown;

    public bool IsPaused { get; private set; }
    public bool IsTutorialSlowdownEnabled { get; private set; }

    public void Pause(bool paused)
    {
        // Pauses are not counted: after two calls with true, a single false ends the pause.
        // Repeated calls raise no event.
        if (paused == IsPaused) return;
        IsPaused = paused;
        Binder.EventBus.PauseToggled(paused);
    }

    public void TutorialSlowdown(bool enabled) => IsTutorialSlowdownEnabled = enabled;
    public void GameplaySlowdown(bool enabled) => m_gameplaySlowdown = enabled;
    public void SpeedCheat(float targetTimescale) => m_speedCheatTargetTimescale = targetTimescale;

    protected override void OnEnable() => StartRoutine(TimeScaleManipulationRoutine());
    /// <summary>
    /// The scale stays as it was last set; enabling starts the loop afresh with the stored wishes.
    /// </summary>
    protected override void OnDisable() => StopAllRoutines();

    IEnumerator TimeScaleManipulationRoutine()
    {
        while (true)
        {
            if (IsPaused) SetTimeScale(FROZEN_TIMESCALE);
            while (IsPaused) yield return null;

            if (IsTutorialSlowdownEnabled)
            {
                yield return SlowDown(FROZEN_TIMESCALE, ConfigTutorials.TutorialTimeSlowdownFrameCount);
                while (IsTutorialSlowdownEnabled) yield return null;
            }
            // The wait also ends for a pause or the tutorial. The wish stays set, so the slowdown
            // is taken up again after them.
            if (m_gameplaySlowdown)
            {
                yield return SlowDown(GAMEPLAY_SLOWDOWN_TIMESCALE, ConfigUi.MENU_TIME_TIME_SLOWDOWN_FRAME_COUNT);
                while (m_gameplaySlowdown && !IsPaused && !IsTutorialSlowdownEnabled) yield return null;
            }
            // Reached each frame at ordinary speed, which is cheap because SetTimeScale ignores an
            // unchanged value.
            SetTimeScale(m_speedCheatTargetTimescale);
            yield return null;
        }
    }

    static IEnumerator SlowDown(float target, int frames)
    {
        for (var i = 1; i <= frames; i++)
        {
            // The ramp starts from 1, whatever the speed was. Towards 0.7 in 10 frames it gives
            // 0.9, 0.8, 0.7 and then stays there; towards the frozen scale the clamp keeps the
            // last step from reaching 0.
            SetTimeScale(Math.Clamp(1 - (float)i / frames, target, 1));
            yield return null;
        }
        SetTimeScale(target);
    }

    static void SetTimeScale(float timescale)
    {
        if (timescale == Time.Scale) return;
        // Listeners of this first event still find the old Time.Scale; those of TimescaleChanged
        // find both the new scale and the new step.
        Binder.EventBus.TimescaleChangeStarted(timescale);
        Time.Scale = timescale;
        Time.FixedStep = ConfigApp.FixedDeltaTime * timescale;
        Binder.EventBus.TimescaleChanged(timescale);
    }

    [LogicService(LogicStep.Fight, 2)] static void Make(Transform parent) => Binder.TimeSystem = Context.CreatePersistentSceneObject<TimeSystem>(parent);
}
