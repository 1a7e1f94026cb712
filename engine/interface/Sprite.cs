using System.Globalization;
using System.Text.RegularExpressions;
using SkiaSharp;
using Svg.Skia;

namespace Engine;

/// <summary>The edges of a picture that keep their size when it stretches, in units.</summary>
public readonly record struct Border(float Left, float Bottom, float Right, float Top)
{
    public Border(float all) : this(all, all, all, all) { }
    public bool IsNone => Left + Bottom + Right + Top <= 0;
}

/// <summary>
/// A picture of the interface. It is known by its drawing, not by pixels: each size in which it is shown is drawn once,
/// sharp, into the shared textures. A file is read and drawn off the main thread.
/// </summary>
public sealed class Sprite
{
    static readonly SemaphoreSlim s_oneReader = new(1);

    readonly Action<SKCanvas>? m_draw;
    readonly Spot? m_part;
    readonly string? m_file;
    readonly List<Variant> m_variants = [];
    SKPicture? m_picture;
    Vector2 m_size;

    sealed class Variant
    {
        public required float Scale;
        public required int Width, Height;
        public int Version = -1;
        public Spot Spot;
        public Task<byte[]>? Job;
    }

    /// <summary>A picture drawn by code, in units, with y downwards.</summary>
    public Sprite(string name, Vector2 size, Action<SKCanvas> draw, Border border = default) => (Name, m_size, m_draw, Border) = (name, size, draw, border);

    /// <summary>A part of a texture in pixels, counted from the upper left; without one, all of it.</summary>
    public Sprite(string name, Texture texture, Rect? pixels = null)
    {
        var part = pixels ?? new(0, 0, texture.Width, texture.Height);
        (Name, m_size) = (name, part.Size);
        m_part = new(texture, (int)part.X, (int)part.Y, (int)part.Width, (int)part.Height);
    }

    Sprite(string name, string file) => (Name, m_file) = (name, file);

    /// <summary>Offscreen pictures must be whole at once: there, drawing waits for its sprites.</summary>
    public static bool IsAwaited { get; set; } = false;

    public string Name { get; }
    public Border Border { get; init; }

    /// <summary>The native size in units of the interface.</summary>
    public Vector2 Size => m_size == default && m_file != null ? m_size = SizeOf(m_file) : m_size;

    /// <summary>Units of the interface that make one of the world.</summary>
    public float PixelsPerUnit { get; init; } = 100;
    public Vector2 WorldSize => Size / PixelsPerUnit;

    /// <summary>The picture in its native size; for drawings that are not ready yet, an empty one.</summary>
    public Spot Native => TryPlace(1, out var spot) ? spot : Atlas.Nothing;

    public Texture Texture => Native.Texture;

    /// <summary>Upper left and lower right corner as shares of the texture.</summary>
    public Vector2 UvLow => new(Native.Uv.X, Native.Uv.Y);
    public Vector2 UvHigh => new(Native.Uv.Z, Native.Uv.W);

    /// <summary>An icon in a file that a drawing program opens.</summary>
    public static Sprite FromFile(string name, string svgFile) => new(name, svgFile);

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

    /// <summary>The picture at that many pixels for a unit. False while it is still being drawn.</summary>
    internal bool TryPlace(float scale, out Spot spot)
    {
        if (m_part is { } part)
        {
            spot = part;
            return true;
        }
        var variant = Find(scale);
        if (variant.Version != Atlas.Version && !TryStore(variant))
        {
            spot = default;
            return false;
        }
        spot = variant.Spot;
        return true;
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
        if (m_draw != null) variant.Spot = Atlas.Draw(variant.Width, variant.Height, canvas => Draw(canvas, variant));
        else
        {
            variant.Job ??= Task.Run(() => Read(variant));
            if (!variant.Job.IsCompleted && !IsAwaited) return false;
            variant.Spot = Atlas.Add(variant.Width, variant.Height, variant.Job.GetAwaiter().GetResult());
            variant.Job = null;
        }
        variant.Version = Atlas.Version;
        return true;
    }

