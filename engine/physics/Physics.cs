namespace Engine;

/// <summary>What a ray or a moving ball met.</summary>
public readonly record struct Contact(Collider Collider, Vector3 Point, float Distance)
{
    public SceneObject Object => Collider.Object;
}

/// <summary>
/// Questions about the bodies of the world, asked on the main thread. Each takes the layers that count, finds triggers as
/// well, sees every change made before it, and allocates nothing. Where several bodies are wanted, the caller brings the
/// room for them; what finds no room is left out.
/// </summary>
public static class Physics
{
    public static readonly Vector3 Gravity = new(0, -9.81f, 0);

    /// <summary>More than boxes that touch may miss one another by when they are calculated.</summary>
    const float Slack = 0.01f;

    static readonly int[] s_blockedBy = new int[32];
    static readonly ColliderGrid s_grid = new();

    internal static readonly List<Body> Bodies = [];

    static Physics() => Host.Hook(Phase.Physics, Step);

    /// <summary>Says which layers stop the movers of a layer.</summary>
    public static void SetBlocking(int layer, int blockingLayers) => s_blockedBy[layer] = blockingLayers;

    /// <summary>A raycast: the first body that a ray meets; one that it starts in does not count.</summary>
    public static bool Ray(Vector3 from, Vector3 direction, float length, int layers, out Contact contact) =>
        SphereSweep(from, 0, direction, length, layers, out contact);

    public static bool Ray(Vector3 from, Vector3 direction, float length, int layers) =>
        SphereSweep(from, 0, direction, length, layers, out _);

    /// <summary>Every body along a ray, in no certain order.</summary>
    public static int RayAll(Vector3 from, Vector3 direction, float length, int layers, Span<Contact> contacts) =>
        SweepAll(from, 0, direction, length, layers, contacts, withTouching: false);

    /// <summary>A sphere cast: the first body that a moving ball meets; one that it touches from the start does not count.</summary>
    public static bool SphereSweep(Vector3 from, float radius, Vector3 direction, float length, int layers, out Contact contact)
    {
        contact = default;
        direction = Unit(direction);
        var search = s_grid.Along(from, direction, length, radius);
        var way = new Bounds(from, from).Union(from + direction * length).Grow(radius + Slack);
        while (search.Next(layers, out var collider))
        {
            if (!way.Overlaps(collider.Box) || !collider.Sweep(from, direction, radius, search.Length, out var distance)) continue;
            search.Length = distance;
            contact = new Contact(collider, from + direction * distance, distance);
        }
        return contact.Collider != null;
    }

    /// <summary>Every body that a moving ball meets, and those that it touches from the start, at distance 0.</summary>
    public static int SphereSweepAll(Vector3 from, float radius, Vector3 direction, float length, int layers, Span<Contact> contacts) =>
        SweepAll(from, radius, direction, length, layers, contacts, withTouching: true);

    public static bool SphereOverlap(Vector3 center, float radius, int layers)
    {
        var search = s_grid.Along(center, Vector3.UnitX, 0, radius);
        while (search.Next(layers, out var collider))
            if (collider.Touches(center, radius)) return true;
        return false;
    }

    /// <summary>The bodies that reach into a ball.</summary>
    public static int SphereOverlap(Vector3 center, float radius, int layers, Span<Collider> found)
    {
        var count = 0;
        var search = s_grid.Along(center, Vector3.UnitX, 0, radius);
        while (count < found.Length && search.Next(layers, out var collider))
            if (collider.Touches(center, radius)) found[count++] = collider;
        return count;
    }

    static int SweepAll(Vector3 from, float radius, Vector3 direction, float length, int layers, Span<Contact> contacts, bool withTouching)
    {
        var count = 0;
        direction = Unit(direction);
        var search = s_grid.Along(from, direction, length, radius);
        while (count < contacts.Length && search.Next(layers, out var collider))
        {
            if (withTouching && collider.Touches(from, radius)) contacts[count++] = new Contact(collider, from, 0);
            else if (collider.Sweep(from, direction, radius, length, out var distance))
                contacts[count++] = new Contact(collider, from + direction * distance, distance);
        }
        return count;
    }

    internal static void OnChanged(Collider collider) => s_grid.Refile(collider);
    internal static void Remove(Collider collider) => s_grid.Remove(collider);
    internal static ColliderSearch Within(Bounds box) =>
        s_grid.Along(box.Center, Vector3.UnitX, 0, MathF.Max(box.Size.X, box.Size.Z) / 2);

    /// <summary>Where a mover ends after a step: beside what stands there, not in it. It enters no gap that is too narrow, for it would never leave it.</summary>
    internal static Vector3 Slide(Mover mover, Vector3 from, Vector3 step, int passes)
    {
        var (position, layers) = (from + step, s_blockedBy[mover.Object.Layer]);
        if (layers == 0) return position;
        for (var pass = 0; pass < passes; pass++)
        {
            var isFree = true;
            var middle = position + mover.Center;
            var search = s_grid.Along(middle, Vector3.UnitX, 0, mover.Radius);
            while (search.Next(layers, out var collider))
            {
                if (collider.IsTrigger || collider == mover || collider.Object == mover.Object) continue;
                var push = Push(collider, middle, mover);
                if (push == Vector3.Zero) continue;
                isFree = false;
                position += push;
                middle += push;
            }
            if (isFree) return position;
        }
        return IsJammed(mover, position, layers) && !IsJammed(mover, from, layers) ? from : position;
    }

    /// <summary>Others make way; what stands fast does not.</summary>
    static bool IsJammed(Mover mover, Vector3 position, int layers)
    {
        var middle = position + mover.Center;
        var search = s_grid.Along(middle, Vector3.UnitX, 0, mover.Radius);
        while (search.Next(layers, out var collider))
            if (!collider.IsTrigger && collider is not Mover && Push(collider, middle, mover).LengthSquared() > Slack * Slack) return true;
        return false;
    }

    static Vector3 Push(Collider collider, Vector3 middle, Mover mover)
    {
        var box = collider.Bounds;
        if (middle.Y - mover.Height / 2 >= box.Max.Y || middle.Y + mover.Height / 2 <= box.Min.Y) return Vector3.Zero;
        // Measured at a height that both share, bodies meet as discs and boxes on the ground do.
        var level = middle with { Y = Math.Clamp(middle.Y, box.Min.Y, box.Max.Y) };
        var away = (level - collider.ClosestPoint(level)) with { Y = 0 };
        var distance = away.Length();
        if (distance >= mover.Radius) return Vector3.Zero;
        if (distance > 1e-5f) return away * ((mover.Radius - distance) / distance);
        var wayOut = collider.WayOut(level);
        var length = wayOut.Length();
        return length < 1e-5f ? Vector3.Zero : wayOut * ((length + mover.Radius) / length);
    }

    static Vector3 Unit(Vector3 direction) => direction == Vector3.Zero ? Vector3.UnitZ : Vector3.Normalize(direction);

    static void Step()
    {
        for (var i = 0; i < Bodies.Count; i++)
            if (!Bodies[i].IsKinematic && Bodies[i].Velocity != Vector3.Zero) Bodies[i].Transform.Position += Bodies[i].Velocity * Time.FixedStep;
        Triggers.Step();
    }
}
