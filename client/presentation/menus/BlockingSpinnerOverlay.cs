/*
 * Covers the screen while a blocking operation runs, by following that operation's status frame by
 * frame. OnFrame asks the holder for the current operation: one in progress opens the cover
 * through Block, one that ended well leads to Hide, a failed one to ShowError, and none at all to
 * Unblock. Block and Unblock are a pair: the first adds the back listener and pauses the game's
 * time, the second takes both back. Hide may put a countdown between the end and Unblock.
 */
using System.Collections;

namespace View;

static partial class Binder
{
    public static BlockingSpinnerOverlay BlockingSpinnerOverlay { get; set; } = null!;
}

/// <summary>
/// Shows the one thing outside that the player must wait for, and keeps all else from being touched meanwhile. When it ends
/// well, this goes by itself; a failure waits until the player has read it.
/// </summary>
public sealed class BlockingSpinnerOverlay : Component
{
    /// <summary>A short wait shows nothing; dots that were seen stay for a while.</summary>
    const float DOTS_DELAY_BEFORE_SHOW_SECONDS = 0.1f, DOTS_SHOW_MINIMUM_SECONDS = 1.3f;

    StackLayout m_root = null!;
    Image m_background = null!, m_spinner = null!;
    LinearLayout m_dots = null!;
    Text m_description = null!, m_countdown = null!;
    PrettyButton m_button = null!;
    /// <summary>
    /// Kept after the holder is empty, because Unblock still needs its style to decide how long the
    /// dots must stay.
    /// </summary>
    BlockingOperation? m_operation;
    Routine? m_countdownRoutine;
    /// <summary>
    /// Set by Block for both styles: the spinner and the description wait for the same short delay
    /// as the dots.
    /// </summary>
    float m_dotsBegan;

    /// <summary>A fight that stands still for another reason is not ours to start again.</summary>
    bool m_hasPaused;

    public bool IsVisible => m_root.Object.ActiveInHierarchy;

    static BlockingOperation? Current => App.Binder.BlockingOperationHolder.Exists() ? App.Binder.BlockingOperationHolder.Current : null;
    bool HasDots => m_operation?.Style == BlockingOperation.VisualStyle.Dots;
    float DotsTime => Time.RealNow - m_dotsBegan;

    /// <summary>
    /// OnFrame calls this in each frame after a good end, so a countdown that runs is left alone
    /// and not begun anew. With a countdown the argument plays no part, since the count ends in
    /// Unblock(true).
    /// </summary>
    public void Hide(bool skipTimerRestrictions = false)
    {
        if (IsVisible && m_operation is { UseCountdownOnExit: true })
        {
            if (m_countdownRoutine is not { IsRunning: true }) m_countdownRoutine = StartRoutine(CountDown());
        }
        else Unblock(skipTimerRestrictions);
    }

    protected override void OnFrame()
    {
        if (Current is not { } operation)
        {
            // Does nothing when the cover is closed. When the dots must stay a little longer, the
            // next frame simply tries again.
            Unblock(false);
            return;
        }
        m_operation = operation;
        if (operation.Status == BlockingOperation.OperationStatus.InProgress)
        {
            if (!IsVisible) Block(operation);
            // Block has just set the start, so the first frame always counts as short: touches are
            // held off already, but nothing is seen yet.
            var isShort = DotsTime < DOTS_DELAY_BEFORE_SHOW_SECONDS;
            m_description.Value = isShort ? "" : operation.DescriptionText;
            m_background.Color = m_background.Color.WithAlpha(HasDots || isShort ? 0 : ConfigUi.MENU_BACKGROUND_ALPHA);
            Show(m_dots, HasDots && !isShort);
            Show(m_spinner, !HasDots && !isShort);
        }
        else if (operation.Status == BlockingOperation.OperationStatus.Finished)
        {
            // Reached only once the cover is closed, or if it never opened. After a failure the
            // completion is therefore acknowledged only when the player has dismissed the message.
            if (!IsVisible) operation.AcknowledgeCompletion();
            else if (string.IsNullOrEmpty(operation.Error)) Hide();
            else ShowError(operation);
        }
    }

    void Block(BlockingOperation operation)
    {
        m_dotsBegan = Time.RealNow;
        Show(m_countdown, false);
        Show(m_button, operation.Cancellable);
        m_button.Word = Loca.UiPromptCancel;
        m_root.Object.ActiveSelf = true;
        // Who was writing would go on in the dark, and Enter would be his line's.
        EventSystem.Current?.Select(null);
        Binder.InputSystem.PushBackNavigationListener(GoBack);
        // Must be read before the pause below. It is true only if time was running, and only then
        // does Unblock start it again.
        m_hasPaused = GameLogic.Binder.TimeSystem is { IsPaused: false };
        GameLogic.Binder.TimeSystem?.Pause(true);
    }

