namespace Engine;

/// <summary>Keeps its rectangle within the part of the screen that no notch hides.</summary>
public class SafeAreaPanel : Component
{
    public Rect LastSafeArea { get; private set; }

    protected internal override void OnEnable() => Fit();
    protected internal override void OnAfterFrame() => Fit();

    void Fit()
    {
        var (area, whole) = (Screen.SafeArea, new Vector2(Screen.Width, Screen.Height));
        var rect = (RectTransform)Transform;
        rect.AnchorMin = new Vector2(area.X, area.Y) / whole;
        rect.AnchorMax = new Vector2(area.Right, area.Top) / whole;
        rect.SizeDelta = rect.AnchoredPosition = default;
        LastSafeArea = area;
    }
}

/// <summary>Keeps a shape, as large as fits into the parent.</summary>
public class AspectFitter : Component
{
    /// <summary>Width divided by height.</summary>
    public float Ratio { get; set; } = 1;

    protected internal override void OnEnable() => Fit();
    protected internal override void OnAfterFrame() => Fit();

    protected virtual void Fit()
    {
        if (Transform.Parent is not RectTransform parent || Ratio <= 0) return;
        var rect = (RectTransform)Transform;
        var height = MathF.Min(parent.Height, parent.Width / Ratio);
        (rect.AnchorMin, rect.AnchorMax) = (new(0.5f), new(0.5f));
        (rect.SizeDelta, rect.AnchoredPosition) = (new(height * Ratio, height), default);
    }
}

/// <summary>Says how many pixels a unit of the canvas has, by comparing the screen with the size that screens are designed for.</summary>
public class CanvasScaler : Component
{
    public Vector2 ReferenceSize { get; set; } = new(1242, 2208);

    /// <summary>0 keeps the reference width on every screen, 1 the reference height.</summary>
    public float Match { get; set; }

    protected internal virtual void Scale(Canvas canvas)
    {
        var (width, height) = (Screen.Width / ReferenceSize.X, Screen.Height / ReferenceSize.Y);
        canvas.ScaleFactor = MathF.Pow(width, 1 - Match) * MathF.Pow(height, Match);
    }
}
