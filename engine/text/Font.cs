using System.Text;
using SkiaSharp;

namespace Engine;

/// <summary>Heavy letters are round and made for titles, buttons and numbers, not for reading.</summary>
public enum FontWeight { Thin, Light, Regular, Medium, SemiBold, Bold, Heavy }

/// <summary>A letter of a font. All measures are shares of the text's size.</summary>
public sealed class Glyph
{
    internal readonly GlyphPicture[] Pictures = new GlyphPicture[Font.Detail.Length];

    internal FontFace Face { get; init; } = null!;
    internal ushort Index { get; init; }
    public float Advance { get; init; }
    public bool IsBlank { get; internal set; }

    /// <summary>Emoji bring their own colours.</summary>
    public bool IsColored { get; internal set; }
}

/// <summary>One file of letters.</summary>
/// <param name="stroke">A round line around each letter that makes it heavier, as a share of the text's size.</param>
sealed class FontFace(SKTypeface type, float stroke = 0)
{
    const float Scale = 1000;

    // Measuring needs one size; drawing makes its own.
    readonly SKFont m_font = new(type, Scale) { Hinting = SKFontHinting.None, LinearMetrics = true };

    FontFace? m_heavy;

    public SKTypeface Type => type;

    /// <summary>The same letters for titles.</summary>
    public FontFace Heavier(float stroke) => m_heavy ??= new(type, stroke);
    public float Stroke => stroke;
    public bool Has(int rune) => m_font.ContainsGlyph(rune);
    public ushort IndexOf(int rune) => m_font.GetGlyph(rune);

    public float AdvanceOf(ushort glyph)
    {
        Span<float> widths = [0];
        m_font.GetGlyphWidths([glyph], widths, []);
        return widths[0] / Scale + stroke * 0.55f;
    }
}

/// <summary>One letter in the shared textures.</summary>
struct GlyphPicture
{
    public int Version;
    public Spot Spot;
    /// <summary>From the pen to the picture's corners.</summary>
    public Vector2 Min, Max;
}

/// <summary>
/// Letters in seven weights. What the font lacks comes from the fonts of the player's system. Letters are kept as distance
/// fields, a small one for running text and a large one for titles, so that any size, outline and shadow is sharp.
/// </summary>
public sealed class Font
{
    /// <summary>Pixels that a letter's field has for the text's size.</summary>
    internal static readonly int[] Detail = [40, 96];

    // Letters of many lines, such as 獎 or 랭, would close up under the stroke that suits Latin ones.
    const float HeavyStroke = 0.062f, DenseStroke = 0.02f;

    /// <summary>Stands for an emoji that no font has: a box would look like a fault.</summary>
    static readonly Rune s_anyPicture = new('•');

    static Dictionary<string, (int Start, int Length)>? s_files;
    static byte[] s_data = [];

    readonly FontFace?[] m_faces = new FontFace?[7];
    readonly Dictionary<(int Rune, FontWeight Weight), Glyph> m_glyphs = [];

    Font(string name) => Name = name;

    public string Name { get; }

    /// <summary>Fonts that are asked before those of the system, in this order.</summary>
    public List<Font> Fallbacks { get; } = [];

    public float Ascent => 0.96875f;
    public float Descent => 0.2412f;
    public float LineHeight => Ascent + Descent;

    /// <summary>Some signs are written otherwise in Japan than in China: "ja", "ko", "zh-CN" or "zh-TW" says whose form is wanted.</summary>
    public static string Language
    {
        get;
        set
        {
            if (field == value) return;
            field = value;
            Default.m_glyphs.Clear();
            SystemFonts.Forget();
        }
    } = "";

    /// <summary>The font of all texts that name none.</summary>
    public static Font Default { get; } = new("BasicFont SDF");

    [Loader]
    static Font? Load(string path) => path == "Fonts/BasicFont SDF" ? Default : null;

