namespace View;

/// <summary>Clicks a button again and again while it is held. Who slides off it pauses, and begins anew when he comes back.</summary>
sealed class HeldClicks : Component, IPointerUp
{
    const float FirstWait = 0.4f, Interval = 0.12f, Hurry = 0.02f;

    int m_clicks;
    float? m_next;
    PrettyButton m_button = null!;

    public required float Shortest { get; init; }

    protected override void OnCreate() => m_button = Object.Get<PrettyButton>()!;
    protected override void OnDisable() => (m_clicks, m_next) = (0, null);

    /// <summary>Letting go is no further click.</summary>
    public void OnPointerUp(PointerEvent pointer)
    {
        if (m_clicks > 0) m_button.Rest();
        m_clicks = 0;
    }

    protected override void OnFrame()
    {
        if (!m_button.IsPressed || EventSystem.Current is not { IsLive: true })
        {
            m_next = null;
            return;
        }
        if (m_next == null) (m_clicks, m_next) = (0, Time.RealNow + FirstWait);
        if (Time.RealNow < m_next) return;
        m_next = Time.RealNow + MathF.Max(Interval - Hurry * ++m_clicks, Shortest);
        m_button.Repeat();
    }
}
