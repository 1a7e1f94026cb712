namespace View;

/// <summary>Takes the colours out of what a camera and those below it show, and gives them back.</summary>
public sealed class CameraGrayscale : Component
{
    const float SparedRadius = 2.6f;

    Camera[] m_cameras = [];
    Routine? m_animationRoutine;

    /// <param name="spared">Whoever is there keeps his colours.</param>
    public void Show(float duration, Vector3? spared = null)
    {
        Hide();
        m_cameras = [.. Object.GetAllInChildren<Camera>()];
        if (spared is { } place)
            foreach (var camera in m_cameras) camera.Spared = new(place.X, place.Z, SparedRadius);
        m_animationRoutine = StartRoutine(Motions.Run(duration, Blend, Easing.Function.OUT_CUBIC));
    }

    public void Hide()
    {
        StopRoutine(m_animationRoutine);
        Blend(0);
        foreach (var camera in m_cameras) camera.Spared = default;
    }

    void Blend(float grey)
    {
        foreach (var camera in m_cameras) camera.Grey = grey;
    }
}
