using System.Collections;

namespace View;

/// <summary>
/// Slides a panel out past an edge of the window and back. Where the layout put it, it is open; the first call takes it out
/// at once, so that it can come in.
/// </summary>
public sealed class OffscreenOpenClose : Component
{
    public enum Side { Left, Right, Top, Bottom }

    Vector2 m_openPosition;
    bool m_isReady;
    Routine? m_slide;

    public Side Edge { get; init; }

    /// <summary>Keeps shadows, and what hangs over, out of sight as well.</summary>
    public float Margin { get; init; } = 60;
    public RectTransform RectTm => (RectTransform)Transform;

    /// <summary>What was asked for last, whether or not the panel is there yet.</summary>
    public bool IsOpen { get; private set; } = true;
    public bool IsAnimating => m_slide is { IsRunning: true };
    public Action<OffscreenOpenClose>? OpenCallback { get; set; }
    public Action<OffscreenOpenClose>? CloseCallback { get; set; }

    public void Open(float duration = ConfigUi.SLIDING_PANEL_ENTRY_DURATION, Easing.Function easing = Easing.Function.OUT_CUBIC, float delay = 0) => Animate(true, duration, easing, delay);
    public void Close(float duration = ConfigUi.SLIDING_PANEL_EXIT_DURATION, Easing.Function easing = Easing.Function.IN_CUBIC, float delay = 0) => Animate(false, duration, easing, delay);

    protected override void OnAfterFrame()
    {
        // The window may have grown.
        if (m_isReady && !IsOpen && !IsAnimating) RectTm.AnchoredPosition = Outside();
    }

    void Animate(bool open, float duration, Easing.Function easing, float delay)
    {
        if (!m_isReady)
        {
            m_isReady = true;
            Canvas.ForceUpdate();
            m_openPosition = RectTm.AnchoredPosition;
            RectTm.AnchoredPosition = Outside();
        }
        IsOpen = open;
        StopRoutine(m_slide);
        if (duration > 0 && Object.ActiveInHierarchy) m_slide = StartRoutine(Slide(duration, easing, delay));
        else End();
    }

    IEnumerator Slide(float duration, Easing.Function easing, float delay)
    {
        if (delay > 0) yield return Wait.RealSeconds(delay);
        var (from, to) = (RectTm.AnchoredPosition, IsOpen ? m_openPosition : Outside());
        yield return Motions.Run(duration, part => RectTm.AnchoredPosition = from + (to - from) * part, easing);
        End();
    }

    void End()
    {
        RectTm.AnchoredPosition = IsOpen ? m_openPosition : Outside();
        (IsOpen ? OpenCallback : CloseCallback)?.Invoke(this);
    }

    Vector2 Outside()
    {
        if (Canvas.Of(Transform.Parent)?.Root.Rect is not { } window) return m_openPosition;

        var scale = RectTm.Parent!.WorldScale.X / window.WorldScale.X;
        var pivot = window.InversePoint(RectTm.Position) / scale;
        var moved = RectTm.AnchoredPosition - m_openPosition;
        var (rect, area) = (RectTm.Rect, window.Rect);
        var (x, y) = (pivot.X - moved.X, pivot.Y - moved.Y);
        return m_openPosition + Edge switch
        {
            Side.Left => new Vector2(area.X / scale - (x + rect.Right) - Margin, 0),
            Side.Right => new Vector2(area.Right / scale - (x + rect.X) + Margin, 0),
            Side.Top => new Vector2(0, area.Top / scale - (y + rect.Y) + Margin),
            _ => new Vector2(0, area.Y / scale - (y + rect.Top) - Margin),
        };
    }
}
