using Engine;

namespace GameLogic;

static partial class Binder
{
    public static DungeonMoodResources DungeonMoodResources { get; set; }
}

public enum DungeonBackgroundEffectType { NONE, CryptFog, WinterSea, SkyClouds, FireSea, SandSea, Voidspace, JungleSea, StormySea, BambooFog }

/// <summary>The light and the air of a floor.</summary>
public class DungeonMood
{
    public Color AmbientLightColor { get; set; } = Color.Black;
    public float SunIntensity { get; set; }
    public Color SunColor { get; set; } = Color.White;

    /// <summary>The way that sunlight goes.</summary>
    public Vector3 SunOrientation { get; set; } = new(0, -0.5f, 1);

    public Color FogColor { get; set; } = new(0.10980392f, 0.6745098f, 0.60784316f);
    public Color BackgroundColor { get; set; } = new(0.11764706f, 0.34509805f, 0.3372549f);

    /// <summary>Heights at which the depth below the floor begins and at which it hides everything.</summary>
    public Vector2 VerticalFogRamp { get; set; } = new(-1, -2.7f);
    public Color ReverseVerticalFogColor { get; set; } = new(1, 1, 1, 0);
    public Vector2 ReverseVerticalFogRamp { get; set; } = new(1.5f, 2.2f);

    public Color HeroLightColor { get; set; } = new(0.9411765f, 0.5019608f, 0.5019608f);
    public float HeroLightIntensity { get; set; } = 2.5f;
    public float HeroLightRange { get; set; } = 13;

    public bool HorizontalFogEnabled { get; set; }
    public float HorizontalFogStartTerm { get; set; } = 12;
    public float HorizontalFogEndTerm { get; set; } = 28;

    public float DungeonLightIntensity { get; set; } = 1;
    public List<Color> DungeonLightColors { get; set; } = [new(1, 0.5647059f, 0), new(1, 0.5647059f, 0), new(1, 0.5647059f, 0)];
    public Color PropColor { get; set; } = Color.White;

    public DungeonBackgroundEffectType BackgroundEffect { get; set; }
    public string Weather { get; set; }

    /// <summary>Below the islands lies nothing that a run could touch: all of a background is its looks.</summary>
    [Template("Assets/DungeonBackgroundEffects/*")]
    static SceneObject BuildBackground(string name) => new(name);

    public DungeonMoodType Type { get; internal set; }
    public EffectType WeatherEffect { get; internal set; }

    /// <summary>The room loader makes these; the camera brings the others along.</summary>
    public bool IsBackgroundEffectAssetBased =>
        BackgroundEffect is not (DungeonBackgroundEffectType.NONE or DungeonBackgroundEffectType.SkyClouds or DungeonBackgroundEffectType.Voidspace);

    /// <summary>One that a run may change for itself.</summary>
    public DungeonMood Copy() => (DungeonMood)MemberwiseClone();

    /// <summary>Takes its colours and strengths from between two others. Where things are, it knows by itself.</summary>
    public void Blend(DungeonMood from, DungeonMood to, float share)
    {
        AmbientLightColor = Color.Lerp(from.AmbientLightColor, to.AmbientLightColor, share);
        BackgroundColor = Color.Lerp(from.BackgroundColor, to.BackgroundColor, share);
        FogColor = Color.Lerp(from.FogColor, to.FogColor, share);
        ReverseVerticalFogColor = Color.Lerp(from.ReverseVerticalFogColor, to.ReverseVerticalFogColor, share);
        PropColor = Color.Lerp(from.PropColor, to.PropColor, share);
        SunColor = Color.Lerp(from.SunColor, to.SunColor, share);
        SunIntensity = float.Lerp(from.SunIntensity, to.SunIntensity, share);
        HeroLightColor = Color.Lerp(from.HeroLightColor, to.HeroLightColor, share);
        HeroLightIntensity = float.Lerp(from.HeroLightIntensity, to.HeroLightIntensity, share);
        HeroLightRange = float.Lerp(from.HeroLightRange, to.HeroLightRange, share);
        HorizontalFogStartTerm = float.Lerp(from.HorizontalFogStartTerm, to.HorizontalFogStartTerm, share);
        HorizontalFogEndTerm = float.Lerp(from.HorizontalFogEndTerm, to.HorizontalFogEndTerm, share);
    }
}

/// <summary>All moods, read once. Floors share them, so nobody may change one.</summary>
public sealed class DungeonMoodResources
{
    readonly Dictionary<DungeonMoodType, DungeonMood> m_typeToMoodMap = ContentJson.Load<Dictionary<DungeonMoodType, DungeonMood>>("World/DungeonMoods");

    public DungeonMoodResources()
    {
        foreach (var type in Enum.GetValues<DungeonMoodType>())
        {
            if (!m_typeToMoodMap.TryGetValue(type, out var mood)) throw new InvalidDataException($"content/World/DungeonMoods.json has no {type}.");
            mood.Type = type;
            if (mood.Weather == null) continue;
            mood.WeatherEffect = Enum.TryParse<EffectType>($"Weather_{mood.Weather}", out var effect) ? effect
                : throw new InvalidDataException($"content/World/DungeonMoods.json: {type} has the unknown weather \"{mood.Weather}\".");
        }
    }

    public DungeonMood GetMood(DungeonMoodType type) => m_typeToMoodMap[type];

    [LogicService(LogicStep.Floors, 1)] static void Make(Transform parent) => Binder.DungeonMoodResources = new DungeonMoodResources();
}
