namespace Engine;

/// <summary>The sheet of light that a blade draws through the air, between a point near its hilt and its tip.</summary>
public sealed class WeaponTrail : Renderer
{
    const int MostSamples = 32;
    const int Fineness = 8;

    /// <summary>How much the sheet covers, beside its edge: what it passes over stays in sight.</summary>
    const float Edge = 0.8f, Body = 0.9f;

    static readonly Blade[] s_way = new Blade[(MostSamples - 1) * Fineness + 1], s_round = new Blade[s_way.Length];

    readonly (Vector3 Hilt, Vector3 Tip, float Born)[] m_samples = new (Vector3, Vector3, float)[MostSamples];
    int m_count;
    float m_now, m_fade = 1, m_fadeSpeed, m_span = 1, m_fastest;

    /// <summary>Both in the object's own space.</summary>
    public Vector3 Hilt { get; set; } = new(0, 0.3f, 0);
    public Vector3 Tip { get; set; } = new(0, 1, 0);
    public Color Color { get; set; } = Color.White;

    /// <summary>Seconds that a place of the sheet lasts.</summary>
    public float Length { get; set; } = 0.2f;

    /// <summary>
    /// The speed that makes a blow. Moves that are much slower leave no sheet, nor do those that are much slower than the
    /// fastest before them: drawing back, and coming to rest.
    /// </summary>
    public float Swift { get; set; }
    public bool IsActive => Object.ActiveSelf;
    public bool IsFading => m_fadeSpeed > 0;

    public void Activate()
    {
        (m_count, m_fade, m_fadeSpeed, m_fastest) = (0, 1, 0, Swift);
        Object.ActiveSelf = true;
    }

    public void Deactivate()
    {
        m_count = 0;
        Object.ActiveSelf = false;
    }

    /// <summary>Fades away over that time, then deactivates itself.</summary>
    public void FadeOut(float seconds)
    {
        if (seconds <= 0) Deactivate();
        else m_fadeSpeed = 1 / seconds;
    }

    protected internal override void OnAfterFrame()
    {
        m_now += Time.Step;
        m_fade -= m_fadeSpeed * Time.Step;
        if (m_fade <= 0)
        {
            Deactivate();
            return;
        }
        while (m_count > 0 && (m_count == MostSamples || m_now - m_samples[0].Born > Length))
            m_samples.AsSpan(1, --m_count).CopyTo(m_samples);
        m_samples[m_count++] = (Transform.Point(Hilt), Transform.Point(Tip), m_now);
        if (m_count > 1) m_fastest = MathF.Max(m_fastest, Speed(m_count - 2));
    }

    protected internal override void Draw(Batch batch)
    {
        if (m_count < 2) return;
        var solid = Stamps.Solid;
        batch.Use(solid.Texture);
        var edge = Color.Lerp(Color, Color.White.WithAlpha(Color.A), 0.55f);
        // A sheet that has just begun ends as softly as a long one.
        m_span = MathF.Max(0.001f, MathF.Min(Length, m_now - m_samples[0].Born));
        var way = Way();
        for (var i = 1; i < way.Length; i++)
        {
            Sheet(batch, way[i - 1], way[i], (0, Color.WithAlpha(0)), (Edge, Color.WithAlpha(Color.A * Body)), solid.UvLow);
            Sheet(batch, way[i - 1], way[i], (Edge, edge), (1, edge), solid.UvLow);
        }
    }

    /// <summary>
    /// Where the blade went, oldest first. A blow takes three or four frames, and what lies between them would have corners
    /// there: every place is the middle of those around it.
    /// </summary>
    ReadOnlySpan<Blade> Way()
    {
        var count = (m_count - 1) * Fineness + 1;
        for (var i = 0; i < count; i++) s_way[i] = Cross(i / (float)Fineness);
        for (var i = 0; i < count; i++)
        {
            var reach = Math.Min(Fineness, Math.Min(i, count - 1 - i));
            var (hilt, tip) = (Vector3.Zero, Vector3.Zero);
            for (var k = i - reach; k <= i + reach; k++) (hilt, tip) = (hilt + s_way[k].Hilt, tip + s_way[k].Tip);
            s_round[i] = s_way[i] with { Hilt = hilt / (2 * reach + 1), Tip = tip / (2 * reach + 1) };
        }
        return s_round.AsSpan(0, count);
    }

