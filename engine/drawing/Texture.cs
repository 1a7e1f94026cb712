using Silk.NET.OpenGL;
using SkiaSharp;

namespace Engine;

/// <summary>A picture for the graphics device: rows from the top, four bytes a pixel, colours already multiplied by their alpha.</summary>
public class Texture
{
    const int Largest = 8192;

    static Texture? s_white, s_missing;

    readonly Func<byte[]>? m_paint;
    byte[] m_pixels;
    readonly bool m_smooth, m_repeats, m_mipmaps;
    uint m_handle;
    int m_generation;

    public Texture(int width, int height, byte[]? pixels = null, bool smooth = true, bool repeats = false, bool mipmaps = false)
    {
        (Width, Height) = (width, height);
        (m_smooth, m_repeats, m_mipmaps) = (smooth, repeats, mipmaps);
        m_pixels = pixels ?? new byte[width * height * 4];
        if (m_pixels.Length != width * height * 4) throw new ArgumentException($"A picture of {width} × {height} needs {width * height * 4} bytes, not {m_pixels.Length}.");
    }

    /// <summary>A picture that is painted when it is drawn for the first time, and kept by the graphics device alone: for another one it is painted anew.</summary>
    public Texture(int width, int height, Func<byte[]> paint, bool smooth = true, bool repeats = false, bool mipmaps = false)
        : this(width, height)
    {
        (m_smooth, m_repeats, m_mipmaps) = (smooth, repeats, mipmaps);
        m_paint = paint;
    }

    private protected Texture(int width, int height)
    {
        (Width, Height) = (width, height);
        m_pixels = [];
    }

    public static Texture White => s_white ??= new(1, 1, [255, 255, 255, 255]);

    /// <summary>What stands where a picture is missing: nobody can overlook it.</summary>
    public static Texture Missing => s_missing ??= new(2, 2, [255, 0, 200, 255, 40, 0, 40, 255, 40, 0, 40, 255, 255, 0, 200, 255], smooth: false, repeats: true);

    public int Width { get; private protected set; }
    public int Height { get; private protected set; }

    /// <summary>Reads a picture file. Null when it is none, or larger than any picture of the game: files come from outside too.</summary>
    public static Texture? FromFile(ReadOnlySpan<byte> file)
    {
        using var data = SKData.CreateCopy(file);
        using var codec = SKCodec.Create(data);
        if (codec == null || codec.Info.Width > Largest || codec.Info.Height > Largest) return null;
        var form = new SKImageInfo(codec.Info.Width, codec.Info.Height, SKColorType.Rgba8888, SKAlphaType.Premul);
        return codec.GetPixels(form, out var pixels) == SKCodecResult.Success ? new(form.Width, form.Height, pixels) : null;
    }

    /// <summary>The picture as a PNG file.</summary>
    public unsafe byte[] ToPng()
    {
        fixed (byte* pixels = Read())
        {
            using var image = SKImage.FromPixels(new SKImageInfo(Width, Height, SKColorType.Rgba8888, SKAlphaType.Premul), (nint)pixels);
            using var png = image.Encode(SKEncodedImageFormat.Png, 100);
            return png.ToArray();
        }
    }

    /// <summary>The picture as bytes, rows from the top.</summary>
    public virtual byte[] Read() => m_pixels.Length == 0 ? m_pixels = m_paint!() : m_pixels;

    /// <summary>Frees what the graphics device holds; the picture comes back when it is drawn again.</summary>
    public virtual void Release()
    {
        if (m_handle != 0 && Gpu.IsOpen && m_generation == Gpu.Generation) Gpu.Gl.DeleteTexture(m_handle);
        m_handle = 0;
    }

    /// <summary>The device's number of this picture, brought up to date.</summary>
    internal virtual uint Fresh()
    {
        if (m_handle != 0 && m_generation == Gpu.Generation) return m_handle;

        m_generation = Gpu.Generation;
        m_handle = Make(Width, Height, m_smooth, m_repeats, m_mipmaps);
        Gpu.Gl.TexSubImage2D<byte>(TextureTarget.Texture2D, 0, 0, 0, (uint)Width, (uint)Height, PixelFormat.Rgba, PixelType.UnsignedByte, Read());
        if (m_mipmaps) Gpu.Gl.GenerateMipmap(TextureTarget.Texture2D);
        if (m_paint != null) m_pixels = [];
        return m_handle;
    }

    private protected static unsafe uint Make(int width, int height, bool smooth, bool repeats, bool mipmaps)
    {
        var gl = Gpu.Gl;
        var handle = gl.GenTexture();
        gl.BindTexture(TextureTarget.Texture2D, handle);
        gl.TexImage2D(TextureTarget.Texture2D, 0, InternalFormat.Rgba8, (uint)width, (uint)height, 0, PixelFormat.Rgba, PixelType.UnsignedByte, null);
        var wrap = (int)(repeats ? TextureWrapMode.Repeat : TextureWrapMode.ClampToEdge);
        gl.TexParameter(TextureTarget.Texture2D, TextureParameterName.TextureWrapS, wrap);
        gl.TexParameter(TextureTarget.Texture2D, TextureParameterName.TextureWrapT, wrap);
        gl.TexParameter(TextureTarget.Texture2D, TextureParameterName.TextureMagFilter, (int)(smooth ? TextureMagFilter.Linear : TextureMagFilter.Nearest));
        gl.TexParameter(TextureTarget.Texture2D, TextureParameterName.TextureMinFilter,
            (int)(mipmaps ? TextureMinFilter.LinearMipmapLinear : smooth ? TextureMinFilter.Linear : TextureMinFilter.Nearest));
        return handle;
    }
}
