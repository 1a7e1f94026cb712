namespace View;

/// <summary>Lies over a screen while the server does what the player wants. What takes only a moment is not seen, and nothing else can be wanted meanwhile.</summary>
public sealed class OrderWait : Component
{
    const float UnseenSeconds = 0.8f;

    Inquiry? m_order;
    Action<bool>? m_ended;
    float m_start;
    Image m_veil = null!;
    Text m_name = null!;

    public bool IsBusy => m_order != null;

    /// <param name="ended">Told whether it was done.</param>
    /// <param name="name">What is done now; whoever reads that sees it at once.</param>
    public void Begin(Inquiry order, Action<bool> ended, string name = "")
    {
        (m_order, m_ended, m_name.Value) = (order, ended, name);
        m_start = Time.RealNow - (name == "" ? 0 : UnseenSeconds);
    }

    public void Forget() => m_order = null;

    protected override void OnFrame()
    {
        if (m_order is { } order && order.Look() is var result && result != Inquiry.Result.None)
        {
            m_order = null;
            m_ended!(result == Inquiry.Result.Answered);
            if (result == Inquiry.Result.Failed && !AnnouncementSystem.Tells(order.Error)) Explain(order.Error);
        }
        m_veil.Object.ActiveSelf = IsBusy && Time.RealNow >= m_start + UnseenSeconds;
    }

    void Explain(UserFacingError? error) =>
        InfoTooltip.Open((RectTransform)Transform, Loca.UiStatusWarning, error is { } reason ? UserFacingErrorUtil.GetUserFacingErrorString(reason) : Loca.ErrorConnectionGeneric);

    internal static OrderWait Make() => Ui.Part<OrderWait>(wait =>
    [
        wait.m_veil = Ui.Image(Skins.Swatch).Tinted(Tone.Navy.Dark.WithAlpha(0.88f)).Fill(14, 14, 14, 70).Hidden().With(veil =>
        {
            (veil.KeepsAspect, veil.TakesPointer) = (false, true);
            Ui.Put(veil.Transform, Ui.Column(30, Ui.Spinner(150), wait.m_name = Ui.Label()).Gather(Align.Center).At(Align.Center));
        }),
    ]).Fill();
}
