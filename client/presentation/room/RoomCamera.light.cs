using System.Collections;

namespace View;

// The light of the room: it grows dark around the hero before a boss, and changes with the weather.
partial class RoomCamera
{
    /// <summary>A room that is dark by itself keeps this much.</summary>
    const float LeastAmbient = 0.22f;
    const float DropLightPerHeroLight = 0.2f;

    /// <summary>How much stronger the hero's light is, and how much further it reaches, where all else is dark: a fight as on a stage.</summary>
    const float StagePower = 1.8f, StageReach = 1.3f;

    DungeonMood m_mood = new();
    bool m_isNightmare;
    float m_light = 1;
    Routine? m_moodChange;

    public IEnumerator DimLights(bool dim, float seconds)
    {
        var (from, to) = (m_light, dim ? ConfigDungeons.BOSS_TARGET_LIGHTING_INTENSITY : 1);
        if (from != to) yield return Motions.Run(seconds, share => SetLight(from + (to - from) * share), Easing.Function.SMOOTHSTEP);
    }

    /// <summary>Another light and air over the same room, as bright as it is now.</summary>
    public void ChangeMood(DungeonMood mood, float seconds)
    {
        StopRoutine(m_moodChange);
        var (from, shown) = (m_mood, mood.Copy());
        var lamps = FindLamps();
        m_moodChange = StartRoutine(Motions.Run(seconds, share =>
        {
            shown.Blend(from, mood, share);
            ShowLight(shown, CustomShaderParameters.CharacterVertexColorContribution);
            Skyline.Tint(shown);
            SetLight(m_light);
            foreach (var (lamp, color, intensity) in lamps)
                if (lamp.Exists()) lamp.RefreshLights(Color.Lerp(color, mood.DungeonLightColors[0], share), float.Lerp(intensity, mood.DungeonLightIntensity, share));
        }, Easing.Function.SMOOTHSTEP));
    }

    static List<(DungeonDeco Deco, Color Color, float Intensity)> FindLamps() =>
    [
        .. from island in GameLogic.Binder.GameState.ActiveDungeon?.ActiveRoom?.Islands ?? []
           from marker in island.DecoMarkers
           where marker.ActiveDeco.Exists()
           select (marker.ActiveDeco, marker.ActiveDeco.GetActiveColor(), marker.ActiveDeco.GetActiveIntensity()),
    ];

    void ShowLight(DungeonMood mood, float vertexColorContribution)
    {
        m_mood = mood;
        CustomShaderParameters.Set(mood, vertexColorContribution);
        foreach (var view in CharacterView.Shown) LightUp(view);
    }

    /// <summary>Heroes bring a light of their own.</summary>
    internal void LightUp(CharacterView view)
    {
        if (view.DropLight is { } light) (light.Color, light.LightIntensity) = (m_mood.HeroLightColor, m_mood.HeroLightIntensity * DropLightPerHeroLight);
    }

    void SetLight(float light)
    {
        var ambient = m_mood.AmbientLightColor;
        var left = MathF.Max(light, MathF.Min(1, LeastAmbient / MathF.Max(ambient.R, MathF.Max(ambient.G, ambient.B))));
        var air = (m_mood.BackgroundColor * left).WithAlpha(1);
        (m_light, Skyline.Light) = (light, left);
        (CustomShaderParameters.AmbientColor, CustomShaderParameters.BackgroundColor, Camera.BackgroundColor) = ((ambient * left).WithAlpha(1), air, air);
        if (SkyCloudsBgEffect.Object.ActiveSelf) SkyCloudsBgEffect.SetBackgroundColor(air);
        LightStage();
    }

    void LightStage()
    {
        var share = m_isNightmare ? 1 : Math.Clamp((1 - m_light) / (1 - ConfigDungeons.BOSS_TARGET_LIGHTING_INTENSITY), 0, 1);
        CustomShaderParameters.HeroLightIntensity = m_mood.HeroLightIntensity * float.Lerp(1, StagePower, share);
        CustomShaderParameters.HeroLightRange = m_mood.HeroLightRange * float.Lerp(1, StageReach, share);
    }
}
