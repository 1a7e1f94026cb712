using SkiaSharp;

namespace View;

/// <summary>One ring of a shell around the head or the body: how wide, how high, and how far it opens in front, in degrees to each side.</summary>
readonly record struct Hoop(float Radius, float Height, float Open = 0)
{
    public static implicit operator Hoop((float Radius, float Height) hoop) => new(hoop.Radius, hoop.Height);
    public static implicit operator Hoop((float Radius, float Height, float Open) hoop) => new(hoop.Radius, hoop.Height, hoop.Open);
}

/// <summary>Cuts a piece of clothing in the colours of its maker, and sews his sign on.</summary>
sealed class Tailor(Maker maker, bool isFemale = false)
{
    public MeshBuilder B { get; } = new() { Foot = 0.15f };
    public bool IsFemale => isFemale;

    public Color Main { get; } = Carving.Ink(maker.Main);
    public Color Second { get; } = Carving.Ink(maker.Second);
    public Color Trim { get; } = Carving.Ink(maker.Trim);

    public static readonly Color Night = Color.Hex("2b2444"), Steel = Color.Hex("a6b6ce"), Iron = Color.Hex("6b7a94"), Leather = Color.Hex("8a5630"),
        Wood = Color.Hex("b0703c"), Gold = Color.Hex("f7b731"), Fur = Color.Hex("f4f6ff"), Bone = Color.Hex("f0e6cc"), Straw = Color.Hex("ffcb3d");

    /// <summary>
    /// A skin around the upward axis that may be open in front, from its lower edge up. Its edges turn inwards, so that it
    /// looks thick.
    /// </summary>
    public Tailor Shell(Color color, Color edge, int sides, params ReadOnlySpan<Hoop> hoops)
    {
        var rows = new Vector3[hoops.Length][];
        for (var row = 0; row < hoops.Length; row++)
        {
            rows[row] = new Vector3[sides + 1];
            for (var side = 0; side <= sides; side++)
            {
                var (sin, cos) = MathF.SinCos(float.DegreesToRadians(hoops[row].Open + (360 - 2 * hoops[row].Open) * side / sides));
                rows[row][side] = new(sin * hoops[row].Radius, hoops[row].Height, cos * hoops[row].Radius);
            }
        }
        for (var row = 0; row + 1 < rows.Length; row++)
        {
            B.Paint(color);
            for (var side = 0; side < sides; side++) Outward(rows[row][side], rows[row + 1][side], rows[row + 1][side + 1], rows[row][side + 1], rows[row][side] + rows[row + 1][side + 1]);
            if (hoops[row].Open == 0 && hoops[row + 1].Open == 0) continue;
            B.Paint(edge);
            Outward(rows[row][0], rows[row + 1][0], In(rows[row + 1][0]), In(rows[row][0]), new(-1, 0, 2));
            Outward(rows[row][sides], rows[row + 1][sides], In(rows[row + 1][sides]), In(rows[row][sides]), new(1, 0, 2));
        }
        B.Paint(edge);
        for (var side = 0; side < sides; side++) Outward(rows[0][side], rows[0][side + 1], In(rows[0][side + 1]), In(rows[0][side]), -Vector3.UnitY);
        return this;

        static Vector3 In(Vector3 point) => point * new Vector3(0.78f, 1, 0.78f);
    }

    /// <summary>A face that looks away from the middle, whatever the order of its corners.</summary>
    public void Outward(Vector3 a, Vector3 b, Vector3 c, Vector3 d, Vector3 way)
    {
        var cross = Vector3.Cross(c - a, d - b);
        if (Vector3.Dot(cross, way) < 0) B.Quad(a, d, c, b);
        else B.Quad(a, b, c, d);
    }

    /// <summary>A drawing as a relief: its middle at a place, its front turned from +z by angles.</summary>
    public Tailor Relief(Drawing drawing, Vector3 place, float size, Vector3 turn = default, float depth = 0.08f, int mostFaces = 60, Cut cut = Cut.Relief)
    {
        var before = B.Place;
        var scale = size / drawing.Width;
        B.Place = Matrix4x4.CreateTranslation(-drawing.Width / 2, -drawing.Height / 2, 0) * Matrix4x4.CreateScale(-scale, -scale, scale)
            * Matrix4x4.CreateFromQuaternion(Rotations.Euler(turn)) * Matrix4x4.CreateTranslation(place) * before;
        Carving.Add(B, drawing, depth, mostFaces, cut);
        B.Place = before;
        return this;
    }

    /// <summary>The maker's sign, painted on.</summary>
    public Tailor Sign(Vector3 place, float size, Vector3 turn = default) => Relief(Icons.Piece(maker.Sign), place, size, turn, 0.05f, 26, Cut.Flat);

    /// <summary>The maker's sign, as a badge.</summary>
    public Tailor Badge(Vector3 place, float size, Vector3 turn = default) => Relief(Icons.Piece(maker.Sign), place, size, turn, 0.16f, 44);

    /// <summary>A piece that icons share, in the maker's colours.</summary>
    public Drawing Dyed(string piece) => new Drawing().Place(Icons.Piece(piece), SKMatrix.Identity, maker.Tints);

    /// <summary>What the icon of a garment shows, with the maker's colours and sign.</summary>
    public Drawing Icon(string piece)
    {
        var own = Path.Combine(System.AppContext.BaseDirectory, "content", "Gear", piece + ".svg");
        return File.Exists(own) ? new Drawing().Place(DrawingFile.Read(own, Icons.Piece), SKMatrix.Identity, maker.Tints) : ItemIcons.Wear(piece, maker);
    }

    /// <summary>A ragged hem around the hips: points of cloth side by side.</summary>
    public Tailor Hem(Color color, int points, float length, float tip, float flare = 0.05f)
    {
        B.On(HeroBody.Rig, "Hip");
        for (var i = 0; i < points * 2; i++)
        {
            B.Paint(color.Shade(i / 2 % 2 * -0.08f));
            Vector3 a = Point(i, 0), b = Point(i + 1, 0), c = Point(i + 1, 1), d = Point(i, 1);
            Outward(a, b, c, d, a + c);
        }
        return this;

        Vector3 Point(int i, int row)
        {
            var (sin, cos) = MathF.SinCos(MathF.PI * i / points);
            var (reach, y) = row == 0 ? (0.285f, 0.05f) : (0.28f + flare, -length - i % 2 * tip);
            return new(sin * reach, y, cos * reach * 0.9f);
        }
    }

    /// <summary>The same on both sides, the left one a mirror of the right one: takes 1 and -1.</summary>
    public Tailor Pair(Action<int> make)
    {
        make(1);
        make(-1);
        return this;
    }
}
