namespace View;

/// <summary>One ring of a tube: where it is, seen from a bone, and how wide.</summary>
readonly record struct Ring(string Bone, Vector3 Place, float Radius, float Flat = 1)
{
    public static implicit operator Ring((string Bone, float Radius) ring) => new(ring.Bone, default, ring.Radius);
    public static implicit operator Ring((string Bone, Vector3 Place, float Radius) ring) => new(ring.Bone, ring.Place, ring.Radius);
    public static implicit operator Ring((string Bone, Vector3 Place, float Radius, float Flat) ring) => new(ring.Bone, ring.Place, ring.Radius, ring.Flat);
}

/// <summary>Shapes that living things are made of.</summary>
static class Flesh
{
    /// <summary>
    /// Skin around bones in a row, from one end to the other. Where a new bone begins, the ring hangs on both, so joints bend
    /// softly. A ring's last number makes it narrower from front to back.
    /// </summary>
    public static MeshBuilder Tube(this MeshBuilder b, Rig rig, int sides, params ReadOnlySpan<Ring> rings)
    {
        b.At(default);
        var (count, bend) = (rings.Length, b.Bend);
        var widths = new float[count];
        var centers = new Vector3[count];
        var hangs = new (int, int, float)[count];
        for (var i = 0; i < count; i++)
        {
            centers[i] = rig.PlaceOf(rings[i].Bone) + rings[i].Place;
            var bone = rig[rings[i].Bone];
            widths[i] = rings[i].Radius;
            var isJoint = i > 0 && rings[i - 1].Bone != rings[i].Bone;
            hangs[i] = isJoint ? (rig[rings[i - 1].Bone], bone, 0.5f) : (bone, bone, 0);
        }
        var points = new Vector3[count][];
        for (var i = 0; i < count; i++)
        {
            var along = Vector3.Normalize(centers[Math.Min(i + 1, count - 1)] - centers[Math.Max(i - 1, 0)]);
            var turn = Rotations.Stand(along, MathF.Abs(along.Z) > 0.8f ? Vector3.UnitY : Vector3.UnitZ);
            points[i] = new Vector3[sides];
            for (var side = 0; side < sides; side++)
            {
                var (sin, cos) = MathF.SinCos((side + 0.5f) * MathF.Tau / sides);
                points[i][side] = centers[i] + Vector3.Transform(new Vector3(cos, 0, sin * rings[i].Flat) * rings[i].Radius, turn);
            }
        }
        for (var i = 0; i + 1 < count; i++)
        {
            var (from, way) = (centers[i], centers[i + 1] - centers[i]);
            var (low, high) = (hangs[i], hangs[i + 1]);
            b.Bend = point => Vector3.Dot(point - from, way) < way.LengthSquared() / 2 ? low : high;
            for (var side = 0; side < sides; side++)
            {
                var next = (side + 1) % sides;
                b.Quad(points[i][side], points[i + 1][side], points[i + 1][next], points[i][next]);
            }
        }
        if (!b.IsOpen)
        {
            Close(0, up: false);
            Close(count - 1, up: true);
        }
        b.Bend = bend;
        return b;

        void Close(int ring, bool up)
        {
            // Thin ends always go into something else.
            if (widths[ring] < 0.13f) return;
            var hang = hangs[ring];
            b.Bend = _ => hang;
            for (var side = 0; side < sides; side++)
            {
                var (one, two) = (points[ring][side], points[ring][(side + 1) % sides]);
                _ = up ? b.Triangle(centers[ring], two, one) : b.Triangle(centers[ring], one, two);
            }
        }
    }

