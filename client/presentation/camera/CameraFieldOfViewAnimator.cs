/*
 * Sets a camera's field of view directly or through a routine that waits, then eases towards the
 * target. Both ways first stop the routine that is running, so one change at a time owns the
 * camera and the shared timer. The field of view found at creation is the base for DefaultFov.
 */
using System.Collections;

namespace View;

/// <summary>Changes how much a camera sees, at once or over time. Tall screens see proportionally more.</summary>
public sealed class CameraFieldOfViewAnimator : Component
{
    const float ReferenceAspect = 0.5625f;

    readonly ManualTimer m_timer = new();
    Camera m_camera = null!;
    float m_origFov;
    Routine? m_animationRoutine;

    /// <summary>
    /// A screen of 1080 by 2160 has an aspect of 0.5, so 0.5625 / 0.5 widens an original 40 to 45.
    /// Screens at the reference aspect or wider keep the original.
    /// </summary>
    public float DefaultFov => m_origFov * MathF.Max(1, ReferenceAspect / ((float)Screen.Width / Screen.Height));
    public bool IsAnimating => m_animationRoutine is { IsRunning: true };

    public void SetDefaultFov() => SetFov(DefaultFov);

    public void SetFov(float targetFov)
    {
        StopAnimation();
        m_camera.FieldOfView = targetFov;
    }

    public Routine? Animate(float targetFov, float duration, float delay = 0)
    {
        StopAnimation();
        return m_animationRoutine = StartRoutine(AnimationRoutine(targetFov, duration, delay));
    }

    protected override void OnCreate()
    {
        m_camera = Object.Get<Camera>()!;
        m_origFov = m_camera.FieldOfView;
    }

    void StopAnimation()
    {
        StopRoutine(m_animationRoutine);
        m_animationRoutine = null;
    }

    IEnumerator AnimationRoutine(float targetFov, float duration, float delay)
    {
        if (delay > 0)
        {
            m_timer.Initialize(delay);
            while (!m_timer.Idle)
            {
                m_timer.Tick(Time.RealStep);
                yield return null;
            }
        }
        // These three frames pass even without a delay. The starting value is read only
        // afterwards, so the motion begins from what the camera shows by then.
        for (var frame = 0; frame < 3; frame++) yield return null;

        var fromFov = m_camera.FieldOfView;
        if (duration > 0)
        {
            m_timer.Initialize(duration);
            while (!m_timer.Idle)
            {
                m_camera.FieldOfView = fromFov + (targetFov - fromFov) * Easing.Apply(m_timer.GetNormalizedProgress(), Easing.Function.SMOOTHSTEP);
                m_timer.Tick(Time.RealStep);
                yield return null;
            }
        }
        // Lands exactly on the target after the last eased step, and makes the whole change at
        // once when duration is zero or less.
        m_camera.FieldOfView = targetFov;
    }
}
