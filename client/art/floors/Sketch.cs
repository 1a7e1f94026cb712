namespace View;

/// <summary>A shape of a floor in the making. Its chance comes from its name, so that it looks the same in every game.</summary>
sealed class Sketch(FloorStyle style, string name)
{
    readonly Random m_random = new(Seed(name));

    public FloorStyle Style => style;
    public MeshBuilder Shape { get; } = new();

    /// <summary>Where all that follows stands, over its own place.</summary>
    public Matrix4x4 Ground { get; set; } = Matrix4x4.Identity;

    public float Any(float low, float high) => low + (high - low) * m_random.NextSingle();
    public int Count(int least, int most) => m_random.Next(least, most + 1);
    public bool Maybe(float chance) => m_random.NextSingle() < chance;
    public T OneOf<T>(params ReadOnlySpan<T> all) => all[m_random.Next(all.Length)];
    public Color Tone(Color color, float spread = 0.06f) => color.Shade(Any(-spread, spread));

    public Sketch Paint(Color color, float glow = 0, float foot = 0)
    {
        Shape.Paint(color, glow);
        Shape.Foot = foot;
        return this;
    }

    public Sketch At(Vector3 position = default, Vector3 euler = default, float scale = 1)
    {
        Shape.At(position, euler, scale);
        Shape.Place *= Ground;
        return this;
    }

    public Sketch Box(Vector3 center, Vector3 size, float top = 1, float edge = 0.04f)
    {
        Shape.Box(center, size, top, edge);
        return this;
    }

    public Sketch Lathe(int sides, params ReadOnlySpan<(float Radius, float Height)> outline)
    {
        Shape.Lathe(sides, outline);
        return this;
    }

    public Sketch Ball(Vector3 center, Vector3 radii, int sides = 7, int rings = 4)
    {
        Shape.Ball(center, radii, sides, rings);
        return this;
    }

    public Sketch Bar(Vector3 from, Vector3 to, float radius, float? radiusTo = null, int sides = 6)
    {
        Shape.Bar(from, to, radius, radiusTo ?? radius, sides);
        return this;
    }

    /// <summary>A rough stone that lies on the ground.</summary>
    public Sketch Rock(Vector3 position, float size, Color color)
    {
        Paint(color, foot: 0.3f).At(position with { Y = position.Y + size * 0.3f }, new(Any(-20, 20), Any(0, 360), Any(-20, 20)));
        return Ball(default, new Vector3(Any(0.8f, 1.1f), Any(0.55f, 0.8f), Any(0.7f, 1)) * size, 6, 4);
    }

    /// <summary>A bunch of grass blades, or of leaves on the ground.</summary>
    public Sketch Tuft(Vector3 position, float size, Color color)
    {
        for (var blade = Count(4, 6); blade > 0; blade--)
        {
            Paint(color.Shade(Any(-0.12f, 0.16f)), foot: 0.25f).At(position, new(Any(12, 38), Any(0, 360), 0));
            var (width, height) = (size * Any(0.12f, 0.19f), size * Any(0.6f, 1));
            Vector3 left = new(-width, 0, 0), right = new(width, 0, 0), back = new(0, 0, width), tip = new(0, height, 0);
            Shape.Triangle(left, tip, right).Triangle(right, tip, back).Triangle(back, tip, left);
        }
        return this;
    }

    /// <summary>A round bush, or the crown of a tree.</summary>
    public Sketch Bush(Vector3 position, float size, Color color)
    {
        for (var ball = 0; ball < 4; ball++)
        {
            var off = ball == 0 ? default : new Vector3(Any(-0.6f, 0.6f), Any(-0.25f, 0.35f), Any(-0.6f, 0.6f)) * size;
            Paint(color.Shade(Any(-0.06f, 0.12f)), foot: 0.4f)
                .At(position + off, new(0, Any(0, 90), 0)).Ball(default, new Vector3(0.75f, 0.62f, 0.75f) * size * (ball == 0 ? 1 : Any(0.55f, 0.8f)), 7, 5);
        }
        return this;
    }

    /// <summary>Pointed crystals that shine.</summary>
    public Sketch Crystals(Vector3 position, float size, Color color, int count = 5)
    {
        for (var i = 0; i < count; i++)
        {
            var part = i == 0 ? size : size * Any(0.4f, 0.7f);
            var off = i == 0 ? default : new Vector3(Any(-0.32f, 0.32f), 0, Any(-0.32f, 0.32f)) * size;
            Paint(color.Shade(Any(0.05f, 0.4f)), 0.6f, 0.5f).At(position + off, new(Any(-22, 22), Any(0, 90), Any(-22, 22)), part).Lathe(5, (0.12f, -0.1f), (0.2f, 0.7f), (0, 1.15f));
        }
        return this;
    }

    /// <summary>Snow, moss or sand on top of something, where the style has it.</summary>
    public Sketch Cover(Vector3 center, Vector3 size)
    {
        if (style.Cover.A == 0) return this;
        return Paint(Tone(style.Cover, 0.04f)).Box(center, size with { Y = 0.12f }, 0.86f, 0.05f);
    }

    public Mesh Build() => Shape.Build(name);

    static int Seed(string text)
    {
        var hash = 2166136261;
        foreach (var sign in text) hash = (hash ^ sign) * 16777619;
        return (int)(hash & int.MaxValue);
    }
}
