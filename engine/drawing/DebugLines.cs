namespace Engine;

/// <summary>Thin lines in the world, for whoever looks for a fault. One lasts for the frame in which it is drawn, or longer if it says so.</summary>
public sealed class DebugLines : Renderer
{
    const float Width = 0.05f;

    static readonly List<(Vector3 From, Vector3 To, uint Color, double End)> s_lines = [];
    static DebugLines? s_painter;

    public static void Draw(Vector3 from, Vector3 to, Color color, float seconds = 0)
    {
        if (!s_painter.Exists()) s_painter = new SceneObject(nameof(DebugLines)).Add<DebugLines>();
        s_lines.RemoveAll(static line => line.End < Time.RealNowExact);
        s_lines.Add((from, to, color.Packed, Time.RealNowExact + seconds));
    }

    protected internal override void Draw(Batch batch)
    {
        foreach (var (from, to, color, end) in s_lines)
        {
            if (end < Time.RealNowExact) continue;

            var points = Strips.Room(2);
            (points[0], points[1]) = (new() { Position = from, Width = Width, Color = color }, new() { Position = to, Width = Width, Color = color });
            Strips.Draw(batch, points, FlatLook.Of(), null);
        }
    }
}
