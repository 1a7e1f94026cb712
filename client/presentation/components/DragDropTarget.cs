/*
 * A drop zone for dragged sources: entering and leaving only switch the highlight, while a drop
 * first puts the light out, then fills the receiver and raises the event.
 */
namespace View;

/// <summary>Takes what is carried here. Its own picture lights up meanwhile, and another one may show what it got.</summary>
public sealed class DragDropTarget : Component, IDrop, IPointerEnter, IPointerExit
{
    Color m_plain;
    bool m_isLit;

    public Image? Receiver { get; init; }
    public Color Highlight { get; init; } = Tone.Green.Light;
    public Func<DragDropSource, bool>? Takes { get; init; }
    public event Action<DragDropSource>? Dropped;

    public void OnPointerEnter(PointerEvent pointer) => Light(Carried(pointer) != null);
    public void OnPointerExit(PointerEvent pointer) => Light(false);

    public void OnDrop(PointerEvent pointer)
    {
        Light(false);
        if (Carried(pointer) is not { } source) return;

        if (Receiver != null) (Receiver.Enabled, Receiver.OverrideSprite) = (true, source.Object.Get<Image>()!.ShownSprite);
        Dropped?.Invoke(source);
    }

    /// <summary>
    /// Null unless something is being dragged, it has a DragDropSource and Takes does not refuse
    /// it; without a Takes the source passes, since null differs from false.
    /// </summary>
    DragDropSource? Carried(PointerEvent pointer) =>
        pointer.IsDragging && pointer.Dragged?.Get<DragDropSource>() is { } source && Takes?.Invoke(source) != false ? source : null;

    void Light(bool isLit)
    {
        // Without the check for a repeated state, lighting twice would store the highlight as the
        // plain colour.
        if (isLit == m_isLit || Object.Get<Image>() is not { } own) return;

        m_isLit = isLit;
        if (isLit) m_plain = own.Color;
        own.Color = isLit ? Highlight : m_plain;
    }
}
