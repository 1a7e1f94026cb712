namespace Engine;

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
