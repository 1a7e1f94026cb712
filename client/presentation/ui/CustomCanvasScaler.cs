namespace View;

/// <summary>Screens are designed for 1242 × 2208 units: slimmer windows keep that width, wider ones that height.</summary>
public sealed class CustomCanvasScaler : CanvasScaler
{
    public const float REFERENCE_ASPECT_RATIO = 0.5625f;
    public static readonly Vector2 REFERENCE_SCREEN_SIZE = new(1242, 2208);

    protected override void Scale(Canvas canvas)
    {
        ReferenceSize = REFERENCE_SCREEN_SIZE;
        Match = (float)Screen.Width / Screen.Height <= REFERENCE_ASPECT_RATIO ? 0 : 1;
        base.Scale(canvas);
    }
}
