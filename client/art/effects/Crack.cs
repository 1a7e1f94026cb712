/*
 * Draws a jagged strip on the ground from a fixed list of bends, with no particles. OnEnable sets
 * the age to 0, OnFrame adds to it, and Draw turns it into a thickness and calls Tear twice, for
 * rim and core. After End nothing is drawn, until it is enabled again.
 */
namespace View;

/// <summary>A tear in the ground along z: white for an instant, then black, and gone as it grows thin.</summary>
sealed class Crack : Renderer
{
    const float White = 0.05f, End = 0.3f, Rim = 1.5f;

    /// <summary>Where it bends, and how wide it is there.</summary>
    static readonly (float Along, float Aside, float Width)[] s_bends = [(-6, 0, 0.34f), (-3.9f, 0.42f, 0.4f), (-1.8f, -0.38f, 0.36f), (1.1f, 0.34f, 0.28f), (3, -0.2f, 0.18f), (6, 0, 0)];

    float m_age;

    public Color Color { get; set; }

    protected override Sphere Bounds => new(Transform.Position, 6.5f * Transform.WorldScale.X);

    protected override void OnEnable()
    {
        base.OnEnable();
        m_age = 0;
    }

    protected override void OnFrame() => m_age += Time.Step;

    protected override void Draw(Batch batch)
    {
        if (m_age >= End) return;

        // Full width during the flash, then a straight fall to 0: at 0.175 seconds it is half.
        var thickness = m_age < White ? 1 : 1 - (m_age - White) / (End - White);
        batch.Use(Stamps.Solid.Texture);
        // The rim goes first, 1.5 times as wide, so that the core covers its middle.
        Tear(batch, thickness * Rim, Color);
        Tear(batch, thickness, m_age < White ? Color.White : new(0.03f, 0, 0.06f));
    }

    void Tear(Batch batch, float thickness, Color color)
    {
        var (packed, look, uv) = (color.Packed, FlatLook.Of(fog: 0.2f), Stamps.Solid.UvLow);
        var corners = batch.Quads(s_bends.Length - 1);
        for (var i = 0; i < s_bends.Length - 1; i++)
        {
            var (from, to) = (s_bends[i], s_bends[i + 1]);
            corners[i * 4] = new(At(from, -1), uv, packed, look);
            corners[i * 4 + 1] = new(At(to, -1), uv, packed, look);
            corners[i * 4 + 2] = new(At(to, 1), uv, packed, look);
            corners[i * 4 + 3] = new(At(from, 1), uv, packed, look);
        }

        // Thickness narrows the width but leaves the path alone; the last bend has width 0, so the
        // tear ends in a point.
        Vector3 At((float Along, float Aside, float Width) bend, float side) => Transform.Point(new(bend.Aside + side * bend.Width * thickness, 0, bend.Along));
    }
}
