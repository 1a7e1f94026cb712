namespace View;

/// <summary>Takes the colours out of what a camera and those below it show, and gives them back.</summary>
public sealed class CameraGrayscale : Component
{
    const float SparedRadius = 2.8f;

    Camera[] m_cameras = [];
    Routine? m_animationRoutine;

    /// <param name="spared">Whoever is at these two places keeps his colours.</param>
    public void Show(float duration, (Vector3, Vector3)? spared = null)
    {
        Hide();
        m_cameras = [.. Object.GetAllInChildren<Camera>()];
        if (spared is var (one, other))
            foreach (var camera in m_cameras) (camera.Spared, camera.SparedRadius) = (new(one.X, one.Z, other.X, other.Z), SparedRadius);
        m_animationRoutine = StartRoutine(Motions.Run(duration, Blend, Easing.Function.OUT_CUBIC));
    }

    public void Hide()
    {
        StopRoutine(m_animationRoutine);
        Blend(0);
        foreach (var camera in m_cameras) camera.SparedRadius = 0;
    }

    void Blend(float grey)
    {
        foreach (var camera in m_cameras) camera.Grey = grey;
    }
}
