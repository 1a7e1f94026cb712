using Silk.NET.OpenGL;

namespace Engine;

/// <summary>A rectangle; x and y are its lower left corner.</summary>
public readonly record struct Rect(float X, float Y, float Width, float Height)
{
    public float Right => X + Width;
    public float Top => Y + Height;
    public Vector2 Center => new(X + Width / 2, Y + Height / 2);
    public Vector2 Size => new(Width, Height);
    public bool Contains(Vector2 point) => point.X >= X && point.Y >= Y && point.X < Right && point.Y < Top;

    public Rect Intersect(Rect other)
    {
        var (x, y) = (MathF.Max(X, other.X), MathF.Max(Y, other.Y));
        return new(x, y, MathF.Max(0, MathF.Min(Right, other.Right) - x), MathF.Max(0, MathF.Min(Top, other.Top) - y));
    }
}

/// <summary>What the player looks at, in pixels. Without a window it has the size that tests give it.</summary>
public static class Screen
{
    public static int Width { get; private set; } = 1080;
    public static int Height { get; private set; } = 1920;

    /// <summary>Dots an inch; 0 when the system does not know.</summary>
    public static float Dpi { get; set; } = 96;

    /// <summary>What draws, as its driver calls itself; nulls without a window.</summary>
    public static (string? Name, string? Vendor, string? Version) GraphicsDevice =>
        Gpu.IsOpen ? (Gpu.Gl.GetStringS(StringName.Renderer), Gpu.Gl.GetStringS(StringName.Vendor), Gpu.Gl.GetStringS(StringName.Version)) : default;

    /// <summary>How often each pixel is looked at to smooth its edges: 1 is fast and rough, 4 is smooth.</summary>
    public static int Samples { get; set; } = 4;

    /// <summary>How often the device was asked to draw for the last frame.</summary>
    public static int DrawCalls { get; internal set; }

    public static void Resize(int width, int height)
    {
        Width = Math.Max(1, width);
        Height = Math.Max(1, height);
    }
}
