namespace View;

/// <summary>An entry of a list that tells more once it is opened, and leads to what it tells of.</summary>
public sealed class InfoCell : Component
{
    const float Margin = 24;

    Action<InfoCell>? m_turned, m_followed;
    AnimatedLayoutElement m_fold = null!;
    LinearLayout m_more = null!;

    public object? Payload { get; private set; }
    public bool IsOpen { get; private set; }
    public Text Title { get; private set; } = null!;
    public Text Timer { get; private set; } = null!;
    public Text Description { get; private set; } = null!;
    public IconWithText Reward { get; private set; } = null!;

    /// <param name="turned">Called when it opens and closes.</param>
    /// <param name="followed">Called when the player wants to go there.</param>
    public void Initialize(object? payload, Action<InfoCell>? turned = null, Action<InfoCell>? followed = null) => (Payload, m_turned, m_followed) = (payload, turned, followed);

    public void Turn()
    {
        IsOpen = !IsOpen;
        if (IsOpen) m_fold.Expand(Layout.Preferred(m_more.Rect, 1));
        else m_fold.Collapse(0);
        m_turned?.Invoke(this);
    }

    internal static InfoCell Make(float width) => Ui.Part<InfoCell>(cell =>
    {
        var inner = width - 2 * Margin;
        cell.m_more = Ui.Column(16,
            cell.Description = Ui.Caption().Aligned(Align.Left).Wrapped(inner),
            Ui.Row(20, cell.Reward = Ui.Stat(null, ""), Ui.Arrow(">", () => cell.m_followed?.Invoke(cell))).Padding(4, 0).Width(inner)).Top();
        var window = Ui.Put(Ui.Make("More"), cell.m_more);
        window.Object.Add<Mask>();
        cell.m_fold = window.Size(inner, 1).Object.Add<AnimatedLayoutElement>();
        return [Ui.Card(Ui.Column(12, Ui.Pressable(cell.Turn, Ui.Row(20, cell.Title = Ui.Label(), Ui.Space(), cell.Timer = Ui.Caption())).Width(inner), window)).Width(width)];
    });
}
