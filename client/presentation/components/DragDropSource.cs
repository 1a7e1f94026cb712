/*
 * Carries a smaller copy of the object's picture under the pointer. OnBeginDrag makes the copy on
 * the root canvas, OnDrag moves it, and LetGo destroys it; a drag is on exactly while m_carried is
 * set.
 */
namespace View;

/// <summary>Lets its picture be carried to a <see cref="DragDropTarget"/>.</summary>
public sealed class DragDropSource : Component, IBeginDrag, IDrag, IEndDrag
{
    const float CarriedSize = 0.75f;

    Image? m_carried;

    /// <summary>What the picture stands for.</summary>
    public object? Payload { get; init; }
    public Func<bool>? MayLeave { get; init; }
    public event Action? DragStarted, DragEnded;

    public void OnBeginDrag(PointerEvent pointer)
    {
        if (MayLeave?.Invoke() == false || Object.Get<Image>() is not { ShownSprite: { } picture } own || Canvas.Of(Transform)?.Root is not { } canvas) return;

        m_carried = Ui.Add(canvas.Transform, () => Ui.Image(picture).Size(own.Rect.Width, own.Rect.Height).At(Align.LowerLeft));
        (m_carried.Rect.Pivot, m_carried.Rect.LocalScale) = (new(0.5f), new(CarriedSize));
        OnDrag(pointer);
        DragStarted?.Invoke();
    }

    /// <summary>
    /// Pointer pixels become canvas units: 600 at a scale factor of 2 gives 300.
    /// </summary>
    public void OnDrag(PointerEvent pointer) => m_carried?.Rect.AnchoredPosition = pointer.Position / Canvas.Of(m_carried.Transform)!.ScaleFactor;

    public void OnEndDrag(PointerEvent pointer) => LetGo();

    protected override void OnDisable() => LetGo();

    void LetGo()
    {
        // A drag's end and a disable can both arrive; this lets DragEnded fire once per drag.
        if (m_carried == null) return;

        m_carried.Object.Destroy();
        m_carried = null;
        DragEnded?.Invoke();
    }
}
