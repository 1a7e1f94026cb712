namespace View;

/// <summary>Takes the colours out of what a camera and those below it show, and gives them back.</summary>
public sealed class CameraGrayscale : Component
{
    Camera[] m_cameras = [];
    Routine? m_animationRoutine;

    public void Show(float duration)
    {
        Hide();
        m_cameras = [.. Object.GetAllInChildren<Camera>()];
        m_animationRoutine = StartRoutine(Motions.Run(duration, Blend, Easing.Function.OUT_CUBIC));
    }

    public void Hide()
    {
        StopRoutine(m_animationRoutine);
        Blend(0);
    }

    void Blend(float grey)
    {
        foreach (var camera in m_cameras) camera.Grey = grey;
    }
}
