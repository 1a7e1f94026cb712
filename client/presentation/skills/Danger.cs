namespace View;

/// <summary>Ground that a blow will reach.</summary>
/// <param name="Place">Its middle, when that is not the caster.</param>
/// <param name="Flight">Seconds from the end of the build-up until the blow.</param>
/// <param name="Outline">Where it is no circle: as the caster sees it, aside and ahead, the left side first.</param>
readonly record struct Danger(float Radius, Func<Vector3>? Place = null, float Flight = 0, Vector2[]? Outline = null)
{
    public static Danger Lane(float length, float width) => new(length, Outline: [new(-width / 2, 0), new(-width / 2, length), new(width / 2, length), new(width / 2, 0)]);

    public static Danger Fan(float radius, float degrees)
    {
        const int Parts = 8;
        var outline = new Vector2[Parts + 2];
        for (var part = 0; part <= Parts; part++)
        {
            var (sin, cos) = MathF.SinCos((part / (float)Parts - 0.5f) * degrees * MathF.PI / 180);
            outline[part + 1] = new Vector2(sin, cos) * radius;
        }
        return new(radius, Outline: outline);
    }

    internal static Vector2 Inward(Vector2 from, Vector2 to) => to == from ? default : Vector2.Normalize(new(to.Y - from.Y, from.X - to.X));

    public bool Reaches(Character caster, Vector3 point, float margin)
    {
        if (Outline == null) return Vector3.Distance(Place?.Invoke() ?? caster.Position, point) < Radius + margin;

        var way = point - caster.Position;
        var seen = new Vector2(Vector3.Dot(way, Vector3.Cross(Vector3.UnitY, caster.Facing)), Vector3.Dot(way, caster.Facing));
        for (var i = 0; i < Outline.Length; i++)
            if (Vector2.Dot(seen - Outline[i], Inward(Outline[i], Outline[(i + 1) % Outline.Length])) < -margin) return false;
        return true;
    }
}
