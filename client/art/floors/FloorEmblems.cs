/*
 * Builds two meshes in the colours of a floor style: a round emblem set into the ground and a
 * leaning banner. Build lays rings of flat stones with Stones, overlapping layers at different
 * heights so that they do not share a plane, and Paint puts the icon on top. Paint, place and
 * Ground are states of the sketch that carry over to later shapes, so the order of calls matters.
 */
using SkiaSharp;

namespace View;

/// <summary>The middle of a place for great fights: a sign in the floor, two low steps around it, and a path that many feet have worn.</summary>
static class FloorEmblems
{
    public static Mesh Build(FloorStyle style, string name)
    {
        var sketch = new Sketch(style, name);
        // Above the waves of soft ground.
        sketch.Ground = Matrix4x4.CreateTranslation(0, style.Paving is Paving.Meadow or Paving.Snow ? 0.07f : 0.005f, 0);
        sketch.At();
        Stones(sketch, 6.35f, 7.5f, 34, style.Floor.Shade(0.06f), 0.004f, ragged: 0.5f);

        var joint = style.Floor.Shade(-0.45f);
        // Embers or runes turn the inner band from dull gold into a glowing one.
        var isHot = style.Details.Contains(Detail.Embers) || style.Details.Contains(Detail.Runes);
        // One dark disc under the rings; it shows through their gaps as joints, and as a rim of
        // 0.1 outside the ring that ends at 6.25.
        Stones(sketch, 0, 6.35f, 40, joint, 0.008f, gap: 0);
        Stones(sketch, 5.75f, 6.25f, 32, style.Trim, 0.02f);
        Stones(sketch, 5.2f, 5.66f, 28, style.Trim.Shade(0.14f), 0.032f);
        Stones(sketch, 4.9f, 5.2f, 40, isHot ? style.Glow : style.Gold.Shade(-0.12f), 0.02f, gap: 0, glow: isHot ? 0.8f : 0);
        Stones(sketch, 3.86f, 4.82f, 20, style.Accent, 0.026f);
        var field = Color.Lerp(style.Cloth, style.Floor, 0.35f).Shade(-0.25f);
        Stones(sketch, 0, 3.78f, 40, field, 0.026f, gap: 0);

        var gold = Color.Lerp(Color.Lerp(style.Gold, style.Floor, 0.25f), field, 0.3f);
        // Parts tinted with the field colour, such as dark and vein, look cut through to the disc
        // below.
        Tints tints = new()
        {
            ["main"] = Ink(gold), ["mane"] = Ink(gold.Shade(-0.3f)), ["core"] = Ink(style.Glow), ["ray"] = Ink(gold.Shade(-0.2f)), ["fin"] = Ink(gold.Shade(-0.3f)), ["light"] = Ink(gold.Shade(0.35f)), ["dark"] = Ink(field), ["iris"] = Ink(style.Glow), ["trim"] = Ink(gold.Shade(-0.2f)), ["vein"] = Ink(field), ["belly"] = Ink(gold.Shade(0.3f)),
        };
        // At 0.03 it clears the field at 0.026, and its width of 6.2 fits the field's 7.56.
        Paint(sketch, new Drawing().Place(Icons.Piece(style.Emblem), SKMatrix.Identity, tints), 6.2f, 0.03f);
        return sketch.Build();
    }

