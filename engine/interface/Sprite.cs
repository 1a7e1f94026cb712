using System.Diagnostics.CodeAnalysis;
using SkiaSharp;

namespace Engine;

/// <summary>The edges of a picture that keep their size when it stretches, in units.</summary>
public readonly record struct Border(float Left, float Bottom, float Right, float Top)
{
    public Border(float all) : this(all, all, all, all) { }
    public bool IsNone => Left + Bottom + Right + Top <= 0;
}

/// <summary>
/// A picture of the interface. It is known by its drawing, not by pixels: each size in which it is shown is drawn once,
/// sharp, into the shared textures.
/// </summary>
public sealed class Sprite
{
    // Icons come in dozens when a screen opens; they must leave the other cores to the game.
    static readonly SemaphoreSlim s_artists = new(2);

    readonly Action<SKCanvas>? m_draw;
    readonly Spot? m_part;
    readonly List<Variant> m_variants = [];

    sealed class Variant
    {
        public required float Scale;
        public required int Width, Height;
        public int Version = -1;
        public Spot Spot;
        public Task<byte[]>? Job;
    }

    /// <summary>A picture drawn by code, in units, with y downwards.</summary>
    public Sprite(string name, Vector2 size, Action<SKCanvas> draw, Border border = default) => (Name, Size, m_draw, Border) = (name, size, draw, border);

    /// <summary>A part of a texture in pixels, counted from the upper left; without one, all of it.</summary>
    public Sprite(string name, Texture texture, Rect? pixels = null)
    {
        var part = pixels ?? new(0, 0, texture.Width, texture.Height);
        (Name, Size) = (name, part.Size);
        m_part = new(texture, (int)part.X, (int)part.Y, (int)part.Width, (int)part.Height);
    }

    /// <summary>Offscreen pictures must be whole at once: there, drawing waits for its sprites.</summary>
    public static bool IsAwaited { get; set; } = false;

    public string Name { get; }
    public Border Border { get; init; }

    /// <summary>The native size in units of the interface.</summary>
    public Vector2 Size { get; }

    /// <summary>Parts of the picture that reach beyond the element: shadows and glows, in units.</summary>
    public Border Bleed { get; init; }

    /// <summary>Round at both ends whatever its height is: it only stretches sideways.</summary>
    public bool IsPill { get; init; }

    /// <summary>A light or a haze without edges: shown larger than it is, it is not drawn any larger.</summary>
    public bool IsSoft { get; init; }

    /// <summary>Drawn off the main thread; the element shows it a frame or two later.</summary>
    public bool IsDrawnAside { get; init; }

    /// <summary>Units of the interface that make one of the world.</summary>
    public float PixelsPerUnit { get; init; } = 100;
    public Vector2 WorldSize => Size / PixelsPerUnit;

    /// <summary>The picture in its native size; for drawings that are not ready yet, an empty one.</summary>
    public Spot Native => TryPlace(1, out var spot) ? spot : Atlas.Nothing;

    public Texture Texture => Native.Texture;

    /// <summary>Upper left and lower right corner as shares of the texture.</summary>
    public Vector2 UvLow => new(Native.Uv.X, Native.Uv.Y);
    public Vector2 UvHigh => new(Native.Uv.Z, Native.Uv.W);

    /// <summary>What stands where a picture is missing.</summary>
    public static Sprite Missing { get; } = new("missing", new(100), static canvas =>
    {
        using var paint = new SKPaint { IsAntialias = true, Color = new(0xff, 0x40, 0xc0, 0x50) };
        canvas.DrawRoundRect(4, 4, 92, 92, 18, 18, paint);
        paint.Color = new(0xff, 0x60, 0xd0);
        paint.Style = SKPaintStyle.Stroke;
        paint.StrokeWidth = 6;
        canvas.DrawRoundRect(5, 5, 90, 90, 18, 18, paint);
        canvas.DrawLine(32, 32, 68, 68, paint);
        canvas.DrawLine(68, 32, 32, 68, paint);
    });

