namespace Engine;

/// <summary>The sheet of light that a blade draws through the air, between a point near its hilt and its tip.</summary>
public sealed class WeaponTrail : Renderer
{
    const int MostSamples = 32;
    const int Fineness = 4;

    readonly (Vector3 Hilt, Vector3 Tip, float Born)[] m_samples = new (Vector3, Vector3, float)[MostSamples];
    int m_count;
    float m_now, m_fade = 1, m_fadeSpeed;

    /// <summary>Both in the object's own space.</summary>
    public Vector3 Hilt { get; set; } = new(0, 0.3f, 0);
    public Vector3 Tip { get; set; } = new(0, 1, 0);
    public Color Color { get; set; } = Color.White;

    /// <summary>Seconds that a place of the sheet lasts.</summary>
    public float Length { get; set; } = 0.16f;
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
        var look = FlatLook.Of(additive: 0.6f);
        var (hilt, tip, light) = Cross(0);
        for (var i = 1; i <= (m_count - 1) * Fineness; i++)
        {
            var (nextHilt, nextTip, nextLight) = Cross(i / (float)Fineness);
            // Clear at the hilt, coloured in the middle, white where the edge cuts.
            Sheet(batch, hilt, tip, nextHilt, nextTip, 0, 0.7f, 0, 0.45f, light, nextLight, solid.UvLow, look);
            Sheet(batch, hilt, tip, nextHilt, nextTip, 0.7f, 1, 0.45f, 1, light, nextLight, solid.UvLow, look);
            (hilt, tip, light) = (nextHilt, nextTip, nextLight);
        }
    }

    void Sheet(Batch batch, Vector3 hilt, Vector3 tip, Vector3 nextHilt, Vector3 nextTip, float from, float to, float dim, float bright, float light, float nextLight, Vector2 uv, uint look)
    {
        var corners = batch.Quads(1);
        var edge = Color.Lerp(Color, Color.White.WithAlpha(Color.A), bright * 0.6f);
        corners[0] = new(Vector3.Lerp(hilt, tip, from), uv, Color.WithAlpha(Color.A * dim * light).Packed, look);
        corners[1] = new(Vector3.Lerp(hilt, tip, to), uv, edge.WithAlpha(Color.A * bright * light).Packed, look);
        corners[2] = new(Vector3.Lerp(nextHilt, nextTip, to), uv, edge.WithAlpha(Color.A * bright * nextLight).Packed, look);
        corners[3] = new(Vector3.Lerp(nextHilt, nextTip, from), uv, Color.WithAlpha(Color.A * dim * nextLight).Packed, look);
    }

    /// <summary>The blade between two samples, on a curve through their neighbours: a fast sweep stays round.</summary>
    (Vector3 Hilt, Vector3 Tip, float Light) Cross(float at)
    {
        var i = Math.Min((int)at, m_count - 2);
        var t = at - i;
        var (a, b, c, d) = (m_samples[Math.Max(i - 1, 0)], m_samples[i], m_samples[i + 1], m_samples[Math.Min(i + 2, m_count - 1)]);
        var age = m_now - (b.Born + (c.Born - b.Born) * t);
        var light = Math.Clamp(1 - age / Length, 0, 1);
        return (Curve(a.Hilt, b.Hilt, c.Hilt, d.Hilt, t), Curve(a.Tip, b.Tip, c.Tip, d.Tip, t), light * light * m_fade);
    }

    static Vector3 Curve(Vector3 a, Vector3 b, Vector3 c, Vector3 d, float t) =>
        0.5f * (2 * b + (c - a) * t + (2 * a - 5 * b + 4 * c - d) * (t * t) + (3 * b - a - 3 * c + d) * (t * t * t));
}
