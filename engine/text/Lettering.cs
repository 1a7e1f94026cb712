/*
 * Places each letter of a laid out text within a rectangle and adds a quad for it to each layer
 * that shows it. Write runs AddLayer once per layer; a flat colour marks shadow and outline, and
 * null marks the letters themselves. Widths, blur and offset are shares of the letter's size.
 */
namespace Engine;

/// <summary>Turns a laid out text into quads: first all shadows, then all outlines, then the letters, so that none covers its neighbour.</summary>
readonly struct Lettering(TextLayout layout, Rect rect, Align align, float pixelsPerUnit)
{
    public Color Color { get; init; }
    public float LeastLight { get; init; }
    public Color? LowerColor { get; init; }
    public Color OutlineColor { get; init; }
    public float OutlineWidth { get; init; }
    public Color ShadowColor { get; init; }
    public Vector2 ShadowOffset { get; init; }
    public float ShadowBlur { get; init; }

    public void Write(QuadList quads)
    {
        // The shadow grows by the outline's width, so that it belongs to the outlined letter.
        if (ShadowColor.A > 0) AddLayer(quads, Faded(ShadowColor), OutlineWidth, ShadowBlur, ShadowOffset);
        if (OutlineWidth > 0) AddLayer(quads, Faded(OutlineColor), OutlineWidth, 0, default);
        quads.Body = quads.Count;
        AddLayer(quads, null, 0, 0, default);
    }

    Color Faded(Color color) => color with { A = color.A * Color.A };

    void AddLayer(QuadList quads, Color? flat, float grow, float blur, Vector2 offset)
    {
        var place = align.Point();
        // Y runs up, and pens count from the text's top: 40 high in a rectangle of 100, it lies at
        // 100, 70 or 40 above the lower edge.
        var top = rect.Y + layout.Height + (rect.Height - layout.Height) * place.Y;
        foreach (var letter in layout.Glyphs)
        {
            var glyph = letter.Glyph;
            // Must come before the check below, since drawing may be what marks a glyph blank or
            // coloured.
            var picture = Font.PictureOf(glyph, letter.Size * pixelsPerUnit, out var detail);
            if (glyph.IsBlank || glyph.IsColored && flat != null) continue;
            var pen = new Vector2(rect.X + (rect.Width - layout.LineWidths[letter.Line]) * place.X, top) + letter.Pen + offset * letter.Size;
            // White leaves an emoji its own colours and passes on only the text's opacity.
            var color = flat ?? (glyph.IsColored ? Faded(Color.White) : letter.Color is { } own ? Faded(own.Lit(LeastLight)) : Color);
            var look = glyph.IsColored ? 0 : FlatLook.Field(grow * detail, blur * detail);
            quads.Use(picture.Spot.Texture);
            var first = quads.Count;
            quads.Add(pen + picture.Min * letter.Size, pen + picture.Max * letter.Size, picture.Spot.Uv, color.Packed, look);
            if (flat == null && LowerColor is { } lower && letter.Color == null) Shade(quads.Corners[first..], pen.Y, letter.Size, Faded(lower));
        }
    }

    /// <summary>Runs from the colour at the height of capitals to the other one at the baseline, so that all letters share one light.</summary>
    void Shade(Span<FlatVertex> corners, float baseline, float size, Color lower)
    {
        // At size 40 capitals reach 29.2, so a corner 14.6 above the baseline gets an even mix.
        foreach (ref var corner in corners)
            corner.Color = Color.Lerp(lower, Color, (corner.Position.Y - baseline) / (size * 0.73f)).Packed;
    }
}
