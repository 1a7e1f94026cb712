namespace View;

/// <summary>The heads of those who watch a duel, along the lower edge of the picture. They leap up at each hard blow.</summary>
public sealed class DuelCrowd : Component
{
    /// <summary>As many as the widest window has room for.</summary>
    const int Heads = 35;
    const float Width = 190, Apart = 128, Low = -22, Height = 90, Seconds = 0.45f;

    readonly Image[] m_heads = new Image[Heads];
    float m_leapt = Seconds * 2;

    internal static DuelCrowd Make() => Ui.Part<DuelCrowd>(static crowd =>
    [
        .. Enumerable.Range(0, Heads).Select(place => crowd.m_heads[place] = Ui.Icon("icon_spectator", Width + place * 37 % 50).At(Align.Down)),
    ]);

    protected override void OnEnable() => Hear(On.CharacterDealtDamage, OnDamage);

    void OnDamage(Hit hit)
    {
        if (hit is { Critted: true, Silent: false, Target.IsHero: true } && m_leapt > Seconds) m_leapt = 0;
    }

    protected override void OnFrame()
    {
        m_leapt += Time.Step;
        var end = Screen.Width / Canvas.Of(Transform)!.ScaleFactor / 2 + Apart;
        for (var i = 0; i < Heads; i++)
        {
            var place = (i - Heads / 2) * Apart;
            m_heads[i].Enabled = MathF.Abs(place) < end;
            // Each in his own time, and nobody stands quite still.
            var leap = Math.Clamp((m_leapt - i * 5 % 7 * 0.025f) / Seconds, 0, 1);
            var sway = 5 * MathF.Sin(Time.Now * 2.4f + i * 1.7f);
            m_heads[i].Rect.AnchoredPosition = new(place, Low + sway + Height * MathF.Sin(leap * MathF.PI));
        }
    }
}
