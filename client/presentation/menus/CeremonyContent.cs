using System.Collections;

namespace View;

/// <summary>
/// A ceremony plays the script with its name when it is shown. The first click brings it to its end, the next one closes it.
/// </summary>
public abstract class CeremonyContent : MenuContent
{
    /// <summary>Who clicks just as the script ends wanted to see its end sooner, not to miss it.</summary>
    const float SecondsToSeeTheEnd = 0.25f;

    float m_canCloseAt;

    Text? m_tapToContinue;

    public MenuAnimator Animator { get; private set; } = null!;

    protected virtual string Script => GetType().Name;

    protected override void OnAwake() => Animator = Object.Add(new MenuAnimator { Script = Script });

    protected override IEnumerator OnShow(object? parameter)
    {
        m_tapToContinue?.Object.ActiveSelf = false;
        Animator.Play(() =>
        {
            m_canCloseAt = Time.RealNow + SecondsToSeeTheEnd;
            m_tapToContinue?.Object.ActiveSelf = true;
            m_tapToContinue?.FadeIn(delay: SpeechBubbleMenu.TapToContinueDelay);
            OnPlayed();
        });
        yield break;
    }

    protected override void OnCleanup() => Animator.Rewind();

    /// <summary>Where no button has it, Enter is a click.</summary>
    protected override void OnFrame()
    {
        if (Input.WentDown(Keys.Enter) && MenuSystem.GetTopmostActiveMenu() == m_contentMenu && !MenuSystem.InTransition && Object.GetInChildren<EnterKey>() == null)
            OnBackgroundOverlayClicked();
    }

    /// <summary>Where no button leads on, these words invite to a click once all has been seen.</summary>
    private protected Text TapToContinue() => m_tapToContinue = Ui.Label(Loca.UiPromptTapToContinue.ToUpperLoca()).At(Align.Center, 0, -760);

    /// <summary>All has been shown.</summary>
    protected virtual void OnPlayed() { }

    public override bool OnBackgroundOverlayClicked()
    {
        OnContinueClicked();
        return true;
    }

    protected virtual void OnContinueClicked()
    {
        if (Animator.IsPlaying) Animator.Finish();
        else if (Time.RealNow >= m_canCloseAt) Close();
    }
}
