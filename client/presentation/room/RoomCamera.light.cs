using System.Collections;

namespace View;

// Before a boss the room grows dark around the hero, until it is over.
partial class RoomCamera
{
    /// <summary>A room that is dark by itself keeps this much.</summary>
    const float LeastAmbient = 0.22f;

    DungeonMood m_mood = new();
    float m_light = 1;

    public IEnumerator DimLights(bool dim, float seconds)
    {
        var (from, to) = (m_light, dim ? ConfigDungeons.BOSS_TARGET_LIGHTING_INTENSITY : 1);
        if (from != to) yield return Motions.Run(seconds, share => SetLight(from + (to - from) * share), Easing.Function.SMOOTHSTEP);
    }

    /// <summary>Another light and air over the same room, as bright as it is now.</summary>
    public void ChangeMood(DungeonMood mood)
    {
        m_mood = mood;
        CustomShaderParameters.Set(mood, CustomShaderParameters.CharacterVertexColorContribution);
        Skyline.Show(mood);
        SetLight(m_light);
    }

    void SetLight(float light)
    {
        var ambient = m_mood.AmbientLightColor;
        var left = MathF.Max(light, MathF.Min(1, LeastAmbient / MathF.Max(ambient.R, MathF.Max(ambient.G, ambient.B))));
        var air = (m_mood.BackgroundColor * left).WithAlpha(1);
        (m_light, Skyline.Light) = (light, left);
        (CustomShaderParameters.AmbientColor, CustomShaderParameters.BackgroundColor, Camera.BackgroundColor) = ((ambient * left).WithAlpha(1), air, air);
        if (SkyCloudsBgEffect.Object.ActiveSelf) SkyCloudsBgEffect.SetBackgroundColor(air);
    }
}
