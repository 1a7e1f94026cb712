namespace View;

/// <summary>The white in which whoever or whatever is struck lights up for a moment.</summary>
sealed class HitFlash
{
    const float Hold = 0.06f, Fade = 0.04f, InNightmare = 0.333f;

    /// <summary>Seconds since the last blow that was seen.</summary>
    float m_time = float.MaxValue;
    float m_peak;

    public bool IsHeld => m_time <= Hold;

    /// <summary>As transparent as it is weak; clear when it is over.</summary>
    public Color White => m_time < Hold + Fade ? Color.White * (m_peak * MathF.Min(1, 1 - (m_time - Hold) / Fade)) : Color.Clear;

    /// <param name="strength">Whoever is only brushed flashes less: one sees who was meant.</param>
    public void Begin(float strength = 1)
    {
        if (MarketingModeController.HidesFlashes) return;

        if (GameLogic.Binder.GameState.ActiveDungeon?.HasDungeonModifier(DungeonModifierType.Nightmare) == true) strength *= InNightmare;
        if (m_time < Hold && strength < m_peak) return;

        (m_time, m_peak) = (0, strength);
    }

    /// <summary>When the fight stands still, nobody stays white.</summary>
    public void Advance() => m_time += Time.RealStep;
    public void End() => m_time = float.MaxValue;
}
