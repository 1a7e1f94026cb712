namespace View;

/// <summary>The camera that shows the dungeon: it follows the hero from a fixed side, and brings the light of the room along.</summary>
public sealed partial class RoomCamera : Component
{
    const int SeenLayers = ~(1 << Layers.PARALLAX | 1 << Layers.TRANSPARENT_FX);

    static readonly Vector3 s_heroLightWorldPosOffset = new(0, 3, 0);

    Vector3 m_initialOffset;
    Quaternion m_initialRotation;

    public Camera Camera { get; private set; } = null!;

    /// <summary>What lies behind a black picture is not drawn: so a floor is soon ready again.</summary>
    public bool IsCovered { set => Camera.CullingMask = value ? 0 : SeenLayers; }

    /// <summary>Where a point of the world is in the picture, in pixels.</summary>
    public Vector2 ToScreen(Vector3 worldPt)
    {
        var place = Camera.WorldToScreen(worldPt);
        return new(place.X, place.Y);
    }

    /// <summary>Where the weather of the room falls.</summary>
    public Transform WeatherTransform { get; private set; } = null!;
    public CustomShaderParameters CustomShaderParameters { get; private set; } = null!;
    public CameraFieldOfViewAnimator FovAnimator { get; private set; } = null!;
    public CameraGrayscale Grayscale { get; private set; } = null!;
    internal SkyClouds SkyCloudsBgEffect { get; private set; } = null!;
    internal Voidspace VoidspaceBgEffect { get; private set; } = null!;

    internal Skyline Skyline { get; private set; } = null!;

    /// <summary>From what it follows to the camera.</summary>
    public Vector3 Offset { get; set; }

    /// <summary>The side from which it looks, in degrees.</summary>
    public float Orientation { get; set; } = 90;

    /// <summary>Its place and turn are what it keeps from the hero, before it goes to its side.</summary>
    [Template("Assets/RoomCamera")]
    static SceneObject Build()
    {
        var camera = new SceneObject { Tag = "MainCamera" }.Add<Camera>();
        (camera.FieldOfView, camera.CullingMask) = (46, SeenLayers);
        camera.Transform.LocalPosition = new(0, 15.5f, -13.6f);
        camera.Transform.LocalEuler = new(46, 0, 0);
        var weather = new SceneObject("Weather", camera.Transform);
        weather.Transform.LocalPosition = new(0, 0, 12);
        return camera.Object.Add(new RoomCamera { WeatherTransform = weather.Transform }).Object;
    }

    /// <summary>Puts it where it belongs when the hero stands at a point.</summary>
    public void LookAt(Vector3 point)
    {
        var turn = Rotations.Euler(0, Orientation, 0);
        Offset = Vector3.Transform(m_initialOffset, turn);
        Transform.Rotation = turn * m_initialRotation;
        Transform.Position = point + Offset;
        CustomShaderParameters.HeroLightWorldPos = point + s_heroLightWorldPosOffset;
    }

    /// <summary>Takes over a mood at once, with what lies behind the room.</summary>
    public void Show(DungeonMood mood, bool isNightmare = false)
    {
        StopRoutine(m_moodChange);
        ShowLight(mood, isNightmare ? 0.5f : 0.25f);
        Camera.BackgroundColor = mood.BackgroundColor;
        var hasClouds = !isNightmare && mood.BackgroundEffect == DungeonBackgroundEffectType.SkyClouds;
        var hasVoid = !isNightmare && mood.BackgroundEffect == DungeonBackgroundEffectType.Voidspace && ConfigDevice.DeviceQuality >= DeviceQualityType.Med;
        SkyCloudsBgEffect.Object.ActiveSelf = hasClouds;
        VoidspaceBgEffect.Object.ActiveSelf = hasVoid;
        if (hasClouds) SkyCloudsBgEffect.Reset();
        if (hasVoid) VoidspaceBgEffect.Reset();
        if (hasClouds) SkyCloudsBgEffect.SetBackgroundColor(mood.BackgroundColor);
        Skyline.Object.ActiveSelf = !hasClouds && !hasVoid;
        Skyline.Show(mood);
        (m_light, m_isNightmare) = (1, isNightmare);
        LightStage();
        Camera.Clear = hasClouds || hasVoid ? ClearMode.Depth : ClearMode.ColorAndDepth;
    }

    protected override void OnCreate()
    {
        Camera = Object.Get<Camera>()!;
        FovAnimator = Object.GetOrAdd<CameraFieldOfViewAnimator>();
        Grayscale = Object.GetOrAdd<CameraGrayscale>();
        m_shake = Object.GetOrAdd<CameraShake>();
        CustomShaderParameters = Object.GetOrAdd<CustomShaderParameters>();
        SkyCloudsBgEffect = AddBackground<SkyClouds>(DungeonBackgroundEffectType.SkyClouds);
        VoidspaceBgEffect = AddBackground<Voidspace>(DungeonBackgroundEffectType.Voidspace);
        Skyline = new SceneObject("Skyline", Transform).Add<Skyline>();
        Skyline.Order = -100;
        Camera.Far = ConfigDevice.DeviceQuality switch { DeviceQualityType.High => 100, DeviceQualityType.Med => 50, _ => 37 };
        (m_initialOffset, m_initialRotation) = (Transform.Position, Transform.Rotation);
        Offset = m_initialOffset;
        FovAnimator.SetDefaultFov();
    }

    T AddBackground<T>(DungeonBackgroundEffectType type) where T : Component
    {
        var background = Resources.Instantiate<T>(AssetUtil.GetPath(type), Transform);
        background.Transform.LocalPosition = Vector3.Zero;
        background.Object.ActiveSelf = false;
        return background;
    }
}
