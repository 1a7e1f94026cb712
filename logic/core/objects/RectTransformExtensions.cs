/*
 * Reads and sets the size, edges and position of a RectTransform. The corner setters all go
 * through SetCorner, which works out where the pivot must lie and hands that to
 * SetPositionOfPivot. They use the size and pivot of the moment, so set those first.
 */
using Engine;

/// <summary>Sizes and places of interface elements. Corners are named as they lie on the screen.</summary>
public static class RectTransformExtensions
{
    public static void SetPivotAndAnchors(this RectTransform rect, Vector2 point) => rect.Pivot = rect.AnchorMin = rect.AnchorMax = point;
    public static Vector2 GetSize(this RectTransform rect) => rect.Size;
    public static float GetWidth(this RectTransform rect) => rect.Width;
    public static float GetHeight(this RectTransform rect) => rect.Height;

    /// <summary>Grows around the pivot.</summary>
    public static void SetSize(this RectTransform rect, Vector2 size) => rect.Resize(size);
    /// <summary>
    /// Axis 0 is the width and axis 1 the height.
    /// </summary>
    public static void SetWidth(this RectTransform rect, float width) => rect.Resize(0, width);
    public static void SetHeight(this RectTransform rect, float height) => rect.Resize(1, height);

    public static float GetTop(this RectTransform rect) => rect.OffsetMax.Y;
    public static float GetBottom(this RectTransform rect) => rect.OffsetMin.Y;
    /// <summary>
    /// OffsetMax is replaced as a whole, so its X has to be carried over.
    /// </summary>
    public static void SetTop(this RectTransform rect, float top) => rect.OffsetMax = new(rect.OffsetMax.X, top);
    public static void SetBottom(this RectTransform rect, float bottom) => rect.OffsetMin = new(rect.OffsetMin.X, bottom);
    public static void SetDefaultScale(this RectTransform rect) => rect.LocalScale = Vector3.One;

    public static Rect GetWorldRect(this RectTransform rect, Vector2 scale)
    {
        Span<Vector3> corners = stackalloc Vector3[4];
        rect.GetWorldCorners(corners);
        // Only the place comes from the world corners; the size is the rect's own times the
        // caller's scale, so a width of 200 with a scale of 0.5 gives 100.
        return new(corners[0].X, corners[0].Y, rect.Width * scale.X, rect.Height * scale.Y);
    }

    /// <summary>
    /// Z is kept, so the depth of the element does not change.
    /// </summary>
    public static void SetPositionOfPivot(this RectTransform rect, Vector2 position) => rect.LocalPosition = new(position, rect.LocalPosition.Z);
    public static void SetLeftBottomPosition(this RectTransform rect, Vector2 position) => SetCorner(rect, position, new(0, 0));
    public static void SetLeftTopPosition(this RectTransform rect, Vector2 position) => SetCorner(rect, position, new(0, 1));
    public static void SetRightBottomPosition(this RectTransform rect, Vector2 position) => SetCorner(rect, position, new(1, 0));
    public static void SetRightTopPosition(this RectTransform rect, Vector2 position) => SetCorner(rect, position, new(1, 1));

    /// <summary>
    /// Corners count from (0, 0) at the left bottom to (1, 1) at the right top. To put the right
    /// top corner of a 100 by 40 element with a central pivot at (10, 20), the pivot goes to (-40,
    /// 0).
    /// </summary>
    static void SetCorner(RectTransform rect, Vector2 position, Vector2 corner) => rect.SetPositionOfPivot(position + (rect.Pivot - corner) * rect.Size);
}
