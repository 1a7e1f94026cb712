namespace Engine;

/// <summary>A named part of a texture.</summary>
public sealed class Sprite(string name, Texture texture, Rect pixels)
{
    public string Name => name;
    public Texture Texture => texture;

    /// <summary>Its part of the texture in pixels, counted from the upper left.</summary>
    public Rect Pixels => pixels;

    /// <summary>Widths of the left, lower, right and upper edges that keep their size when it is stretched, in pixels.</summary>
    public Vector4 Border { get; init; }

    /// <summary>Pixels that make one unit in the world.</summary>
    public float PixelsPerUnit { get; init; } = 100;

    public Vector2 UvLow { get; } = new(pixels.X / texture.Width, pixels.Y / texture.Height);
    public Vector2 UvHigh { get; } = new(pixels.Right / texture.Width, pixels.Top / texture.Height);

    /// <summary>Its size in the world.</summary>
    public Vector2 Size => pixels.Size / PixelsPerUnit;
}
