/*
 * Turns drawn paths into closed rings of points, then measures them, moves their edges, joins them
 * back into a path or cuts them into triangles. Of walks a path, thins each ring and sets its
 * direction, giving shapes a positive area and holes a negative one. Inset and Fill rely on that
 * direction, so rings made elsewhere must keep to it. Fill ties holes to their shape with Bridge,
 * and Clip then cuts the single ring that results.
 */
using SkiaSharp;

namespace View;

/// <summary>
/// The edge of a flat shape as a ring of points. What lies inside is to the left of the way round, so the ring of a hole
/// runs against that of the shape around it.
/// </summary>
sealed class Outline(Vector2[] points)
{
    public Vector2[] Points => points;
    /// <summary>
    /// Worked out once from the array that Points hands out, so writing into that array later would
    /// leave this stale.
    /// </summary>
    public float Area { get; } = AreaOf(points);

    public float Length
    {
        get
        {
            var length = 0f;
            for (var i = 0; i < points.Length; i++) length += Vector2.Distance(points[i], points[(i + 1) % points.Length]);
            return length;
        }
    }

    /// <summary>The rings of a path, its curves broken into straight steps that stray no further than a distance.</summary>
    public static List<Outline> Of(SKPath path, float stray)
    {
        // Falls back to the path as given when Simplify returns null.
        var clean = path.Simplify() ?? path;
        var rings = new List<Vector2[]>();
        foreach (var ring in Walk(clean))
        {
            var thin = Thin(ring, stray);
            // The area is taken without its sign because the ring's direction is not settled until
            // Turned.
            if (thin.Length >= 3 && MathF.Abs(AreaOf(thin)) > 1.5f) rings.Add(thin);
        }
        // A ring inside an odd number of others is a hole: one ring deep is a hole, two deep is a
        // shape again. Turned reverses arrays while the counting goes on, which leaves the counts
        // alone because Contains does not depend on direction.
        return [.. rings.Select(ring => Turned(ring, isHole: rings.Count(other => other != ring && Contains(other, ring[0])) % 2 == 1))];
    }

    /// <summary>
    /// Even-odd filling leaves holes open whichever way the rings run. The caller owns the path and
    /// must dispose of it.
    /// </summary>
    public static SKPath Join(IEnumerable<Outline> rings)
    {
        using var path = new SKPathBuilder { FillType = SKPathFillType.EvenOdd };
        foreach (var ring in rings) path.AddPoly([.. ring.Points.Select(p => new SKPoint(p.X, p.Y))], true);
        return path.Detach();
    }

    /// <summary>The same ring moved into the shape by a distance; sharp corners move further, within reason.</summary>
    public Outline Inset(float distance)
    {
        var inner = new Vector2[points.Length];
        for (var i = 0; i < points.Length; i++)
        {
            Vector2 before = points[(i + points.Length - 1) % points.Length], here = points[i], after = points[(i + 1) % points.Length];
            Vector2 first = Inward(before, here), second = Inward(here, after);
            var way = first + second;
            // Where the line doubles back on itself the two normals cancel out, so the point is
            // drawn back along the edge it came by.
            if (way.LengthSquared() < 0.01f) way = Vector2.Normalize(before - here);
            way = Vector2.Normalize(way);
            // Dividing by the cosine keeps both edges at the full distance: a right angle gives
            // 0.71, so the corner moves 1.41 times as far. The floor of 0.4 caps this at 2.5
            // times.
            inner[i] = here + way * (distance / MathF.Max(0.4f, Vector2.Dot(way, first)));
        }
        return new(inner);
    }

    /// <summary>
    /// The distance to the edge itself, positive both inside and outside; a ring without points
    /// gives float.MaxValue.
    /// </summary>
    public float DistanceTo(Vector2 point)
    {
        var nearest = float.MaxValue;
        for (var i = 0; i < points.Length; i++)
        {
            var (a, b) = (points[i], points[(i + 1) % points.Length]);
            var along = b - a;
            // Clamping keeps the nearest spot on the segment, and the tiny floor avoids dividing
            // by zero when two points coincide.
            var t = Math.Clamp(Vector2.Dot(point - a, along) / MathF.Max(1e-6f, along.LengthSquared()), 0, 1);
            nearest = MathF.Min(nearest, Vector2.Distance(point, a + along * t));
        }
        return nearest;
    }

