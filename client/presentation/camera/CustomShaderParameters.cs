/*
 * Holds one camera's light and fog values and writes them to global shader values whenever that
 * camera raises Drawing. Set copies a DungeonMood into the properties, and single properties may
 * be changed afterwards; either way surfaces see the change at the next Publish. The globals are
 * shared, so publishing at each draw is what lets cameras with different values follow one
 * another.
 */
namespace View;

/// <summary>The light and the fog of the room, handed to every surface each time that its camera draws.</summary>
public sealed class CustomShaderParameters : Component
{
    public Camera Camera { get; private set; } = null!;
    public bool FogEnabled { get; set; } = true;

    public Color BackgroundColor { get; set; }
    public Vector2 VerticalFogRamp { get; set; }
    public Color ReverseVerticalFogColor { get; set; }
    public Vector2 ReverseVerticalFogRamp { get; set; }

    /// <summary>
    /// Not part of a mood: Set leaves it alone, so whoever moves the light has to keep it up to
    /// date.
    /// </summary>
    public Vector3 HeroLightWorldPos { get; set; }
    public Color HeroLightColor { get; set; }
    public float HeroLightIntensity { get; set; }
    public float HeroLightRange { get; set; }

    public float SunIntensity { get; set; }
    public Color SunColor { get; set; }
    public Vector3 SunOrientation { get; set; }

    public float HorizontalFogStartTerm { get; set; }
    public float HorizontalFogEndTerm { get; set; }
    public Color PropColor { get; set; }
    public bool DebugObjectSpaceNormals { get; set; }
    public bool DebugWorldSpaceNormals { get; set; }
    public Color AmbientColor { get; set; }
    public float CharacterVertexColorContribution { get; set; }

    /// <summary>Takes over all of a mood at once.</summary>
    public void Set(DungeonMood mood, float vertexColorContribution = 0.25f)
    {
        (AmbientColor, BackgroundColor, PropColor) = (mood.AmbientLightColor, mood.BackgroundColor, mood.PropColor);
        (VerticalFogRamp, ReverseVerticalFogColor, ReverseVerticalFogRamp) = (mood.VerticalFogRamp, mood.ReverseVerticalFogColor, mood.ReverseVerticalFogRamp);
        (HeroLightColor, HeroLightIntensity, HeroLightRange) = (mood.HeroLightColor, mood.HeroLightIntensity, mood.HeroLightRange);
        (SunIntensity, SunColor, SunOrientation) = (mood.SunIntensity, mood.SunColor, mood.SunOrientation);
        (FogEnabled, HorizontalFogStartTerm, HorizontalFogEndTerm) = (mood.HorizontalFogEnabled, mood.HorizontalFogStartTerm, mood.HorizontalFogEndTerm);
        // Comes from the caller and not from the mood, so a Set without the argument puts it back
        // to 0.25.
        CharacterVertexColorContribution = vertexColorContribution;
    }

    protected override void OnCreate()
    {
        Camera = Object.Get<Camera>()!;
        // Camera must be found before this, and OnDestroy takes the same handler off again;
        // otherwise the camera would go on calling a destroyed component.
        Camera.Drawing += Publish;
    }

    protected override void OnDestroy() => Camera.Drawing -= Publish;

    internal void Publish(Camera camera)
    {
        // The two terms form a straight line over distance. With a start of 10 and an end of 30,
        // depth is 20 and the terms are -0.05 and 1.5, so distance * term1 + term2 is 1 at 10 and
        // 0 at 30. Start and end must differ while fog is on, since both terms are divided by
        // depth.
        var depth = HorizontalFogEndTerm - HorizontalFogStartTerm;
        // Without fog both terms become the largest float, which keeps that same sum far above 1
        // at any distance from zero up.
        Shader.SetGlobal("_CustomFogTerm1", FogEnabled ? -1 / depth : float.MaxValue);
        Shader.SetGlobal("_CustomFogTerm2", FogEnabled ? HorizontalFogEndTerm / depth : float.MaxValue);
        Shader.SetGlobal("_DebugObjectSpaceNormals", DebugObjectSpaceNormals ? 1 : 0);
        Shader.SetGlobal("_DebugWorldSpaceNormals", DebugWorldSpaceNormals ? 1 : 0);
        Shader.SetGlobal("_CameraBackgroundColor", BackgroundColor);
        Shader.SetGlobal("_AmbientColor", AmbientColor);
        Shader.SetGlobal("_PropColor", PropColor);
        // Ramps and positions are filled up with zeros to the four components of a Vector4.
        Shader.SetGlobal("_VerticalFogRamp", new Vector4(VerticalFogRamp, 0, 0));
        Shader.SetGlobal("_ReverseVerticalFogColor", ReverseVerticalFogColor);
        Shader.SetGlobal("_ReverseVerticalFogRamp", new Vector4(ReverseVerticalFogRamp, 0, 0));
        Shader.SetGlobal("_HeroLightIntensity", HeroLightIntensity);
        Shader.SetGlobal("_HeroLightWorldPos", new Vector4(HeroLightWorldPos, 0));
        Shader.SetGlobal("_HeroLightColor", HeroLightColor);
        Shader.SetGlobal("_HeroLightRange", HeroLightRange);
        Shader.SetGlobal("_SunIntensity", SunIntensity);
        Shader.SetGlobal("_SunColor", SunColor);
        Shader.SetGlobal("_SunOrientation", new Vector4(SunOrientation, 0));
        Shader.SetGlobal("_CharacterVertexColorContribution", CharacterVertexColorContribution);
    }
}