    /// <summary>
    /// A shell that grows forward, ring by ring, each told by its place, its size and how far it is lifted: a hood, a snout, a
    /// mouth. The outline is a function of the way around, from 0 at the top, seen from ahead counter-clockwise. A ring behind
    /// the one before turns the shell inward.
    /// </summary>
    public static MeshBuilder Shell(this MeshBuilder b, int sides, Func<float, Vector2> outline, params ReadOnlySpan<(float Along, float Size, float Lift)> rings)
    {
        for (var i = 0; i + 1 < rings.Length; i++)
            for (var side = 0; side < sides; side++)
                b.Quad(At(rings[i], side), At(rings[i + 1], side), At(rings[i + 1], side + 1), At(rings[i], side + 1));
        return b;

        Vector3 At((float Along, float Size, float Lift) ring, int side) => new(outline((float)(side % sides) / sides) * ring.Size + new Vector2(0, ring.Lift), ring.Along);
    }

    /// <summary>An eye of white, iris and pupil that bulges out of a face, looking ahead and a little to its side.</summary>
    public static MeshBuilder Eye(this MeshBuilder b, Vector3 place, float size, Color iris, Color? white = null, float tall = 1.3f, float outward = 16, float glow = 0)
    {
        var before = b.Place;
        var round = b.IsRound;
        b.IsRound = false;
        b.Place = Matrix4x4.CreateScale(size) * Matrix4x4.CreateFromQuaternion(Rotations.Euler(0, place.X < 0 ? -outward : outward, 0)) * Matrix4x4.CreateTranslation(place) * before;
        b.Paint(white ?? Color.White, MathF.Max(glow, 0.25f)).Dome(default, new(1, tall, 0.45f), 8);
        var nose = place.X < 0 ? 0.14f : place.X > 0 ? -0.14f : 0;
        if (iris.A > 0) b.Paint(iris, MathF.Max(glow, 0.1f)).Dome(new(nose, 0, 0.26f), new(0.68f, 0.78f * tall, 0.3f), 7);
        b.Paint(Color.Hex("1c1222")).Dome(new(nose, 0, 0.36f), new(0.4f, 0.52f * tall, 0.27f), 6);
        b.Paint(Color.White, 1).Dome(new(nose + 0.16f, 0.3f * tall, 0.52f), new(0.16f, 0.18f, 0.14f), 4);
        (b.Place, b.IsRound) = (before, round);
        return b;
    }

    /// <summary>The half of a ball that looks ahead, for what sits on a face.</summary>
    public static MeshBuilder Dome(this MeshBuilder b, Vector3 center, Vector3 radii, int sides)
    {
        for (var side = 0; side < sides; side++)
        {
            var (sin, cos) = MathF.SinCos((side + 0.5f) * MathF.Tau / sides);
            var (nextSin, nextCos) = MathF.SinCos((side + 1.5f) * MathF.Tau / sides);
            Vector3 rim = new(cos, sin, 0), next = new(nextCos, nextSin, 0), up = new(0, 0, 0.62f);
            b.Quad(At(rim), At(next), At(next * 0.78f + up), At(rim * 0.78f + up)).Triangle(At(rim * 0.78f + up), At(next * 0.78f + up), At(Vector3.UnitZ));
        }
        return b;

        Vector3 At(Vector3 point) => center + point * radii;
    }

    /// <summary>A pair of something, the left one a mirror of the right one: takes 1 and -1.</summary>
    public static MeshBuilder Pair(this MeshBuilder b, Action<int, string> make)
    {
        make(1, "Right");
        make(-1, "Left");
        return b;
    }

    /// <summary>A horn, a claw, a tooth: a cone from a place to its tip.</summary>
    public static MeshBuilder Spike(this MeshBuilder b, Vector3 from, Vector3 to, float width, int sides = 5) => b.Bar(from, to, width, 0, sides);

    /// <summary>A fist with its thumb, at the end of an arm.</summary>
    public static MeshBuilder Fist(this MeshBuilder b, Rig rig, string side, float size)
    {
        var way = side == "Right" ? -1 : 1;
        b.On(rig, $"Hand_{side}_001", new(0, -0.55f * size, 0.1f * size));
        return b.Ball(default, new Vector3(0.94f, 1.02f, 1.06f) * size, 7, 4).Ball(new Vector3(0.5f * way, 0.1f, 0.75f) * size, new Vector3(0.38f, 0.54f, 0.38f) * size, 4, 3);
    }
}