    /// <summary>Cuts shapes with holes into triangles.</summary>
    public static List<(Vector2 A, Vector2 B, Vector2 C)> Fill(List<Outline> rings)
    {
        var triangles = new List<(Vector2, Vector2, Vector2)>();
        foreach (var outer in rings)
        {
            if (outer.Area <= 0) continue;
            // A copy, since Bridge and Clip change the list.
            var ring = outer.Points.ToList();
            foreach (var hole in rings.Where(hole => hole.Area < 0 && Contains(outer.Points, hole.Points[0]))) Bridge(ring, hole.Points);
            Clip(ring, triangles);
        }
        return triangles;
    }

    /// <summary>Opens a way from the ring to a hole, so that one line runs round both.</summary>
    static void Bridge(List<Vector2> ring, Vector2[] hole)
    {
        var (from, to, shortest) = (0, 0, float.MaxValue);
        for (var i = 0; i < ring.Count; i++)
            for (var j = 0; j < hole.Length; j++)
            {
                var length = Vector2.DistanceSquared(ring[i], hole[j]);
                if (length < shortest) (from, to, shortest) = (i, j, length);
            }
        var way = new List<Vector2>();
        // Goes one past the end to come back to the hole's first point. A square with a square
        // hole grows from 4 points to 10: five for the hole, one for the return to the ring.
        for (var j = 0; j <= hole.Length; j++) way.Add(hole[(to + j) % hole.Length]);
        way.Add(ring[from]);
        ring.InsertRange(from + 1, way);
    }

    /// <summary>
    /// Cuts off one corner at a time and uses up the list; a ring of n points, three or more, gives
    /// n - 2 triangles.
    /// </summary>
    static void Clip(List<Vector2> ring, List<(Vector2, Vector2, Vector2)> triangles)
    {
        while (ring.Count > 3)
        {
            var (best, roundest) = (-1, -1f);
            for (var i = 0; i < ring.Count; i++)
            {
                Vector2 a = ring[(i + ring.Count - 1) % ring.Count], b = ring[i], c = ring[(i + 1) % ring.Count];
                var area = Cross(b - a, c - b);
                // Skips hollow corners and those with another point inside. Points are compared by
                // value, so the doubled ends of a bridge do not block their own corner.
                if (area <= 0 || ring.Any(p => p != a && p != b && p != c && IsWithin(p, a, b, c))) continue;
                // Thin slivers last.
                var shape = area / ((b - a).LengthSquared() + (c - b).LengthSquared() + (a - c).LengthSquared());
                if (shape > roundest) (best, roundest) = (i, shape);
            }
            // With no clean corner left, the flattest goes, so the ring still shrinks and the loop
            // ends.
            if (best < 0) best = Flattest(ring);
            triangles.Add((ring[(best + ring.Count - 1) % ring.Count], ring[best], ring[(best + 1) % ring.Count]));
            ring.RemoveAt(best);
        }
        if (ring.Count == 3) triangles.Add((ring[0], ring[1], ring[2]));
    }

    static int Flattest(List<Vector2> ring)
    {
        var (best, least) = (0, float.MaxValue);
        for (var i = 0; i < ring.Count; i++)
        {
            var area = MathF.Abs(Cross(ring[i] - ring[(i + ring.Count - 1) % ring.Count], ring[(i + 1) % ring.Count] - ring[i]));
            if (area < least) (best, least) = (i, area);
        }
        return best;
    }

    static IEnumerable<List<Vector2>> Walk(SKPath path)
    {
        var points = new SKPoint[4];
        var ring = new List<Vector2>();
        using var steps = path.CreateRawIterator();
        for (var verb = steps.Next(points); verb != SKPathVerb.Done; verb = steps.Next(points))
        {
            if (verb is SKPathVerb.Move or SKPathVerb.Close)
            {
                if (ring.Count > 0) yield return ring;
                ring = [];
                if (verb == SKPathVerb.Move) ring.Add(To(points[0]));
                continue;
            }
            // The step counts are fixed per kind of curve; stray has its effect later, in Thin.
            var (count, weight) = verb switch
            {
                SKPathVerb.Line => (1, 1f),
                SKPathVerb.Cubic => (5, 1f),
                SKPathVerb.Conic => (3, steps.ConicWeight()),
                _ => (4, 1f),
            };
            // Starts at 1 because the curve's start is already in the ring as the end of the step
            // before.
            for (var i = 1; i <= count; i++) ring.Add(Curve(verb, points, weight, (float)i / count));
        }
        if (ring.Count > 0) yield return ring;
    }

