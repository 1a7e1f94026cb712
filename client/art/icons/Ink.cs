using SkiaSharp;

namespace View;

/// <summary>
/// The hand that all icons have in common: a thick dark outline around the whole, a thinner one between its parts,
/// light from the upper left and a cool shade at the lower right.
/// </summary>
static class Ink
{
    static readonly SKColor s_ink = new(0x1b, 0x11, 0x3a);
    static readonly SKColor s_shade = new(0x1e, 0x0a, 0x52, 0x58);
    static readonly SKColor s_light = new(0xff, 0xf8, 0xd8, 0x78);
    const float Outer = 4.4f, Inner = 2.3f;

    [ThreadStatic] static Tools? s_tools;

    /// <summary>Draws into the box from 0, 0 to the drawing's own size; scale the canvas for another.</summary>
    public static void Draw(SKCanvas canvas, Drawing drawing)
    {
        var tools = s_tools ??= new();
        var weight = MathF.Sqrt(MathF.Max(drawing.Width, drawing.Height) / 128);
        var shapes = drawing.Shapes;
        for (var first = 0; first < shapes.Count;)
        {
            var end = first;
            while (end < shapes.Count && shapes[end].Layer == shapes[first].Layer) end++;
            tools.Line.StrokeWidth = Outer * 2 * weight;
            for (var i = first; i < end; i++)
                if (shapes[i].Kind == ShapeKind.Solid) canvas.DrawPath(shapes[i].Path, tools.Line);
            tools.Line.StrokeWidth = Inner * 2 * weight;
            // Below the first thing there is only the outer outline, which is wider than its own.
            var isLowest = true;
            for (var i = first; i < end; i++)
            {
                var shape = shapes[i];
                if (shape.Kind != ShapeKind.Solid)
                {
                    tools.DrawFlat(canvas, shape, weight);
                    continue;
                }
                var marks = i + 1;
                while (marks < end && shapes[marks].Kind == ShapeKind.Mark) marks++;
                if (!isLowest) canvas.DrawPath(shape.Path, tools.Line);
                isLowest = false;
                tools.DrawSolid(canvas, shape, shapes, i + 1, marks, weight);
                i = marks - 1;
            }
            first = end;
        }
    }

    /// <summary>How thick a shape is to the eye: twice the width of a long one, the diameter of a round one.</summary>
    static float Thickness(SKPath path)
    {
        using var measure = new SKPathMeasure(path);
        float length = 0, area = 0;
        do
        {
            if (measure.Length < 1) continue;
            length += measure.Length;
            var doubled = 0f;
            measure.GetPosition(0, out var from);
            for (var i = 1; i <= 12; i++)
            {
                measure.GetPosition(measure.Length * i / 12, out var to);
                doubled += from.X * to.Y - to.X * from.Y;
                from = to;
            }
            area += MathF.Abs(doubled) / 2;
        }
        while (measure.NextContour());
        return length < 1 ? 0 : 4 * area / length;
    }

    sealed class Tools
    {
        public readonly SKPaint Line = new() { IsAntialias = true, Style = SKPaintStyle.Stroke, StrokeJoin = SKStrokeJoin.Round, Color = s_ink };
        readonly SKPaint m_fill = new() { IsAntialias = true };
        readonly SKPath m_beyond = new();

        public void DrawFlat(SKCanvas canvas, Shape shape, float weight)
        {
            m_fill.Color = shape.Color;
            if (shape.Kind == ShapeKind.Glow)
            {
                using var blur = SKMaskFilter.CreateBlur(SKBlurStyle.Normal, 6 * weight);
                m_fill.MaskFilter = blur;
                canvas.DrawPath(shape.Path, m_fill);
                m_fill.MaskFilter = null;
            }
            else canvas.DrawPath(shape.Path, m_fill);
        }

        public void DrawSolid(SKCanvas canvas, Shape shape, IReadOnlyList<Shape> shapes, int mark, int end, float weight)
        {
            var depth = Math.Clamp(Thickness(shape.Path) * 0.13f, 1.2f * weight, 9 * weight);
            m_fill.Color = shape.Color;
            canvas.DrawPath(shape.Path, m_fill);
            canvas.Save();
            canvas.ClipPath(shape.Path, antialias: true);
            for (; mark < end; mark++)
            {
                m_fill.Color = shapes[mark].Color;
                canvas.DrawPath(shapes[mark].Path, m_fill);
            }
            DrawBeyond(canvas, shape.Path, -0.75f * depth, -depth, s_shade);
            // On a thin thing the light would be finer than a pixel.
            if (depth > 1.6f * weight) DrawBeyond(canvas, shape.Path, 0.45f * depth, 0.6f * depth, s_light);
            canvas.Restore();
        }

        /// <summary>Colours what lies outside the shape when that is moved.</summary>
        void DrawBeyond(SKCanvas canvas, SKPath path, float x, float y, SKColor color)
        {
            path.Transform(SKMatrix.CreateTranslation(x, y), m_beyond);
            m_beyond.FillType = path.FillType == SKPathFillType.EvenOdd ? SKPathFillType.InverseEvenOdd : SKPathFillType.InverseWinding;
            m_fill.Color = color;
            canvas.DrawPath(m_beyond, m_fill);
        }
    }
}
