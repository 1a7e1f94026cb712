namespace Engine;

/// <summary>The air of the whole world: what every camera sees that sets nothing else.</summary>
public static class Atmosphere
{
    /// <summary>Without it, cameras that ask for fog get none.</summary>
    public static bool HasFog { get; set; } = true;

    /// <summary>What distant things fade into; by default, the background of the camera.</summary>
    public static Color? FogColor { get; set; }
    public static Color AmbientColor { get; set; } = new(0.55f, 0.55f, 0.6f);
    public static float AmbientIntensity { get; set; } = 1;

    internal static void Apply(Camera? camera)
    {
        var background = camera?.BackgroundColor ?? Color.Black;
        Shader.SetGlobal("_CameraBackgroundColor", background);
        Shader.SetGlobal("_FogColor", FogColor ?? background);
        Shader.SetGlobal("_AmbientColor", AmbientColor * AmbientIntensity);
    }
}
