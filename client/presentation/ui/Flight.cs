namespace View;

/// <summary>Lets what was won fly to its purse: it bursts out of where it lay and is drawn in by its place.</summary>
public sealed class Flight : Component
{
    const float Burst = 0.28f, Way = 0.45f, Apart = 0.035f, Reach = 190;
    const int Most = 12;

    readonly List<(Image Icon, Vector2 Side, float Delay)> m_icons = [];
    Vector2 m_from;
    RectTransform m_target = null!;
    Action<int, int>? m_arrived;
    float m_start;
    int m_count;

    /// <param name="from">In pixels of the screen.</param>
    /// <param name="arrived">Called for each icon that arrives, with its number from 1 on and how many there are.</param>
    public static void Start(Sprite icon, long amount, Vector2 from, RectTransform target, Action<int, int>? arrived = null)
    {
        var flight = new Flight { m_from = from, m_target = target, m_arrived = arrived, m_start = Time.RealNow, m_count = (int)Math.Clamp(amount, 1, Most) };
        Ui.Show(() =>
        {
            var sky = Ui.Make("Flight").Fill();
            for (var i = 0; i < flight.m_count; i++)
            {
                var angle = (i + Chance.Value) * MathF.Tau / flight.m_count;
                var one = Ui.Image(icon, 96);
                one.Rect.AnchorMin = one.Rect.AnchorMax = Vector2.Zero;
                Ui.Put(sky, one);
                flight.m_icons.Add((one, new Vector2(MathF.Cos(angle), MathF.Sin(angle)) * Reach * Chance.Range(0.5f, 1f), i * Apart));
            }
            sky.Object.Add(flight);
            return [sky];
        }, CanvasOrder.ResourceHud + 1);
    }

    protected override void OnFrame()
    {
        var canvas = Canvas.Of(Transform)!;
        var scale = canvas.ScaleFactor;
        // Who closes its screen meanwhile still gets it, where the purse was last.
        var target = m_target.Exists() && Canvas.Of(m_target) is { } purse ? purse.ToScreen(m_target.Point(new(m_target.Rect.Center, 0))) / scale : m_from / scale;
        for (var i = m_icons.Count - 1; i >= 0; i--)
        {
            var (icon, side, delay) = m_icons[i];
            var time = Time.RealNow - m_start - delay;
            var outward = Easing.OutCubic(Math.Clamp(time / Burst, 0, 1));
            var home = Easing.InCubic(Math.Clamp((time - Burst) / Way, 0, 1));
            icon.Rect.AnchoredPosition = Vector2.Lerp(m_from / scale + side * outward, target, home);
            icon.Rect.LocalScale = new(0.4f + 0.6f * outward - 0.35f * home);
            if (home < 1) continue;
            icon.Object.Destroy();
            m_icons.RemoveAt(i);
            m_arrived?.Invoke(m_count - m_icons.Count, m_count);
        }
        if (m_icons.Count == 0) canvas.Object.Destroy();
    }
}