    public Glyph Find(Rune rune, FontWeight weight)
    {
        var key = (rune.Value, weight);
        if (m_glyphs.TryGetValue(key, out var known)) return known;
        var face = FaceFor(rune, weight);
        var index = face.IndexOf(rune.Value);
        if (index == 0 && rune != s_anyPicture && SystemFonts.IsEmoji(rune.Value)) return m_glyphs[key] = Find(s_anyPicture, weight);
        var isJoiner = IsJoiner(rune.Value);
        return m_glyphs[key] = new() { Face = face, Index = index, Advance = isJoiner ? 0 : face.AdvanceOf(index), IsBlank = isJoiner || Rune.IsWhiteSpace(rune) };
    }

    /// <summary>Marks that only change how the emoji before them looks.</summary>
    static bool IsJoiner(int rune) => rune is 0x200d or >= 0xfe00 and <= 0xfe0f or >= 0x1f3fb and <= 0x1f3ff;

    FontFace FaceFor(Rune rune, FontWeight weight)
    {
        var own = Face(weight);
        if (own.Has(rune.Value) || IsJoiner(rune.Value)) return own;
        foreach (var fallback in Fallbacks)
            if (fallback.Face(weight) is var face && face.Has(rune.Value)) return face;
        return SystemFonts.Find(rune.Value, weight > FontWeight.Medium) is not { } foreign ? own : weight == FontWeight.Heavy ? foreign.Heavier(DenseStroke) : foreign;
    }

    /// <summary>Reads the weights that the interface uses aside, so that the first word in one of them holds up no frame.</summary>
    public static void Prepare()
    {
        for (var weight = FontWeight.Medium; weight <= FontWeight.Heavy; weight++) Default.Face(weight);
    }

    FontFace Face(FontWeight weight)
    {
        if (m_faces[(int)weight] is { } known) return known;
        lock (m_faces) return m_faces[(int)weight] ??= ReadFace(weight);
    }

    /// <summary>The letter's picture in the detail that a size on the screen needs.</summary>
    internal static ref readonly GlyphPicture PictureOf(Glyph glyph, float pixels, out int detail)
    {
        var level = pixels > 36 ? 1 : 0;
        detail = Detail[level];
        ref var picture = ref glyph.Pictures[level];
        if (picture.Version != Atlas.Version + 1) picture = GlyphPainter.Draw(glyph, detail) with { Version = Atlas.Version + 1 };
        return ref picture;
    }

    /// <summary>The font travels inside an assembly, in a resource that begins with a list of its files.</summary>
    static FontFace ReadFace(FontWeight weight)
    {
        if (weight == FontWeight.Heavy) return Default.Face(FontWeight.Bold).Heavier(HeavyStroke);
        s_files ??= ReadFiles();
        var (start, length) = s_files[$"/Assets/Inter-{weight}.ttf"];
        using var data = SKData.CreateCopy(s_data.AsSpan(start, length));
        return new(SKTypeface.FromData(data));
    }

    static Dictionary<string, (int, int)> ReadFiles()
    {
        using var stream = typeof(Font).Assembly.GetManifestResourceStream("Inter.dll") ?? throw new InvalidOperationException("The font is missing.");
        var assembly = new byte[stream.Length];
        stream.ReadExactly(assembly);
        using var files = System.Reflection.Assembly.Load(assembly).GetManifestResourceStream("!AvaloniaResources")!;
        s_data = new byte[files.Length];
        files.ReadExactly(s_data);

        using var reader = new BinaryReader(new MemoryStream(s_data));
        var first = reader.ReadInt32() + 4;
        reader.ReadInt32();
        var places = new Dictionary<string, (int, int)>();
        for (var left = reader.ReadInt32(); left > 0; left--) places[reader.ReadString()] = (first + reader.ReadInt32(), reader.ReadInt32());
        return places;
    }
}