    /// <summary>A standard that leans towards the fight, along its x axis.</summary>
    public static Mesh BuildStandard(FloorStyle style, string name)
    {
        var sketch = new Sketch(style, name);
        sketch.Paint(style.Stone.Shade(-0.1f), foot: 0.3f).At().Lathe(8, (0.46f, 0), (0.4f, 0.22f), (0.26f, 0.3f));
        sketch.At(new(0, 0.1f, 0), new(0, 0, 14));
        sketch.Paint(style.Wood.Shade(-0.1f), foot: 0.2f).Bar(default, new(0, 3.9f, 0), 0.075f, 0.055f).Bar(new(0, 3.5f, -0.75f), new(0, 3.5f, 0.75f), 0.05f);
        sketch.Paint(style.Gold).Ball(new(0, 3.98f, 0), new(0.15f), 7, 5).Ball(new(0, 3.5f, -0.78f), new(0.09f), 6, 4).Ball(new(0, 3.5f, 0.78f), new(0.09f), 6, 4);
        // The cloth needs its own quarter turn in At, so its lean comes from Ground. This angle
        // must match the 14 degrees of the pole, or the cloth leaves it.
        sketch.Ground = Matrix4x4.CreateRotationZ(14 * MathF.PI / 180);
        sketch.At(new(-0.09f, 0.1f, 0), new(0, 90, 0));
        sketch.Paint(style.Cloth, 0.1f, foot: 0.2f);
        sketch.Shape.Plate(0.05f, 0.02f, new(-0.66f, 3.46f), new(0.66f, 3.46f), new(0.62f, 1.55f), new(0, 1.15f), new(-0.62f, 1.55f));
        sketch.Paint(style.Gold, 0.1f);
        sketch.Shape.Plate(0.08f, 0.02f, new(0, 3.05f), new(0.34f, 2.6f), new(0, 2.1f), new(-0.34f, 2.6f));
        return sketch.Build();
    }

    /// <summary>A ring of flat stones around the middle; a ring without gaps is a disc or a band.</summary>
    static void Stones(Sketch sketch, float from, float to, int count, Color color, float height, float gap = 0.07f, float ragged = 0, float glow = 0)
    {
        for (var i = 0; i < count; i++)
        {
            // Only a ragged ring loses stones, and those that stay end at uneven lengths.
            if (ragged > 0 && sketch.Maybe(0.12f)) continue;
            // A ring without gaps keeps one exact colour, since varied tones would show its
            // segments.
            sketch.Paint(gap == 0 ? color : sketch.Tone(color, 0.05f), glow);
            var reach = to - (ragged > 0 ? sketch.Any(0, ragged) : 0);
            sketch.Shape.Quad(At(i, from, gap), At(i, reach, gap), At(i + 1, reach, -gap), At(i + 1, from, -gap));
        }

        Vector3 At(int side, float radius, float off)
        {
            // Half the gap is divided by the radius to become an angle, so a joint is equally wide
            // along its length: 0.07 at radius 5 gives 0.007 radians, or 0.035 on each side. The
            // floor of 0.5 avoids dividing by zero at the centre.
            var (sin, cos) = MathF.SinCos(MathF.Tau * side / count + off / 2 / MathF.Max(radius, 0.5f));
            return new(sin * radius, height, cos * radius);
        }
    }

    /// <summary>A drawing that lies on the floor, upright for the player.</summary>
    static void Paint(Sketch sketch, Drawing drawing, float size, float height)
    {
        var before = sketch.Shape.Place;
        var scale = size / drawing.Width;
        // Centres the drawing, then sends its x to -z and its y to -x, so the top of the picture
        // points along +x. Depth is pressed to 0.004 of itself.
        sketch.Shape.Place = Matrix4x4.CreateTranslation(-drawing.Width / 2, -drawing.Height / 2, 0)
            * new Matrix4x4(0, 0, -scale, 0, -scale, 0, 0, 0, 0, 0.004f, 0, 0, 0, height, 0, 1) * before;
        Carving.Add(sketch.Shape, drawing, 0.01f, 400, Cut.Flat);
        // The place belongs to the shared shape and must be given back.
        sketch.Shape.Place = before;
    }

    /// <summary>
    /// Fractions are cut off, so 0.5 becomes 127, and the result is opaque whatever the alpha.
    /// </summary>
    static SKColor Ink(Color color) => new((byte)(color.R * 255), (byte)(color.G * 255), (byte)(color.B * 255));
}