    void Draw(SKCanvas canvas, Variant variant)
    {
        canvas.Scale(variant.Width / Size.X, variant.Height / Size.Y);
        m_draw!(canvas);
    }

    async Task<byte[]> Read(Variant variant)
    {
        await s_oneReader.WaitAsync();
        try
        {
            m_picture ??= ReadPicture(m_file!);
            return Rasterise(m_picture, variant.Width, variant.Height);
        }
        catch (Exception fault)
        {
            Log.Error($"The icon \"{Name}\" cannot be drawn: {fault.Message}");
            return new byte[variant.Width * variant.Height * 4];
        }
        finally { s_oneReader.Release(); }
    }

    static SKPicture ReadPicture(string file)
    {
        using var svg = new SKSvg();
        var picture = svg.Load(file) ?? throw new InvalidDataException($"{file} is no SVG drawing.");
        // The reader frees its own picture; a copy stays.
        using var recorder = new SKPictureRecorder();
        recorder.BeginRecording(picture.CullRect).DrawPicture(picture);
        return recorder.EndRecording();
    }

    static unsafe byte[] Rasterise(SKPicture picture, int width, int height)
    {
        var pixels = new byte[width * height * 4];
        fixed (byte* start = pixels)
        {
            using var surface = SKSurface.Create(new SKImageInfo(width, height, SKColorType.Rgba8888, SKAlphaType.Premul), (nint)start);
            var bounds = picture.CullRect;
            surface.Canvas.Scale(width / bounds.Width, height / bounds.Height);
            surface.Canvas.Translate(-bounds.Left, -bounds.Top);
            surface.Canvas.DrawPicture(picture);
            surface.Flush();
        }
        return pixels;
    }

    /// <summary>The size that the drawing's first line states, without reading the drawing.</summary>
    static Vector2 SizeOf(string file)
    {
        using var reader = new StreamReader(file);
        var start = new char[1000];
        var head = new string(start, 0, reader.ReadBlock(start));
        if (Regex.Match(head, """viewBox="[-\d.]+[ ,]+[-\d.]+[ ,]+([\d.]+)[ ,]+([\d.]+)""") is not { Success: true } found) return new(100);
        return new(float.Parse(found.Groups[1].Value, CultureInfo.InvariantCulture), float.Parse(found.Groups[2].Value, CultureInfo.InvariantCulture));
    }
}

/// <summary>The icons of one folder: content/Icons/NAME holds an SVG file for each.</summary>
public sealed class SpriteAtlas
{
    static readonly Dictionary<string, SpriteAtlas> s_loaded = [];

    readonly Dictionary<string, Sprite> m_sprites = [];

    SpriteAtlas(string name)
    {
        Name = name;
        var folder = Path.Combine(AppContext.BaseDirectory, "content", "Icons", name);
        if (!Directory.Exists(folder))
        {
            Log.Warning($"There is no folder of icons \"{name}\".");
            return;
        }
        foreach (var file in Directory.EnumerateFiles(folder, "*.svg"))
        {
            var sprite = Path.GetFileNameWithoutExtension(file);
            m_sprites[sprite] = Sprite.FromFile(sprite, file);
        }
    }

    public string Name { get; }
    public IReadOnlyCollection<string> SpriteNames => m_sprites.Keys;

    public static SpriteAtlas Load(string name) => s_loaded.TryGetValue(name, out var known) ? known : s_loaded[name] = new(name);

    public bool Has(string sprite) => m_sprites.ContainsKey(sprite);

    /// <summary>The sprite of that name; one that nobody drew is logged once and shows a mark.</summary>
    public Sprite Find(string sprite)
    {
        if (m_sprites.TryGetValue(sprite, out var found)) return found;
        Log.Warning($"The atlas \"{Name}\" has no sprite \"{sprite}\".");
        return m_sprites[sprite] = Sprite.Missing;
    }
}
