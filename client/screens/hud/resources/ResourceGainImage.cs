/*
 * A pooled picture with an optional border behind it, which is given its sprites by Show and
 * switched off when it is cleaned up for reuse.
 */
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

    public void Show(Sprite icon, Sprite? borders, bool isSeen)
    {
        (Image.Sprite, Borders.Sprite) = (icon, borders);
        // Comes after the sprites, because SetSeen checks whether there is a border.
        SetSeen(isSeen);
    }

    /// <summary>
    /// Without a sprite the border stays off, even when the picture is seen.
    /// </summary>
    public void SetSeen(bool isSeen) => (Image.Enabled, Borders.Enabled) = (isSeen, isSeen && Borders.Sprite != null);
    public void CleanUpForReuse() => SetSeen(false);
}
