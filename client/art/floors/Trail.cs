namespace View;

/// <summary>Where the ground is soft, many feet have trodden a way from one end of a floor to the other, and the sun falls on it.</summary>
static class Trail
{
    const float Step = 0.7f, HalfWidth = 1.25f, Uneven = 0.16f, Rim = 0.22f, Height = 0.035f, BetweenBeams = 7.5f, Aside = 2.2f;
    const int Softness = 4;

    static readonly Material s_material = new(Shader.Deco, nameof(Trail));

    public static void Lay(Room room)
    {
        var style = FloorStyle.Of(room.ActiveDungeon.Theme.ToString());
        if (style.Trail.A == 0 || WayThrough(room) is not { Count: > 2 } way) return;

        var trail = new SceneObject(nameof(Trail), room.LayoutRoot.Transform);
        trail.Transform.Position = default;
        trail.Transform.Rotation = Quaternion.Identity;
        var renderer = trail.Add<MeshRenderer>();
        (renderer.Mesh, renderer.SharedMaterial) = (Tread(way, style, BlocksWithoutSoil(room)), s_material);
        for (var walked = BetweenBeams / 2; walked < way.Count * Step; walked += BetweenBeams)
        {
            var at = (int)(walked / Step);
            var beam = new SceneObject(nameof(Sunbeam), trail.Transform).Add(new Sunbeam { Sun = room.ActiveDungeon.Mood });
            beam.Transform.Position = way[at] + SideOf(way, at) * (Aside * MathF.Sin(walked * 1.7f));
        }
    }

    /// <summary>In even steps, and without sharp bends.</summary>
    static List<Vector3> WayThrough(Room room)
    {
        var way = new List<Vector3>();
        foreach (var island in room.Islands)
            if (island.PathToNextIsland is { } path)
                foreach (var point in path.Points)
                {
                    if (way.Count == 0) way.Add(point with { Y = Height });
                    for (var left = (point - way[^1]).ToXzVector3(); left.Length() >= Step; left = (point - way[^1]).ToXzVector3()) way.Add(way[^1] + Vector3.Normalize(left) * Step);
                }
        for (var round = 0; round < Softness; round++)
            for (var i = 1; i < way.Count - 1; i++) way[i] = (way[i - 1] + way[i] + way[i + 1]) / 3;
        return way;
    }

    static List<Vector3> BlocksWithoutSoil(Room room) =>
        [.. room.LayoutRoot.GetAllInChildren<DungeonBlock>().Where(static block => block.BlockType is DungeonBlockType.FloorBridge or DungeonBlockType.FloorSpecial)
            .Select(static block => block.Tm.Position)];

    static Vector3 SideOf(List<Vector3> way, int at)
    {
        var ahead = way[Math.Min(at + 1, way.Count - 1)] - way[Math.Max(at - 1, 0)];
        return Vector3.Normalize(new(ahead.Z, 0, -ahead.X));
    }

    static Mesh Tread(List<Vector3> way, FloorStyle style, List<Vector3> gaps)
    {
        var sketch = new Sketch(style, nameof(Trail));
        var before = default((Vector3 Left, Vector3 Right)?);
        for (var i = 0; i < way.Count; i++)
        {
            var side = SideOf(way, i);
            var now = (Left: way[i] - side * (HalfWidth + sketch.Any(-Uneven, Uneven)), Right: way[i] + side * (HalfWidth + sketch.Any(-Uneven, Uneven)));
            if (!IsSoil(now.Left, gaps) || !IsSoil(now.Right, gaps))
            {
                before = null;
                continue;
            }
            if (before is { } last) Lay(last, now);
            before = now;
        }
        return sketch.Build();

        void Lay((Vector3 Left, Vector3 Right) from, (Vector3 Left, Vector3 Right) to)
        {
            var (fromSide, toSide) = (Vector3.Normalize(from.Right - from.Left) * Rim, Vector3.Normalize(to.Right - to.Left) * Rim);
            sketch.Paint(sketch.Tone(Color.Lerp(style.Floor, style.Trail, 0.45f), 0.03f)).Shape
                .Quad(from.Left, to.Left, to.Left + toSide, from.Left + fromSide).Quad(from.Right - fromSide, to.Right - toSide, to.Right, from.Right);
            sketch.Paint(sketch.Tone(style.Trail, 0.03f)).Shape.Triangle(from.Left + fromSide, to.Left + toSide, to.Right - toSide);
            sketch.Paint(sketch.Tone(style.Trail, 0.03f)).Shape.Triangle(from.Left + fromSide, to.Right - toSide, from.Right - fromSide);
        }
    }

    static bool IsSoil(Vector3 point, List<Vector3> gaps)
    {
        const float Half = DungeonBlock.SNAP_RESOLUTION_METERS / 2;
        foreach (var gap in gaps)
            if (MathF.Abs(gap.X - point.X) < Half && MathF.Abs(gap.Z - point.Z) < Half) return false;
        return PhysicsUtil.IsAboveGround(point + Vector3.UnitY * 0.5f);
    }
}

/// <summary>A shaft of sun between leaves, and the bright place where it falls.</summary>
sealed class Sunbeam : Renderer
{
    const float Length = 9, Width = 0.9f, Pool = 1.5f, Strength = 0.34f;

    readonly float m_wind = Chance.Range(0f, 100f);

    public required DungeonMood Sun { get; init; }

    protected override Sphere Bounds => new(Transform.Position, Length);

    protected override void Draw(Batch batch)
    {
        var foot = Transform.Position;
        var up = -Vector3.Normalize(Sun.SunOrientation) * (Length / 2);
        var across = Vector3.Normalize(Vector3.Cross(up, batch.Eye - foot)) * Width;
        var color = Sun.SunColor * (Strength * (0.8f + 0.4f * Noise.Perlin(Time.Now * 0.4f + m_wind, m_wind)));
        batch.Use(Stamps.Soft.Texture);
        RoomLights.Draw(batch, foot, new(Pool, 0, 0), new(0, 0, Pool), color);
        RoomLights.Draw(batch, foot + up * 0.9f, up, across, color, Stamps.Streak);
        RoomLights.Draw(batch, foot + up * 0.8f + across * 0.7f, up * 0.8f, across * 0.4f, color, Stamps.Streak);
    }
}