/// <summary>Fonts of the player's computer, for scripts that the game's own font lacks.</summary>
static class SystemFonts
{
    static readonly string[] s_folders =
    [
        "/usr/share/fonts", "/usr/local/share/fonts", "~/.fonts", "~/.local/share/fonts",
    ];
    static readonly Dictionary<string, string> s_countries = new() { ["ja"] = " JP", ["ko"] = " KR", ["zh-CN"] = " SC", ["zh-TW"] = " TC" };
    static readonly Dictionary<(int Rune, bool IsBold), FontFace?> s_found = [];
    static readonly List<(FontFace Face, bool IsBold)> s_used = [];
    static List<string>? s_files;

    public static void Forget()
    {
        s_found.Clear();
        s_used.Clear();
    }

    public static FontFace? Find(int rune, bool isBold)
    {
        if (s_found.TryGetValue((rune, isBold), out var known)) return known;
        if (IsEmoji(rune) && s_emoji.Value is { } emoji && emoji.Has(rune)) return s_found[(rune, isBold)] = emoji;
        var face = s_used.Find(used => used.IsBold == isBold && used.Face.Has(rune)).Face;
        if (face == null && (SKFontManager.Default.MatchCharacter(null, isBold ? SKFontStyle.Bold : SKFontStyle.Normal, [Font.Language], rune) ?? Search(rune, isBold)) is { } type)
            s_used.Add((face = new(type), isBold));
        return s_found[(rune, isBold)] = face;
    }

    // Many plain fonts draw some emoji in one colour.
    static readonly Lazy<FontFace?> s_emoji = new(() =>
    {
        var type = SKFontManager.Default.MatchFamily("Segoe UI Emoji") ?? SKFontManager.Default.MatchFamily("Apple Color Emoji");
        if (type == null && (s_files ??= ListFiles()).Find(file => file.Contains("Emoji")) is { } file) type = SKTypeface.FromFile(file);
        return type == null ? null : new(type);
    });

    public static bool IsEmoji(int rune) => rune is >= 0x1f000 and < 0x20000 or >= 0x2600 and < 0x2800 or 0x2b50;

    static SKTypeface? Search(int rune, bool isBold)
    {
        s_files ??= ListFiles();
        foreach (var file in s_files.OrderByDescending(file => Rank(file, isBold)).ThenBy(static file => file, StringComparer.Ordinal))
        {
            if (SKTypeface.FromFile(file) is not { } type) continue;
            using var font = new SKFont(type);
            if (font.ContainsGlyph(rune)) return InOwnForm(file, type);
            type.Dispose();
        }
        return null;
    }

    /// <summary>One file may hold the same signs as several countries write them.</summary>
    static SKTypeface InOwnForm(string file, SKTypeface first)
    {
        if (Path.GetExtension(file) != ".ttc" || !s_countries.TryGetValue(Font.Language, out var country)) return first;
        for (var i = 1; SKTypeface.FromFile(file, i) is { } other; i++)
        {
            if (other.FamilyName.EndsWith(country)) return other;
            other.Dispose();
        }
        return first;
    }

    static List<string> ListFiles()
    {
        var home = Environment.GetFolderPath(Environment.SpecialFolder.UserProfile);
        var files = new List<string>();
        foreach (var folder in s_folders)
        {
            var path = folder.Replace("~", home);
            if (Directory.Exists(path)) files.AddRange(Directory.EnumerateFiles(path, "*.?t?", SearchOption.AllDirectories));
        }
        return [.. files.Where(f => Path.GetExtension(f) is ".ttf" or ".ttc" or ".otf")];
    }

    /// <summary>Sans fonts in the wanted weight come first; faces for print and code last.</summary>
    static int Rank(string file, bool isBold) =>
        (file.Contains("Sans") ? 2 : 0) + (file.Contains(isBold ? "Bold" : "Regular") ? 1 : 0) - (file.Contains("Mono") || file.Contains("Oblique") || file.Contains("Italic") || file.Contains("Condensed") ? 4 : 0);
}