    void Unblock(bool skipTimerRestrictions)
    {
        // The first check keeps the listener and the pause from being taken back twice. The second
        // holds dots that were seen: an operation that ends after 0.05 s closes at once, one that
        // ends after 0.5 s stays until 1.3 s.
        if (!IsVisible || !skipTimerRestrictions && HasDots && DotsTime is >= DOTS_DELAY_BEFORE_SHOW_SECONDS and < DOTS_SHOW_MINIMUM_SECONDS) return;
        // Ends a count that still runs when the operation has left the holder in the meantime.
        StopRoutine(m_countdownRoutine);
        m_root.Object.ActiveSelf = false;
        Binder.InputSystem.PopBackNavigationListener(GoBack);
        if (m_hasPaused) GameLogic.Binder.TimeSystem?.Pause(false);
    }

    void ShowError(BlockingOperation operation)
    {
        // A failed operation stays current during the countdown, and without this the message
        // would overwrite the count in the next frame.
        if (m_countdownRoutine is { IsRunning: true }) return;
        Stay();
        Show(m_button, true);
        m_button.Word = operation.ForceRestartOnFailure ? Loca.UiPromptRestart : Loca.UiPromptOk;
        m_description.Value = operation.Error;
    }

    /// <summary>
    /// One button with several meanings. During the operation it only cancels, and the cover stays
    /// until OnFrame sees the status change; afterwards it closes the message, and asks for a
    /// restart first where the operation demands one.
    /// </summary>
    void OnButton()
    {
        if (m_operation is { Status: BlockingOperation.OperationStatus.InProgress } running)
        {
            running.Cancel();
            return;
        }
        if (m_operation is { ForceRestartOnFailure: true }) App.Binder.EventBus.RestartRequested();
        Hide(skipTimerRestrictions: true);
    }

    /// <summary>Esc leaves alone what lies below.</summary>
    void GoBack()
    {
        // An operation that forces a restart on failure ignores Esc altogether, even while it runs
        // and its button could cancel it.
        if (m_button.IsLive && m_operation is { ForceRestartOnFailure: false }) OnButton();
    }

    IEnumerator CountDown()
    {
        Stay();
        Show(m_countdown, true);
        Show(m_button, false);
        m_description.Value = Loca.UiStatusResuming;
        // Shows 3, 2 and 1 for a second each. The seconds are real ones, because the game's time
        // is paused until Unblock.
        for (var left = 3; left > 0; left--)
        {
            m_countdown.Value = $"{left}";
            yield return Wait.RealSeconds(1);
        }
        // Forgotten first, so that Unblock does not stop the very routine that is calling it.
        m_countdownRoutine = null;
        Unblock(true);
    }

    /// <summary>Nothing turns any more, and something is to be read.</summary>
    void Stay()
    {
        Show(m_spinner, false);
        Show(m_dots, false);
        m_background.Color = m_background.Color.WithAlpha(ConfigUi.MENU_BACKGROUND_ALPHA);
    }

    static void Show(Component part, bool shown) => part.Object.ActiveSelf = shown;

    [Template("Assets/Menu/BlockingSpinnerOverlay")]
    static SceneObject Layout() => Ui.Screen<BlockingSpinnerOverlay>(screen =>
    [
        screen.m_root = Ui.Stack(
            screen.m_background = Ui.Shade(),
            Ui.Column(50,
                screen.m_spinner = Ui.Spinner(200),
                screen.m_dots = Ui.Row(26, Dot(0), Dot(1), Dot(2)),
                screen.m_countdown = Ui.Title().Golden().Sized(220),
                screen.m_description = Ui.Label().Wrapped(900).Aligned(Align.Center),
                screen.m_button = Ui.Button(Loca.UiPromptOk, screen.OnButton, Tone.Gold).OnEnter()).At(Align.Center)).OverWindow(),
    ]);

    static Image Dot(int place) => Ui.Image(Skins.Disc(Tone.Gold), 44).With(dot => dot.Object.Add(new Swelling { Place = place }));

    /// <summary>One of some dots that grow in turn.</summary>
    sealed class Swelling : Component
    {
        public int Place { get; init; }

        /// <summary>
        /// The size swings between 0.8 and 1.3 and rests at 0.8 while the sine is negative. One
        /// round takes about 1.05 s (2π / 6), and each dot follows the one before it by about 0.12
        /// s (0.7 / 6).
        /// </summary>
        protected override void OnFrame() => Transform.LocalScale = new(0.8f + 0.5f * MathF.Max(0, MathF.Sin(Time.RealNow * 6 - Place * 0.7f)));
    }

    [ViewService(ViewStep.Covers)]
    static void Make(Transform parent)
    {
        Binder.BlockingSpinnerOverlay = ViewContext.CreateHud<BlockingSpinnerOverlay>(parent, CanvasOrder.Waiting);
        // The cover must not start open. Nothing has been paused yet, so m_hasPaused is false and
        // the game's time is left as it is.
        Binder.BlockingSpinnerOverlay.Unblock(true);
    }
}
