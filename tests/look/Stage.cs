namespace Look;

/// <summary>The light and the fog of a place: what every surface there answers to.</summary>
sealed record Light
{
    public Color Background { get; init; }
    public Color Ambient { get; init; }
    public Color Sun { get; init; } = Color.White;
    public float SunPower { get; init; } = 0.6f;
    public Vector3 SunWay { get; init; } = new(0.45f, -1, 0.35f);
    public Color Hero { get; init; } = Color.Hex("ffb060");
    public float HeroPower { get; init; } = 0.9f;
    public float HeroRange { get; init; } = 9;
    public Color Prop { get; init; } = Color.White;
    /// <summary>Distances from the camera at which fog begins and at which it hides everything.</summary>
    public (float From, float To) Fog { get; init; } = (18, 44);
    /// <summary>Heights at which the depth begins and at which it hides everything.</summary>
    public (float None, float Full) Depth { get; init; } = (-0.4f, -5);

    public static readonly Light Castle = new()
    {
        Background = Color.Hex("1e1a44"), Ambient = Color.Hex("484a86"), Sun = Color.Hex("c8d0ff"), SunPower = 0.36f, Hero = Color.Hex("ffaa50"), HeroPower = 2.2f, HeroRange = 10,
    };

    public void Apply(Vector3 heroLight)
    {
        Shader.SetGlobal("_CustomFogTerm1", -1 / (Fog.To - Fog.From));
        Shader.SetGlobal("_CustomFogTerm2", Fog.To / (Fog.To - Fog.From));
        Shader.SetGlobal("_CameraBackgroundColor", Background);
        Shader.SetGlobal("_AmbientColor", Ambient);
        Shader.SetGlobal("_PropColor", Prop);
        Shader.SetGlobal("_VerticalFogRamp", new Vector4(Depth.None, Depth.Full, 0, 0));
        Shader.SetGlobal("_SunColor", Sun);
        Shader.SetGlobal("_SunIntensity", SunPower);
        Shader.SetGlobal("_SunOrientation", new Vector4(Vector3.Normalize(SunWay), 0));
        Shader.SetGlobal("_CharacterVertexColorContribution", 0.25f);
        Shader.SetGlobal("_HeroLightColor", Hero);
        Shader.SetGlobal("_HeroLightIntensity", HeroPower);
        Shader.SetGlobal("_HeroLightRange", HeroRange);
        Shader.SetGlobal("_HeroLightWorldPos", new Vector4(heroLight, 0));
    }
}

/// <summary>A lit place with a camera, for exhibits that stand in a room.</summary>
static class Stage
{
    /// <summary>Looks at a point from a distance, down at an angle in degrees.</summary>
    public static Camera Set(Light light, Vector3 target, float distance, float down = 45, float yaw = 0, float fieldOfView = 40)
    {
        var camera = new SceneObject("Camera") { Tag = "MainCamera" }.Add<Camera>();
        camera.FieldOfView = fieldOfView;
        camera.BackgroundColor = light.Background;
        camera.Transform.Rotation = Rotations.Euler(down, yaw, 0);
        camera.Transform.Position = target - camera.Transform.Forward * distance;
        camera.Drawing += _ => light.Apply(target + new Vector3(0, 3, 0));
        return camera;
    }

    public static MeshRenderer Put(Mesh mesh, Vector3 position = default, float yaw = 0, Shader? shader = null, float scale = 1)
    {
        var shown = new SceneObject(mesh.Name).Add<MeshRenderer>();
        shown.Mesh = mesh;
        shown.SharedMaterial = new Material(shader ?? Shader.Deco, mesh.Name);
        shown.Transform.Position = position;
        shown.Transform.LocalEuler = new(0, yaw, 0);
        shown.Transform.LocalScale = new(scale);
        return shown;
    }
}
