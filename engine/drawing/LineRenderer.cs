/*
 * Keeps a list of world points and, on each Draw, turns them into strip points with width and
 * colour for Strips to draw.
 */
namespace Engine;

/// <summary>A line through points of the world: beams, chains, lightning.</summary>
public sealed class LineRenderer : Renderer
{
    Vector3[] m_points = [];

    public int PointCount { get; private set; }
    public float Width { get; set; } = 0.1f;
    public float WidthMultiplier { get; set; } = 1;
    /// <summary>Of the width, from the first point to the last.</summary>
    public Ramp WidthAlong { get; set; } = Ramp.One;
    public Color Color { get; set; } = Color.White;
    public Gradient? ColorAlong { get; set; }
    public float Additive { get; set; }

    public void SetPointCount(int count)
    {
        // The array only grows; PointCount alone says how many points are drawn. Points beyond a
        // lowered count stay and show again if it rises.
        if (count > m_points.Length) Array.Resize(ref m_points, count);
        PointCount = count;
    }

    public void SetPoint(int index, Vector3 world) => m_points[index] = world;

    public void SetPoints(params ReadOnlySpan<Vector3> world)
    {
        SetPointCount(world.Length);
        world.CopyTo(m_points);
    }

    protected internal override void Draw(Batch batch)
    {
        var points = Strips.Room(PointCount);
        var color = Color * (SharedMaterial?.Color ?? Color.White);
        for (var i = 0; i < PointCount; i++)
        {
            // Runs from 0 to 1: five points give 0, 0.25, 0.5, 0.75 and 1. A single point would
            // divide 0 by 0, hence the guard.
            var part = PointCount < 2 ? 0 : i / (PointCount - 1f);
            points[i] = new()
            {
                Position = m_points[i], Width = Width * WidthMultiplier * WidthAlong.At(part),
                Color = (ColorAlong == null ? color : color * ColorAlong.At(part)).Packed,
            };
        }
        Strips.Draw(batch, points, FlatLook.Of(additive: Additive, fog: batch.Camera == null ? 0 : 1), SharedMaterial);
    }
}