    /// <summary>A band of it, from one share of the blade to another.</summary>
    static void Sheet(Batch batch, in Blade before, in Blade next, (float At, Color Color) from, (float At, Color Color) to, Vector2 uv)
    {
        var corners = batch.Quads(1);
        var look = FlatLook.Of(additive: 0.3f);
        corners[0] = new(before.At(from.At), uv, before.Lit(from.Color), look);
        corners[1] = new(before.At(to.At), uv, before.Lit(to.Color), look);
        corners[2] = new(next.At(to.At), uv, next.Lit(to.Color), look);
        corners[3] = new(next.At(from.At), uv, next.Lit(from.Color), look);
    }

    /// <summary>Where the blade was, and how long ago: 1 is when the sheet has gone there.</summary>
    readonly record struct Blade(Vector3 Hilt, Vector3 Tip, float Age, float Strength)
    {
        /// <summary>It is bright where the blade has just been, and dissolves towards its end.</summary>
        public uint Lit(Color color) => color.WithAlpha(color.A * (1 - Age * Age) * Strength).Packed;

        /// <summary>Most of the blade at first, then ever less of its tip: the sheet is a crescent.</summary>
        public Vector3 At(float share) => Vector3.Lerp(Hilt, Tip, 1 - (1 - share) * (1 - Age * Age) * Strength);
    }

    /// <summary>The blade between two samples: it turns about its hilt, so that a fast sweep stays round however few frames saw it.</summary>
    Blade Cross(float at)
    {
        var i = Math.Min((int)at, m_count - 2);
        var t = at - i;
        var (from, to) = (m_samples[i], m_samples[i + 1]);
        var hilt = Curve(m_samples[Math.Max(i - 1, 0)].Hilt, from.Hilt, to.Hilt, m_samples[Math.Min(i + 2, m_count - 1)].Hilt, t);
        var tip = hilt + Turn(from.Tip - from.Hilt, to.Tip - to.Hilt, t);
        return new(hilt, tip, Math.Clamp((m_now - (from.Born + (to.Born - from.Born) * t)) / m_span, 0, 1), m_fade * Swiftness(at));
    }

    /// <summary>From 0, for a tip that hardly moves there, to 1.</summary>
    float Swiftness(float at)
    {
        if (Swift <= 0) return 1;
        var i = Math.Clamp((int)(at - 0.5f), 0, m_count - 2);
        var next = Math.Min(i + 1, m_count - 2);
        var speed = float.Lerp(Speed(i), Speed(next), Math.Clamp(at - 0.5f - i, 0, 1));
        var share = Math.Clamp(speed / m_fastest * 2 - 1, 0, 1);
        return share * share * (3 - 2 * share);
    }

    float Speed(int sample)
    {
        var (from, to) = (m_samples[sample], m_samples[sample + 1]);
        return Vector3.Distance(from.Tip, to.Tip) / MathF.Max(to.Born - from.Born, 0.001f);
    }

    static Vector3 Turn(Vector3 from, Vector3 to, float t)
    {
        var (lengthFrom, lengthTo) = (from.Length(), to.Length());
        var angle = MathF.Acos(Math.Clamp(Vector3.Dot(from, to) / MathF.Max(1e-6f, lengthFrom * lengthTo), -1, 1));
        var sin = MathF.Sin(angle);
        if (sin < 0.01f) return Vector3.Lerp(from, to, t);
        var way = from / lengthFrom * (MathF.Sin((1 - t) * angle) / sin) + to / lengthTo * (MathF.Sin(t * angle) / sin);
        return way * (lengthFrom + (lengthTo - lengthFrom) * t);
    }

    /// <summary>A soft curve through the two points in the middle.</summary>
    static Vector3 Curve(Vector3 a, Vector3 b, Vector3 c, Vector3 d, float t) =>
        0.5f * (2 * b + (c - a) * t + (2 * a - 5 * b + 4 * c - d) * (t * t) + (3 * b - a - 3 * c + d) * (t * t * t));
}
