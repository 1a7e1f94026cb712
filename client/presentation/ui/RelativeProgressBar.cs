/*
 * Lays coloured fills side by side in one bar by moving their anchors: Ui.Shares builds the parts
 * at equal widths, and each later Refresh slides them to new shares.
 */
namespace View;

/// <summary>Shares of a whole, side by side.</summary>
public sealed class RelativeProgressBar : Component
{
    const float Seconds = 0.3f;

    internal Image[] Parts { get; set; } = [];

    /// <param name="shares">One for each part; 1 is the whole.</param>
    public void Refresh(params float[] shares)
    {
        // The widths on show are read back from the anchors, so a new move starts from what is
        // visible.
        float[] old = [.. Parts.Select(static part => part.Rect.AnchorMax.X - part.Rect.AnchorMin.X)];
        PartMover.Of(this).Begin(PartMover.Kind.Place, Seconds, 0, way =>
        {
            var end = 0f;
            for (var i = 0; i < Parts.Length; i++)
            {
                Parts[i].Rect.AnchorMin = new(end, 0);
                // Each part begins where the last one ended; going from 0.5 to 0.8, the first ends
                // at 0.65 halfway.
                end += old[i] + (shares[i] - old[i]) * way;
                Parts[i].Rect.AnchorMax = new(end, 1);
            }
        }, Easing.Function.OUT_CUBIC);
    }
}

public static partial class Ui
{
    public static RelativeProgressBar Shares(float height, params ReadOnlySpan<Tone> tones)
    {
        var bar = Make("Shares").Object.Add<RelativeProgressBar>();
        bar.Parts = new Image[tones.Length];
        for (var i = 0; i < tones.Length; i++) Put(bar.Transform, bar.Parts[i] = Surface(Skins.BarFill(tones[i])).Fill());
        bar.Refresh([.. bar.Parts.Select(part => 1f / bar.Parts.Length)]);
        return bar.Height(height).Wide();
    }
}
