namespace Engine;

/// <summary>The sheet of light that a blade draws through the air, between a point near its hilt and its tip.</summary>
public sealed class WeaponTrail : Renderer
{
    const int MostSamples = 32;
    const int Fineness = 8;

    /// <summary>How much the sheet covers, beside its edge: what it passes over stays in sight.</summary>
    const float Edge = 0.76f, Body = 0.6f;

    readonly (Vector3 Hilt, Vector3 Tip, float Born)[] m_samples = new (Vector3, Vector3, float)[MostSamples];
    int m_count;
    float m_now, m_fade = 1, m_fadeSpeed, m_span = 1;

    /// <summary>Both in the object's own space.</summary>
    public Vector3 Hilt { get; set; } = new(0, 0.3f, 0);
    public Vector3 Tip { get; set; } = new(0, 1, 0);
    public Color Color { get; set; } = Color.White;

    /// <summary>Seconds that a place of the sheet lasts.</summary>
    public float Length { get; set; } = 0.2f;
    public bool IsActive => Object.ActiveSelf;
    public bool IsFading => m_fadeSpeed > 0;

    public void Activate()
    {
        (m_count, m_fade, m_fadeSpeed) = (0, 1, 0);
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
    }

    protected internal override void Draw(Batch batch)
    {
        if (m_count < 2) return;
        var solid = Stamps.Solid;
        batch.Use(solid.Texture);
        var edge = Color.Lerp(Color, Color.White.WithAlpha(Color.A), 0.55f);
        // A sheet that has just begun ends as softly as a long one.
        m_span = MathF.Max(0.001f, MathF.Min(Length, m_now - m_samples[0].Born));
        var before = Cross(0);
        for (var i = 1; i <= (m_count - 1) * Fineness; i++)
        {
            var next = Cross(i / (float)Fineness);
            Sheet(batch, before, next, (0, Color.WithAlpha(0)), (Edge, Color.WithAlpha(Color.A * Body)), solid.UvLow);
            Sheet(batch, before, next, (Edge, edge), (1, edge), solid.UvLow);
            before = next;
        }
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
    readonly record struct Blade(Vector3 Hilt, Vector3 Tip, float Age, float Fade)
    {
        /// <summary>It is bright where the blade has just been, and dissolves towards its end.</summary>
        public uint Lit(Color color) => color.WithAlpha(color.A * (1 - Age) * (1 - Age * 0.5f) * Fade).Packed;

        /// <summary>Half of the blade at first, then ever less of its tip: the sheet is a crescent.</summary>
        public Vector3 At(float share) => Vector3.Lerp(Hilt, Tip, 1 - (1 - share) * 0.5f * (1 - Age * Age));
    }

    /// <summary>The blade between two samples: it turns about its hilt, so that a fast sweep stays round however few frames saw it.</summary>
    Blade Cross(float at)
    {
        var i = Math.Min((int)at, m_count - 2);
        var t = at - i;
        var (from, to) = (m_samples[i], m_samples[i + 1]);
        var hilt = Curve(m_samples[Math.Max(i - 1, 0)].Hilt, from.Hilt, to.Hilt, m_samples[Math.Min(i + 2, m_count - 1)].Hilt, t);
        var tip = hilt + Turn(from.Tip - from.Hilt, to.Tip - to.Hilt, t);
        return new(hilt, tip, Math.Clamp((m_now - (from.Born + (to.Born - from.Born) * t)) / m_span, 0, 1), m_fade);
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
