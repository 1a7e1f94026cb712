namespace View;

/// <summary>Takes the colours out of what a camera shows, and gives them back.</summary>
public sealed class CameraGrayscale : Component
{
    Camera m_camera = null!;
    Routine? m_animationRoutine;

    public void Show(float duration)
    {
        StopRoutine(m_animationRoutine);
        m_animationRoutine = StartRoutine(Motions.Run(duration, share => m_camera.Grey = share, Easing.Function.OUT_CUBIC));
    }

    public void Hide()
    {
        StopRoutine(m_animationRoutine);
        m_camera.Grey = 0;
    }

    protected override void OnCreate() => m_camera = Object.Get<Camera>()!;
}
