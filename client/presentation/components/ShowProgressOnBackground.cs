namespace View;

/// <summary>Colours a background by how far the campaign has come.</summary>
public sealed class ShowProgressOnBackground : Component
{
    public Image? Background { get; set; }

    /// <summary>From the first act to the last.</summary>
    public Slider? Slider { get; set; }
    public Color ColorStart { get; set; }
    public Color ColorBetween { get; set; }
    public Color ColorEnd { get; set; }

    /// <summary>Where the colour between stands; outside 0 to 1 there is none.</summary>
    public float PosBetween { get; set; } = 0.5f;

    protected override void OnFrame()
    {
        if (Background.Exists() && Slider.Exists()) Background.Color = At(Slider.Value);
    }

    protected override void OnDisable() => Background?.Color = Color.White;

    Color At(float progress)
    {
        if (PosBetween is < 0 or >= 1) return Color.Lerp(ColorStart, ColorEnd, progress);
        return progress < PosBetween
            ? Color.Lerp(ColorStart, ColorBetween, progress / PosBetween)
            : Color.Lerp(ColorBetween, ColorEnd, (progress - PosBetween) / (1 - PosBetween));
    }
}
