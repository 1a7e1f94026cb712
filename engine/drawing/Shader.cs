namespace Engine;

/// <summary>A way in which surfaces answer light. All of them run in one program; this says how much of each share they take.</summary>
public sealed class Shader
{
    /// <summary>Values that all surfaces read: the light and the fog of the room.</summary>
    internal static readonly string[] GlobalNames =
    [
        "_CustomFogTerm1", "_CustomFogTerm2", "_FogColor", "_CameraBackgroundColor", "_AmbientColor", "_PropColor",
        "_VerticalFogRamp", "_ReverseVerticalFogColor", "_ReverseVerticalFogRamp",
        "_HeroLightIntensity", "_HeroLightWorldPos", "_HeroLightColor", "_HeroLightRange",
        "_SunIntensity", "_SunColor", "_SunOrientation", "_CharacterVertexColorContribution",
        "_DebugObjectSpaceNormals", "_DebugWorldSpaceNormals", "_Grey", "_Spared",
    ];

    static readonly Vector4[] s_globals = new Vector4[GlobalNames.Length];

    /// <summary>Until a room says otherwise, everything stands in plain daylight without fog.</summary>
    static Shader()
    {
        SetGlobal("_CustomFogTerm1", float.MaxValue);
        SetGlobal("_CustomFogTerm2", float.MaxValue);
        SetGlobal("_PropColor", Vector4.One);
        SetGlobal("_SunColor", Vector4.One);
        SetGlobal("_SunIntensity", 0.5f);
        SetGlobal("_SunOrientation", new Vector4(0.35f, -0.85f, 0.4f, 0));
        SetGlobal("_CharacterVertexColorContribution", 0.25f);
    }

    public static readonly Shader Character = new("CUSTOM/Character") { Rim = 1, Outline = 1 };
    public static readonly Shader Hero = new("CUSTOM/Hero") { Rim = 1, Outline = 1 };
    public static readonly Shader Deco = new("CUSTOM/Deco") { Prop = 1 };
    public static readonly Shader DecoBright = new("CUSTOM/Deco_Bright") { Prop = 1, Glow = 0.6f };
    public static readonly Shader DecoTransparent = new("CUSTOM/Deco_Transparent") { Prop = 1, IsThinned = true };
    public static readonly Shader DecoTransparentBright = new("CUSTOM/Deco_Transparent_Bright") { Prop = 1, Glow = 0.6f, IsThinned = true };
    public static readonly Shader Flash = new("CUSTOM/Flash") { Rim = 2, Outline = 1 };
    public static readonly Shader FlashTransparent = new("CUSTOM/Flash_Transparent") { Rim = 2, IsTransparent = true };
    /// <summary>
    /// Water, lava or sand in slow waves: "_Color" in the troughs, "_TintColor" on the crests, "_RimlightInnerColor" where
    /// the sun glints, "_RimlightPower" high.
    /// </summary>
    public static readonly Shader Sea = new("Sea") { Rim = 3 };
    /// <summary>Lights on walls and floors.</summary>
    public static readonly Shader Light = new("Light") { Glow = 1, IsTransparent = true, FlatLook = Engine.FlatLook.Additive };
    /// <summary>Plain colours, as they are, without light or fog.</summary>
    public static readonly Shader Plain = new("Plain") { Glow = 1, Fog = 0 };
    public static readonly Shader InterfaceGrey = new("Interface/Grey") { Glow = 1, Fog = 0, FlatLook = Engine.FlatLook.Grey };
    public static readonly Shader InterfaceMonochrome = new("Interface/Monochrome") { Glow = 1, Fog = 0, FlatLook = Engine.FlatLook.Monochrome };
    /// <summary>Covers what lies behind, by "_FadeToBlack", in "_BlackColor".</summary>
    public static readonly Shader InterfaceCover = new("Interface/Cover") { Glow = 1, Fog = 0, FlatLook = Engine.FlatLook.Silhouette };

    Shader(string name) => Name = name;

    public string Name { get; }
    public bool IsTransparent { get; private init; }
    /// <summary>Solid, but in a part of each pixel's samples alone: one sees through it, and never its own far side.</summary>
    internal bool IsThinned { get; private init; }
    /// <summary>What the shader does to interface elements.</summary>
    internal uint FlatLook { get; private init; }
    /// <summary>1 lights a figure's edges, 2 floods all of it: stunned, burning, hit; 3 is a sea.</summary>
    internal float Rim { get; private init; }
    internal float Prop { get; private init; }
    internal float Glow { get; private init; }
    internal float Outline { get; private init; }
    internal float Fog { get; private init; } = 1;

    /// <summary>Sets a value that all surfaces read: for all cameras, or, while one is about to draw, for that one alone.</summary>
    public static void SetGlobal(string name, Vector4 value)
    {
        var slot = Slot(name);
        if (slot >= 0) s_globals[slot] = value;
    }

    public static void SetGlobal(string name, float value) => SetGlobal(name, new Vector4(value));

    internal static Span<Vector4> Globals => s_globals;

    static int Slot(string name)
    {
        var slot = Array.IndexOf(GlobalNames, name);
        if (slot < 0) Log.Warning($"Shaders read no value \"{name}\".");
        return slot;
    }
}
