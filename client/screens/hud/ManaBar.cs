/*
 * Eases the bar towards the hero's share of mana each frame and writes the exact amount on it;
 * without an active dungeon and hero the frame is skipped and the bar keeps its last look.
 */
namespace View;

/// <summary>The hero's mana: what he spends is gone at once, what he gains fills up smoothly.</summary>
public sealed class ManaBar : Component
{
    const float Rate = 10;

    ProgressBar m_bar;

    internal static ManaBar Make() => Ui.Part<ManaBar>(mana =>
    [
        mana.m_bar = Ui.Bar(Tone.Frost, height: 46).Size(820, 46),
        Ui.Icon("icon_mini_mana", 78).At(Align.Left, -34, 2),
    ]);

    protected override void OnFrame()
    {
        if (GameLogic.Binder.GameState.ActiveDungeon is not { PlayerCharacter: { } hero }) return;

        var most = hero.GetMaxMana();
        var target = Math.Clamp((float)hero.CurrentMana / most, 0, 1);
        // A gain covers Rate times the frame's real time of the distance: from 0.5 towards 1, a
        // step of 0.02 s gives 0.5 + 0.5 * 0.2 = 0.6.
        var value = target < m_bar.Value ? target : m_bar.Value + (target - m_bar.Value) * Math.Clamp(Time.RealStep * Rate, 0, 1);
        // Easing alone only creeps closer, so the last thousandth is jumped.
        if (MathF.Abs(target - value) < 0.001f) value = target;
        if (m_bar.Value != value) m_bar.Value = value;
        m_bar.Label.Value = SmallNumbers.Write(hero.CurrentMana);
    }
}