    /// <summary>The picture at that many pixels for a unit. False while it is still being drawn: then it may be there in another size.</summary>
    internal bool TryPlace(float scale, out Spot spot)
    {
        if (m_part is { } part)
        {
            spot = part;
            return true;
        }
        var variant = Find(IsSoft ? MathF.Min(scale, 1) : scale);
        if (variant.Version != Atlas.Version && !TryStore(variant))
        {
            spot = FindDrawn();
            return false;
        }
        spot = variant.Spot;
        return true;
    }

    /// <summary>In whichever size; one that somebody had drawn beforehand comes into the shared textures now.</summary>
    Spot FindDrawn()
    {
        for (var i = m_variants.Count - 1; i >= 0; i--)
            if (m_variants[i] is var variant && (variant.Version == Atlas.Version || variant.Job is { IsCompleted: true } && TryStore(variant))) return variant.Spot;
        return default;
    }

    Variant Find(float scale)
    {
        foreach (var variant in m_variants)
            if (variant.Scale >= scale * 0.98f && variant.Scale <= scale * 1.2f) return variant;
        var (width, height) = (Math.Clamp((int)MathF.Ceiling(Size.X * scale - 0.01f), 1, 4096), Math.Clamp((int)MathF.Ceiling(Size.Y * scale - 0.01f), 1, 4096));
        var made = new Variant { Scale = scale, Width = width, Height = height };
        m_variants.Add(made);
        return made;
    }

    bool TryStore(Variant variant)
    {
        if (IsDrawnAside && !IsAwaited)
        {
            variant.Job ??= Task.Run(() => DrawAside(variant));
            if (!variant.Job.IsCompleted) return false;
        }
        variant.Spot = Atlas.Add(variant.Width, variant.Height, variant.Job?.Result ?? Draw(variant));
        variant.Job = null;
        variant.Version = Atlas.Version;
        return true;
    }

    async Task<byte[]> DrawAside(Variant variant)
    {
        await s_artists.WaitAsync();
        try { return Draw(variant); }
        finally { s_artists.Release(); }
    }

    byte[] Draw(Variant variant)
    {
        try
        {
            return Atlas.Draw(variant.Width, variant.Height, canvas =>
            {
                canvas.Scale(variant.Width / Size.X, variant.Height / Size.Y);
                m_draw!(canvas);
            });
        }
        catch (Exception fault)
        {
            Log.Exception(fault, $"The sprite \"{Name}\" cannot be drawn");
            return new byte[variant.Width * variant.Height * 4];
        }
    }
}

/// <summary>A named set of sprites. Who draws them says so once, with <see cref="Source"/>.</summary>
public sealed class SpriteAtlas
{
    static readonly Dictionary<string, SpriteAtlas> s_loaded = [];

    readonly Dictionary<string, Sprite?> m_sprites = [];

    SpriteAtlas(string name) => Name = name;

    /// <summary>Gives the sprite of an atlas by both names, or null.</summary>
    public static Func<string, string, Sprite?> Source { get; set; } = static (_, _) => null;

    public string Name { get; }

    public static SpriteAtlas Load(string name) => s_loaded.TryGetValue(name, out var known) ? known : s_loaded[name] = new(name);

    [Loader]
    static SpriteAtlas? LoadPath(string path) => path.StartsWith("Sprites/") ? Load(path["Sprites/".Length..]) : null;

    public bool TryFind(string sprite, [NotNullWhen(true)] out Sprite? found)
    {
        if (!m_sprites.TryGetValue(sprite, out found)) m_sprites[sprite] = found = Source(Name, sprite);
        return found != null;
    }

    /// <summary>The sprite of that name; one that nobody drew is logged once and shows a mark.</summary>
    public Sprite Find(string sprite)
    {
        if (TryFind(sprite, out var found)) return found;
        Log.Warning($"The atlas \"{Name}\" has no sprite \"{sprite}\".");
        m_sprites[sprite] = Sprite.Missing;
        return Sprite.Missing;
    }
}
