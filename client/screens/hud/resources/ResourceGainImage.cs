namespace View;

/// <summary>One of the pictures that fly to a counter.</summary>
public sealed class ResourceGainImage : Component, IPoolable
{
    /// <summary>In units, before it is scaled.</summary>
    const float Size = 256;

    public Image Image, Borders;

    internal static ResourceGainImage Make() => Ui.Part<ResourceGainImage>(gain =>
    [
        gain.Borders = Ui.Image(null).Fill(),
        gain.Image = Ui.Image(null).Fill(Size * 0.06f),
    ]).Size(Size, Size).With(static gain => ((RectTransform)gain.Transform).AnchorMin = ((RectTransform)gain.Transform).AnchorMax = default);

    public void Show(Sprite icon, Sprite? borders)
    {
        (Image.Sprite, Borders.Sprite) = (icon, borders);
        (Image.Enabled, Borders.Enabled) = (true, borders != null);
    }

    public void CleanUpForReuse() => Image.Enabled = Borders.Enabled = false;
}
