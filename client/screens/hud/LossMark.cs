namespace View;

/// <summary>What a blow took from a bar stays bright behind it for a moment.</summary>
sealed class LossMark(Image mark, Image fill)
{
    const float Stays = 0.25f, Pace = 1.2f;

    float m_stays;

    /// <summary>Lies under what fills the bar.</summary>
    public static Image Make(float inset)
    {
        var mark = Ui.Image(Skins.BarFill(Tone.Gold)).Fill(inset);
        mark.KeepsAspect = false;
        (mark.Type, mark.TakesPointer, mark.Enabled) = (ImageType.Filled, false, false);
        return mark;
    }

    public void Begin(float from)
    {
        if (!mark.Enabled) (mark.Enabled, mark.FillAmount) = (true, from);
        m_stays = Stays;
    }

    public void End() => mark.Enabled = false;

    public void Tick(float step)
    {
        if (mark.Enabled && (m_stays -= step) <= 0) mark.Enabled = (mark.FillAmount -= step * Pace) > fill.FillAmount;
    }
}
