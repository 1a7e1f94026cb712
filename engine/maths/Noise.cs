namespace Engine;

/// <summary>Chance without jumps: near points have near values.</summary>
public static class Noise
{
    /// <summary>From 0 to 1, and 0.5 at whole numbers.</summary>
    public static float Perlin(float x, float y)
    {
        var (left, low) = (MathF.Floor(x), MathF.Floor(y));
        var (dx, dy) = (x - left, y - low);
        var (column, row) = ((int)left, (int)low);
        var (u, v) = (Fade(dx), Fade(dy));
        var bottom = float.Lerp(Slope(column, row, dx, dy), Slope(column + 1, row, dx - 1, dy), u);
        var top = float.Lerp(Slope(column, row + 1, dx, dy - 1), Slope(column + 1, row + 1, dx - 1, dy - 1), u);
        return Math.Clamp(float.Lerp(bottom, top, v) * 0.7071f + 0.5f, 0, 1);
    }

    static float Fade(float t) => t * t * t * (t * (t * 6 - 15) + 10);

    /// <summary>How high the ground is here if it rises from a corner in that corner's own direction.</summary>
    static float Slope(int column, int row, float x, float y)
    {
        var hash = (uint)column * 0x9e3779b1 ^ (uint)row * 0x85ebca77;
        hash = (hash ^ hash >> 15) * 0x2c1b3c6d;
        var (sin, cos) = MathF.SinCos((hash >> 8) * (MathF.Tau / (1 << 24)));
        return x * cos + y * sin;
    }
}