    static Vector2 Curve(SKPathVerb verb, SKPoint[] p, float weight, float t)
    {
        var s = 1 - t;
        if (verb == SKPathVerb.Line) return To(p[1]);
        if (verb == SKPathVerb.Cubic) return To(p[0]) * (s * s * s) + To(p[1]) * (3 * s * s * t) + To(p[2]) * (3 * s * t * t) + To(p[3]) * (t * t * t);
        // With a weight of 1 the divisor below comes to 1, leaving a plain quadratic curve.
        var middle = 2 * s * t * weight;
        return (To(p[0]) * (s * s) + To(p[1]) * middle + To(p[2]) * (t * t)) / (s * s + middle + t * t);
    }

    /// <summary>Leaves out points that the line hardly misses.</summary>
    static Vector2[] Thin(List<Vector2> ring, float stray)
    {
        var left = new List<Vector2>();
        foreach (var point in ring)
            if (left.Count == 0 || Vector2.DistanceSquared(left[^1], point) > 0.05f) left.Add(point);
        // The ring closes itself, so an end point that repeats the start is dropped.
        if (left.Count > 1 && Vector2.DistanceSquared(left[0], left[^1]) <= 0.05f) left.RemoveAt(left.Count - 1);
        while (left.Count > 3)
        {
            var (best, least) = (-1, stray);
            for (var i = 0; i < left.Count; i++)
            {
                Vector2 a = left[(i + left.Count - 1) % left.Count], b = left[i], c = left[(i + 1) % left.Count];
                // The height of b above the line from a to c: (0,0), (5,0.2), (10,0) gives 2 / 10
                // = 0.2, so b goes if stray is 0.3.
                var miss = MathF.Abs(Cross(b - a, c - a)) / MathF.Max(0.01f, Vector2.Distance(a, c));
                if (miss < least) (best, least) = (i, miss);
            }
            if (best < 0) break;
            left.RemoveAt(best);
        }
        return [.. left];
    }

    static Outline Turned(Vector2[] ring, bool isHole)
    {
        // Reverses the given array in place when its sign does not suit its role.
        if (AreaOf(ring) > 0 == isHole) Array.Reverse(ring);
        return new(ring);
    }

    static float AreaOf(Vector2[] ring)
    {
        var area = 0f;
        for (var i = 0; i < ring.Length; i++) area += Cross(ring[i], ring[(i + 1) % ring.Length]);
        return area / 2;
    }

    static bool Contains(Vector2[] ring, Vector2 point)
    {
        var isInside = false;
        for (var i = 0; i < ring.Length; i++)
        {
            var (a, b) = (ring[i], ring[(i + 1) % ring.Length]);
            // Counts the edges crossed by a line running right from the point. An edge passes the
            // first test only if its ends differ in height, so the division is never by zero.
            if (a.Y > point.Y != b.Y > point.Y && point.X < (b.X - a.X) * (point.Y - a.Y) / (b.Y - a.Y) + a.X) isInside = !isInside;
        }
        return isInside;
    }

    /// <summary>
    /// Needs a triangle of positive area; points on its edge count as within.
    /// </summary>
    static bool IsWithin(Vector2 p, Vector2 a, Vector2 b, Vector2 c) => Cross(b - a, p - a) >= 0 && Cross(c - b, p - b) >= 0 && Cross(a - c, p - c) >= 0;
    static Vector2 Inward(Vector2 from, Vector2 to) => Vector2.Normalize(new(from.Y - to.Y, to.X - from.X));
    static float Cross(Vector2 a, Vector2 b) => a.X * b.Y - a.Y * b.X;
    static Vector2 To(SKPoint point) => new(point.X, point.Y);
}
