using System.Collections;

namespace View;

/// <summary>Somebody speaks to the player. A click anywhere goes on; who waits is told so.</summary>
public sealed class SpeechBubbleMenu : Menu
{
    internal static readonly MenuMotion Coming = new(LongestWait, 0.15f) { Dim = 140 / 255f };

    const float TapToContinueDelay = 2, Travel = 900;

    RectTransform m_speaker = null!;
    Text m_message = null!, m_tapToContinue = null!;
    BubbleTip m_tip = null!;
    InputParams m_inputParams;
    float m_shownAt;

    public readonly record struct InputParams()
    {
        public string Message { get; init; } = "";
        public bool AvatarOnRightSide { get; init; }

        /// <summary>Called once the bubble has gone.</summary>
        public Action? CloseCallback { get; init; }
    }

    public override MenuContentType ActiveContentType => MenuContentType.NONE;

    public override void PreShow(MenuContentType kind, object? parameter)
    {
        m_inputParams = (InputParams)parameter!;
        m_message.Value = m_inputParams.Message;
        m_tip.Point(m_inputParams.AvatarOnRightSide ? 0.8f : 0.2f, isBelow: false);
        m_tapToContinue.Object.ActiveSelf = false;
    }

    public override IEnumerator ShowRoutine(object? parameter)
    {
        yield return Appear(1, Motion.SecondsIn);
        m_shownAt = Time.RealNow;
    }

    public override IEnumerator HideRoutine(bool instant) => Appear(0, instant ? 0 : Motion.SecondsOut);

    public override void Cleanup()
    {
        base.Cleanup();
        var callback = m_inputParams.CloseCallback;
        m_inputParams = default;
        callback?.Invoke();
    }

    protected override void Build()
    {
        var bubble = Ui.Bubble(0.2f, m_message = Ui.Story().Sized(46).Wrapped(880), m_tapToContinue = Ui.Caption(Loca.UiPromptTapToContinue.ToUpperInvariant()));
        m_tip = bubble.Object.GetInChildren<BubbleTip>(Search.All)!;
        m_speaker = bubble.At(Align.Down, 0, 620).Rect;
        Ui.Put(ContentAreaTm, bubble);
    }

    protected override void OnBackgroundOverlayClicked()
    {
        if (!Binder.MenuSystem.InTransition) Binder.MenuSystem.ReturnToPreviousMenu();
    }

    protected override void OnPresence(float presence) => m_speaker.AnchoredPosition = new Vector2(0, 620 - Travel * (1 - Easing.OutBack(presence)));

    protected override void OnFrame()
    {
        if (Presence == 1 && Time.RealNow - m_shownAt > TapToContinueDelay) m_tapToContinue.Object.ActiveSelf = true;
    }
}
