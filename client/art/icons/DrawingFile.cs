/*
 * Turns an SVG file into a Drawing in one forward pass over its XML. The public Read opens the
 * file and adds file name and line to a fault; the private one walks the elements and keeps a
 * stack of Groups, so that transform, fill and class reach what lies inside a g element. Outline
 * yields a path or null, AddShape gives that path colour and kind, and PlaceImage asks the find
 * callback for another drawing, which may lead back into Read. The svg element has to come first,
 * since it makes the Drawing that the rest is added to.
 */
using System.Globalization;
using System.Xml;
using SkiaSharp;

namespace View;

/// <summary>
/// Reads an icon that a designer drew: an SVG file of flat shapes. Every filled shape becomes a solid thing with
/// outline and light; class="mark", "flat" and "glow" are told apart in <see cref="ShapeKind"/>. A stroke without a fill
/// is a rope of that width. A fill of var(--name, #colour) can be changed by recipes, and an image places another file.
/// </summary>
static class DrawingFile
{
    static readonly char[] s_breaks = [' ', ',', '\n', '\t', '\r'];

    /// <param name="find">Gives the drawing that an image element names.</param>
    public static Drawing Read(string file, Func<string, Drawing> find)
    {
        // A DOCTYPE is skipped here, where the reader's default would refuse the file, and without
        // a resolver nothing outside the file is loaded.
        using var reader = XmlReader.Create(file, new XmlReaderSettings { DtdProcessing = DtdProcessing.Ignore, XmlResolver = null });
        try { return Read(reader, find); }
        catch (Exception fault) when (fault is FormatException or XmlException or InvalidDataException)
        {
            // A fault inside a placed file passes through here once per file, so the message shows
            // the way to it: "hat.svg(12): wing.svg(3): ...".
            throw new InvalidDataException($"{file}({((IXmlLineInfo)reader).LineNumber}): {fault.Message}", fault);
        }
    }

    static Drawing Read(XmlReader reader, Func<string, Drawing> find)
    {
        Drawing? drawing = null;
        var groups = new Stack<Group>();
        // The bottom entry stands for the file itself, so Peek finds an outer group even for
        // shapes outside any g element.
        groups.Push(new(SKMatrix.Identity, null, null));
        while (reader.Read())
        {
            if (reader.NodeType == XmlNodeType.EndElement && reader.Name == "g") groups.Pop();
            if (reader.NodeType != XmlNodeType.Element) continue;

            if (reader.Name == "svg")
            {
                var box = Numbers(reader["viewBox"] ?? "0 0 128 128");
                drawing = new(box[2], box[3]) { Border = Number(reader, "data-border"), Sign = Numbers(reader["data-sign"] ?? "") };
                continue;
            }
            if (drawing == null) throw new InvalidDataException("An icon begins with an svg element.");

            var outer = groups.Peek();
            // The element's own transform comes first and the outer one after it, so a shape moves
            // within its group before the group moves. Fill and class are taken over only where
            // the element has none of its own.
            var group = new Group(Matrix(reader["transform"]).PostConcat(outer.Matrix), reader["fill"] ?? outer.Fill, reader["class"] ?? outer.Class);
            if (reader.Name == "g")
            {
                drawing.Next();
                // An empty <g/> brings no end element, so pushing it would leave its group on the
                // stack for everything that follows.
                if (!reader.IsEmptyElement) groups.Push(group);
            }
            else if (reader.Name == "image") PlaceImage(reader, drawing, group, find);
            else if (Outline(reader) is { } path) AddShape(reader, drawing, group, path);
        }
        return drawing ?? throw new InvalidDataException("The file is empty.");
    }

    static void PlaceImage(XmlReader reader, Drawing drawing, Group group, Func<string, Drawing> find)
    {
        var part = find(Path.GetFileNameWithoutExtension(reader["href"]) ?? "");
        // Width alone sets the size, in proportion: width 64 for a part 128 wide gives scale 0.5.
        // The height attribute isn't read.
        var scale = reader["width"] == null ? 1 : Number(reader, "width") / part.Width;
        // Scaling comes before moving, so x and y name the part's upper left corner in the group's
        // units and aren't scaled themselves.
        var matrix = SKMatrix.CreateScale(scale, scale).PostConcat(SKMatrix.CreateTranslation(Number(reader, "x"), Number(reader, "y"))).PostConcat(group.Matrix);
        drawing.Place(part, matrix, Variables(reader["style"]));
    }

    static void AddShape(XmlReader reader, Drawing drawing, Group group, SKPath path)
    {
        var color = group.Fill;
        // A stroke counts only when the element ends up with no fill or "none", and it is read
        // from the element itself, not from its group. Without either, the shape turns black.
        if (reader["stroke"] is { } stroke && color is null or "none")
        {
            using var pen = new SKPaint { Style = SKPaintStyle.Stroke, StrokeWidth = Number(reader, "stroke-width", 1), StrokeJoin = SKStrokeJoin.Round };
            pen.StrokeCap = reader["stroke-linecap"] == "butt" ? SKStrokeCap.Butt : SKStrokeCap.Round;
            // The line becomes a filled silhouette before the group's matrix is applied, so its
            // width grows and shrinks with the group.
            path = pen.GetFillPath(path) ?? path;
            color = stroke;
        }
        path.Transform(group.Matrix);
        if (reader["fill-rule"] == "evenodd") path.FillType = SKPathFillType.EvenOdd;
        var kind = group.Class switch
        {
            null => ShapeKind.Solid,
            "mark" => ShapeKind.Mark,
            "flat" => ShapeKind.Flat,
            "glow" => ShapeKind.Glow,
            var other => throw new InvalidDataException($"No shape is of class \"{other}\": take mark, flat or glow."),
        };
        var (tint, fill) = Color(color ?? "#000000");
        // Opacity multiplies the alpha that the colour already has: 0.5 on an opaque fill gives
        // 127. Drawing.Place keeps this alpha when a recipe replaces the tint.
        drawing.Add(path, fill.WithAlpha((byte)(fill.Alpha * Number(reader, "opacity", 1))), kind, tint);
    }

