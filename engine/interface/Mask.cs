/*
 * Limits pixels and rays to nested rectangles: each mask combines its own with the result of the
 * one in Above, up the chain.
 */
namespace Engine;

/// <summary>Shows its children only within its own rectangle.</summary>
public sealed class Mask : Component
{
    Rect m_pixels;
    int m_frame = -1;

    public RectTransform Rect => (RectTransform)Transform;

    protected internal override void OnEnable() => Canvas.MarkOrder(Canvas.Of(Transform));
    protected internal override void OnDisable() => Canvas.MarkOrder(Canvas.Of(Transform));

    internal Mask? Above { get; set; }

    internal Rect PixelsIn(Canvas canvas)
    {
        // Later calls in a frame get the first result, even if the rectangle has moved since.
        if (m_frame == Painter.Frame) return m_pixels;
        m_frame = Painter.Frame;
        var rect = Rect.Rect;
        // A disabled mask gives a huge rectangle, so intersecting leaves the outer one's limits.
        m_pixels = Enabled ? canvas.PixelsOf(new(rect.X, rect.Y), new(rect.Right, rect.Top), Transform.World) : new(0, 0, 100000, 100000);
        if (Above is { } outer) m_pixels = m_pixels.Intersect(outer.PixelsIn(canvas));
        return m_pixels;
    }

    /// <summary>
    /// Without a mask above, null != false is true, so this one decides alone.
    /// </summary>
    internal bool Shows(Vector3 origin, Vector3 direction) =>
        (!Enabled || Rect.Hit(origin, direction, out _)) && Above?.Shows(origin, direction) != false;
}
