using Silk.NET.OpenGL;
using SkiaSharp;

namespace Engine;

/// <summary>A place in one of the shared textures, with its pixels counted from the upper left.</summary>
public readonly record struct Spot(Texture Texture, int X, int Y, int Width, int Height)
{
    /// <summary>Left, top, right and bottom as shares of the texture.</summary>
    public Vector4 Uv => new((float)X / Texture.Width, (float)Y / Texture.Height, (float)(X + Width) / Texture.Width, (float)(Y + Height) / Texture.Height);

    /// <summary>The same up to the middle of its outermost pixels: shown larger, they would mix with the empty ones beside them.</summary>
    public Vector4 InnerUv => Uv + new Vector4(0.5f / Texture.Width, 0.5f / Texture.Height, -0.5f / Texture.Width, -0.5f / Texture.Height);
}

/// <summary>
/// The textures that hold everything the interface draws with: icons, panels and letters, so that a whole screen is one
/// draw. Pictures are stored at the size in pixels in which they are shown.
/// </summary>
public static class Atlas
{
    const int PageSize = 2048, MostPages = 6, Gap = 3;

    static readonly List<Page> s_pages = [], s_retired = [];
    static readonly byte[] s_whitePixels = [.. Enumerable.Repeat((byte)255, 4 * 4 * 4)];
    static Spot s_white;
    static int s_whiteVersion = -1;

    /// <summary>Rises when everything stored so far is gone.</summary>
    public static int Version { get; private set; }

    /// <summary>One white pixel, for plain colours.</summary>
    public static Spot White
    {
        get
        {
            if (s_whiteVersion == Version) return s_white;
            var spot = Add(4, 4, s_whitePixels);
            (s_white, s_whiteVersion) = (spot with { X = spot.X + 1, Y = spot.Y + 1, Width = 2, Height = 2 }, Version);
            return s_white;
        }
    }

    internal static Spot Nothing { get; } = new(new Texture(1, 1), 0, 0, 1, 1);

    public static Spot Add(int width, int height, byte[] pixels)
    {
        if (width > PageSize - Gap || height > PageSize - Gap)
            return new(new Texture(width, height, pixels), 0, 0, width, height);
        foreach (var page in s_pages)
            if (page.TryAdd(width, height, pixels, out var spot)) return spot;
        // Windows that change their size again and again leave pictures behind that nobody shows any more.
        if (s_pages.Count == MostPages) Clear();
        var fresh = new Page();
        s_pages.Add(fresh);
        return fresh.TryAdd(width, height, pixels, out var first) ? first : throw new InvalidOperationException("An empty page has no room.");
    }

    /// <summary>The bytes of a picture that code draws.</summary>
    public static unsafe byte[] Draw(int width, int height, Action<SKCanvas> draw)
    {
        var pixels = new byte[width * height * 4];
        fixed (byte* start = pixels)
        {
            using var surface = SKSurface.Create(new SKImageInfo(width, height, SKColorType.Rgba8888, SKAlphaType.Premul), (nint)start);
            draw(surface.Canvas);
            surface.Flush();
        }
        return pixels;
    }

    /// <summary>All pictures are drawn and stored anew: there is no room left, or another device.</summary>
    public static void Clear()
    {
        s_retired.AddRange(s_pages);
        s_pages.Clear();
        Version++;
    }

    /// <summary>Frees pages that the last frame may still have shown.</summary>
    internal static void FreeRetired()
    {
        if (s_retired.Count == 0) return;
        foreach (var page in s_retired) page.Texture.Release();
        s_retired.Clear();
    }

    /// <summary>One texture, filled in rows of like height.</summary>
    sealed class Page
    {
        readonly List<Shelf> m_shelves = [];
        int m_bottom = Gap;

        sealed class Shelf { public int Y, Height, Right = Gap; }

        public Sheet Texture { get; } = new();

        public bool TryAdd(int width, int height, byte[] pixels, out Spot spot)
        {
            spot = default;
            if (FindShelf(width, height) is not { } shelf) return false;
            spot = new(Texture, shelf.Right, shelf.Y, width, height);
            shelf.Right += width + Gap;
            Texture.Add(spot, pixels);
            return true;
        }

        Shelf? FindShelf(int width, int height)
        {
            Shelf? best = null;
            foreach (var shelf in m_shelves)
                if (shelf.Height >= height && shelf.Height <= height * 5 / 4 + 4 && shelf.Right + width + Gap <= PageSize && !(best?.Height <= shelf.Height)) best = shelf;
            if (best != null) return best;
            if (m_bottom + height + Gap > PageSize) return null;
            best = new() { Y = m_bottom, Height = height };
            m_shelves.Add(best);
            m_bottom += height + Gap;
            return best;
        }
    }

    /// <summary>A texture to which pictures are added. It keeps those only until the device has them: a page is 16 MB.</summary>
    sealed class Sheet() : Texture(PageSize, PageSize)
    {
        const int RowsAtOnce = 64;

        readonly List<(Spot Spot, byte[] Pixels)> m_waiting = [];
        uint m_handle;
        int m_generation;

        public void Add(Spot spot, byte[] pixels) => m_waiting.Add((spot, pixels));

        public override void Release()
        {
            if (m_handle != 0 && Gpu.IsOpen && m_generation == Gpu.Generation) Gpu.Gl.DeleteTexture(m_handle);
            m_handle = 0;
        }

        internal override uint Fresh()
        {
            if (m_handle == 0 || m_generation != Gpu.Generation)
            {
                m_generation = Gpu.Generation;
                m_handle = Make(PageSize, PageSize, smooth: true, repeats: false, mipmaps: false);
                // What lies between the pictures must be clear.
                var nothing = new byte[PageSize * RowsAtOnce * 4];
                for (var y = 0; y < PageSize; y += RowsAtOnce) Put(0, y, PageSize, RowsAtOnce, nothing);
            }
            if (m_waiting.Count == 0) return m_handle;

            Gpu.Gl.BindTexture(TextureTarget.Texture2D, m_handle);
            foreach (var (spot, pixels) in m_waiting) Put(spot.X, spot.Y, spot.Width, spot.Height, pixels);
            m_waiting.Clear();
            return m_handle;
        }

        static void Put(int x, int y, int width, int height, ReadOnlySpan<byte> pixels) =>
            Gpu.Gl.TexSubImage2D(TextureTarget.Texture2D, 0, x, y, (uint)width, (uint)height, PixelFormat.Rgba, PixelType.UnsignedByte, pixels);
    }
}
