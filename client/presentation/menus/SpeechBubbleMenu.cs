/*
 * Shows a speaker beside a bubble of text and waits for a click or Enter. Open hands the
 * InputParams to the menu system; PreShow stores them, fills the bubble and puts the figure into
 * the shared character scene. OnPresence turns a presence from 0 to 1 into positions for bubble
 * and figure. Cleanup gives the figure its normal pose back, and only then tells the caller that
 * the bubble has gone.
 */
using System.Collections;

namespace View;

/// <summary>Somebody speaks to the player. A click anywhere goes on, and so does Enter; who waits is told so.</summary>
public sealed class SpeechBubbleMenu : Menu
{
    internal static readonly MenuMotion Coming = new(LongestWait, 0.15f) { Dim = 140 / 255f };

    /// <summary>Whoever has not gone on by himself after so many seconds is told how.</summary>
    public const float TapToContinueDelay = 2;

    const float Travel = 900, BubbleHeight = 730, AvatarAside = 230, AvatarDown = -480;

    RectTransform m_bubble = null!;
    RawImage m_avatar = null!;
    Text m_message = null!, m_tapToContinue = null!;
    BubbleTip m_tip = null!;
    InputParams m_inputParams;

    /// <summary>
    /// Create it with new: default skips the initial values, leaving a scale of 0 and null strings,
    /// and null would pass the checks against "" in ShowSpeaker.
    /// </summary>
    public readonly record struct InputParams()
    {
        public string Message { get; init; } = "";

        /// <summary>Who speaks: this one, one with this id, or the player's own hero.</summary>
        public CharacterInstance? OverrideCharacterInstance { get; init; }
        public string OverrideCharacterId { get; init; } = "";

        /// <summary>What he does while he speaks.</summary>
        public string Gesture { get; init; } = "";

        /// <summary>How he stands there, and how fast.</summary>
        public (ClipAnimator.State State, float Speed) OverrideAnimationState { get; init; }
        public bool AvatarOnRightSide { get; init; }
        public Quaternion AvatarRotation { get; init; } = Quaternion.Identity;
        public Vector2 AvatarAnchoredPosOffest { get; init; }
        public float AvatarScale { get; init; } = 1;

        /// <summary>Called once the bubble has gone.</summary>
        public Action? CloseCallback { get; init; }
    }

    public override MenuContentType ActiveContentType => MenuContentType.NONE;

    public static Routine? Open(InputParams what) => Binder.MenuSystem.TransitionToMenu(MenuType.SpeechBubble, parameter: what);

    public override void PreShow(MenuContentType kind, object? parameter)
    {
        // Comes first, since ShowSpeaker and OnPresence read the field. The cast demands an
        // InputParams; null or another type throws.
        m_inputParams = (InputParams)parameter!;
        m_message.Value = m_inputParams.Message;
        m_tip.Point(m_inputParams.AvatarOnRightSide ? 0.8f : 0.2f, isBelow: false);
        ShowSpeaker();
        Binder.AudioSystem?.PlaySfx(AudioSourceType.SfxUi_PopupTutorial, 0.2f);
    }

    void ShowSpeaker()
    {
        var menus = Binder.MenuSystem;
        // An instance wins over an id, and an id over the player's hero. The figure is chosen
        // before the gesture and the pose, because Pose acts on whoever stands in the scene at
        // that moment.
        if (m_inputParams.OverrideCharacterInstance is { } speaker) menus.ResetAndShowMenuHero(speaker);
        else if (m_inputParams.OverrideCharacterId != "") menus.ResetAndShowMenuCharacter(m_inputParams.OverrideCharacterId);
        else menus.ResetAndShowMenuHero(GameLogic.Binder.GameState.Player!.Characters.ActiveCharacter);
        menus.CharacterMenuScene.Transform.LocalRotation = m_inputParams.AvatarRotation;
        m_avatar.Transform.LocalScale = new(m_inputParams.AvatarScale);
        if (m_inputParams.Gesture != "") menus.Gesture(m_inputParams.Gesture);
        Pose(m_inputParams.OverrideAnimationState);
    }

    static void Pose((ClipAnimator.State State, float Speed) pose)
    {
        // Does nothing if the figure is gone or is not moved by a ClipAnimator.
        if (Binder.MenuSystem.CharacterMenuScene.PrimaryCharacter is { Animator: ClipAnimator animator } speaker && speaker.Exists()) animator.OverrideAnimationState = pose;
    }

    public override IEnumerator ShowRoutine(object? parameter)
    {
        // Started but not waited for, so the prompt's delay does not hold up the end of this
        // routine.
        m_tapToContinue.FadeIn(delay: Motion.SecondsIn + TapToContinueDelay);
        yield return Appear(1, Motion.SecondsIn);
    }

    public override IEnumerator HideRoutine(bool instant) => Appear(0, instant ? 0 : Motion.SecondsOut);

    public override void Cleanup()
    {
        base.Cleanup();
        // The same figure will stand in other menus.
        Pose(default);
        // Taken out before the field is cleared, and called last: a callback that opens another
        // bubble must not have its new parameters wiped, and a second Cleanup finds no callback to
        // repeat.
        var callback = m_inputParams.CloseCallback;
        m_inputParams = default;
        callback?.Invoke();
    }

    protected override void Build()
    {
        var bubble = Ui.Bubble(0.2f, m_message = Ui.Story().Sized(46).Wrapped(880), m_tapToContinue = Ui.Caption(Loca.UiPromptTapToContinue.ToUpperLoca()));
        m_tip = bubble.Object.GetInChildren<BubbleTip>(Search.All)!;
        m_bubble = bubble.At(Align.Down).Rect;
        m_avatar = Ui.Avatar(1400).At(Align.Down);
        // Also a click on who speaks goes on, and on what he says.
        m_avatar.TakesPointer = bubble.Object.Get<Image>()!.TakesPointer = false;
        // The bubble goes in after the figure, and so lies over it where they overlap.
        Ui.Put(ContentAreaTm, m_avatar, bubble);
    }

    protected override void OnBackgroundOverlayClicked()
    {
        // A click during a transition is dropped, not kept for later.
        if (!Binder.MenuSystem.InTransition) Binder.MenuSystem.ReturnToPreviousMenu();
    }

    protected override void OnPresence(float presence)
    {
        // At presence 0 the way is 900, which puts the bubble at 730 - 900 = -170 and the figure
        // 1130 to its side; at 1 they rest at 730 and 230. OutBack runs past 1 before it settles,
        // so both overshoot a little.
        var way = Travel * (1 - Easing.OutBack(presence));
        var side = m_inputParams.AvatarOnRightSide ? 1 : -1;
        m_bubble.AnchoredPosition = new(0, BubbleHeight - way);
        // The offset is added after the side is chosen and is not mirrored: an x of 50 gives -180
        // on the left and 280 on the right.
        m_avatar.Rect.AnchoredPosition = new Vector2(side * (AvatarAside + way), AvatarDown) + m_inputParams.AvatarAnchoredPosOffest;
    }

    protected override void OnFrame()
    {
        // Enter counts only while no other menu lies on top, so that a key meant for that one does
        // not close this bubble.
        if (Input.WentDown(Keys.Enter) && Binder.MenuSystem.GetTopmostActiveMenu() == this) OnBackgroundOverlayClicked();
    }
}
