namespace View;

/// <summary>One counter of the bar of resources. It comes from above, and goes there.</summary>
public sealed class ResourceBlock : Component
{
    const float LetterSize = 38, AwaitedSeconds = 2.5f, PulseSeconds = 0.18f, Swelling = 0.2f;

    static readonly Color s_cappedColor = ConfigUi.HIGHLIGHT_COLOR_ORANGE;

    float m_awaitedUntil, m_pulse = PulseSeconds;
    string m_fitted = "";
    OffscreenOpenClose m_slide;

    public Image Icon;
    public Counter Amount;

    public ResourceType Type { get; private init; }

    public bool IsShown => m_slide.IsOpen;

    /// <summary>Something is on its way here.</summary>
    public bool IsAwaited => Time.RealNow < m_awaitedUntil;

    /// <param name="x">From the middle of the window.</param>
    internal static ResourceBlock Make(ResourceType type, float x, float width, Func<long, string>? format = null)
    {
        var isNarrow = width < 180;
        var icon = Ui.Icon(ConfigUi.GetResourceTypeVisualConfig(type).Floater.SpriteId, isNarrow ? 62 : 80);
        var amount = Ui.Label().Heavy().Counting(format ?? (isNarrow ? WriteShort : Write));
        var face = Ui.Purse(icon, amount.Text).Size(width, 64);
        var block = new ResourceBlock { Type = type, Icon = icon, Amount = amount, m_slide = new() { Edge = OffscreenOpenClose.Side.Top } };
        face.Object.Add(block.m_slide);
        face.Object.Add(block);
        return block.Named($"{type}").At(Align.Up, x, 16);
    }

    public void Await() => m_awaitedUntil = Time.RealNow + AwaitedSeconds;

    public void Show(bool isShown, bool instant)
    {
        if (!instant && isShown == m_slide.IsOpen) return;

        if (isShown) m_slide.Open(instant ? 0 : ConfigUi.SLIDING_PANEL_ENTRY_DURATION);
        else m_slide.Close(instant ? 0 : ConfigUi.SLIDING_PANEL_EXIT_DURATION / 2, Easing.Function.OUT_CUBIC);
    }

    /// <summary>Adds what has just come, which the player may have spent already.</summary>
    public void Add(long amount, long most) => Amount.CountTo(Math.Min(Amount.Value + amount, most));

    /// <summary>In gold when no more of it fits.</summary>
    public void ShowCap(long cap) => Amount.Text.Color = Amount.Value >= cap ? s_cappedColor : Color.White;

    protected override void OnAfterFrame()
    {
        if (!ReferenceEquals(m_fitted, Amount.Text.Value))
        {
            m_fitted = Amount.Text.Value;
            Amount.Text.Sized(LetterSize, ((RectTransform)Transform).Width - Icon.Rect.Width - 12);
        }
        if (m_pulse >= PulseSeconds) return;

        m_pulse = Math.Min(m_pulse + Time.RealStep, PulseSeconds);
        Icon.Transform.LocalScale = Amount.Transform.LocalScale = new(1 + Swelling * MathF.Sin(m_pulse / PulseSeconds * MathF.PI));
    }

    /// <summary>Something has come. In a fight that happens all the time.</summary>
    public void Pulse() => m_pulse = 0;

    static string WriteShort(long amount) => amount < 10_000 ? Write(amount) : StringHelpers.MinimizeBigValue(amount);

    internal static string Write(long amount) => amount < 100_000 ? StringHelpers.ThousandSeparated(amount) : StringHelpers.MinimizeBigValue(amount);
}