    static SKPath? Outline(XmlReader reader)
    {
        // A path that can't be parsed stops the reading, while an element of an unknown name gives
        // null below and is passed over.
        if (reader.Name == "path") return SKPath.ParseSvgPathData(reader["d"]) ?? throw new InvalidDataException("This path can't be read.");

        using var path = new SKPathBuilder();
        switch (reader.Name)
        {
            case "circle":
                path.AddCircle(Number(reader, "cx"), Number(reader, "cy"), Number(reader, "r"));
                break;
            case "ellipse":
                float rx = Number(reader, "rx"), ry = Number(reader, "ry");
                path.AddOval(SKRect.Create(Number(reader, "cx") - rx, Number(reader, "cy") - ry, 2 * rx, 2 * ry));
                break;
            case "rect":
                var rect = SKRect.Create(Number(reader, "x"), Number(reader, "y"), Number(reader, "width"), Number(reader, "height"));
                // rx rounds the corners in both directions; without it they are square.
                path.AddRoundRect(rect, Number(reader, "rx"), Number(reader, "rx"));
                break;
            default:
                return null;
        }
        return path.Detach();
    }

    static (string? Tint, SKColor Color) Color(string text)
    {
        string? tint = null;
        // "var(--main, #ff0000)" gives the tint "main" and the text "#ff0000": six characters are
        // cut in front and the closing bracket behind. Plain colours skip this and have no tint.
        if (text.StartsWith("var(--") && text.IndexOf(',') is > 0 and var comma) (tint, text) = (text[6..comma].Trim(), text[(comma + 1)..^1].Trim());
        return (tint, SKColor.TryParse(text, out var color) ? color : throw new InvalidDataException($"\"{text}\" is no colour: write it as #RRGGBB."));
    }

    /// <summary>Reads "--name:#colour; --other:#colour".</summary>
    static Tints? Variables(string? style)
    {
        // Without a style the part keeps its tint names, so a later recipe can still replace those
        // colours.
        if (style == null) return null;
        var tints = new Tints();
        foreach (var part in style.Split(';', StringSplitOptions.TrimEntries | StringSplitOptions.RemoveEmptyEntries))
            if (part.Split(':', StringSplitOptions.TrimEntries) is [var name, var color] && name.StartsWith("--")) tints[name[2..]] = Color(color).Color;
        return tints;
    }

    static SKMatrix Matrix(string? transform)
    {
        var matrix = SKMatrix.Identity;
        if (transform == null) return matrix;
        // Splitting at the closing bracket leaves pieces such as "translate(10 0", which are cut
        // again at the opening one.
        foreach (var part in transform.Split(')', StringSplitOptions.TrimEntries | StringSplitOptions.RemoveEmptyEntries))
        {
            var open = part.IndexOf('(');
            var numbers = Numbers(part[(open + 1)..]);
            var step = (part[..open].Trim(' ', ','), numbers) switch
            {
                ("translate", [var x]) => SKMatrix.CreateTranslation(x, 0),
                ("translate", [var x, var y]) => SKMatrix.CreateTranslation(x, y),
                ("scale", [var s]) => SKMatrix.CreateScale(s, s),
                ("scale", [var x, var y]) => SKMatrix.CreateScale(x, y),
                ("rotate", [var turn]) => SKMatrix.CreateRotationDegrees(turn),
                ("rotate", [var turn, var x, var y]) => SKMatrix.CreateRotationDegrees(turn, x, y),
                ("matrix", [var a, var b, var c, var d, var e, var f]) => new(a, c, e, b, d, f, 0, 0, 1),
                _ => throw new InvalidDataException($"\"{part})\" is no transform that icons know."),
            };
            // The step written last acts first, as SVG demands: "translate(10 0) scale(2)" takes x
            // = 1 to 2 and then to 12.
            matrix = matrix.PreConcat(step);
        }
        return matrix;
    }

    /// <summary>
    /// Empty text gives an empty array, which is how a missing data-sign comes to mean no sign. The
    /// invariant culture keeps the dot as decimal point on every machine.
    /// </summary>
    static float[] Numbers(string text) =>
        [.. text.Split(s_breaks, StringSplitOptions.RemoveEmptyEntries).Select(part => float.Parse(part, CultureInfo.InvariantCulture))];

    static float Number(XmlReader reader, string name, float fallback = 0) =>
        reader[name] is { } text ? float.Parse(text.Replace("px", ""), CultureInfo.InvariantCulture) : fallback;

    /// <summary>
    /// What an open g element hands down; its matrix already holds those of the groups around it.
    /// </summary>
    readonly record struct Group(SKMatrix Matrix, string? Fill, string? Class);
}
