/*
 * Draws one event card with both of its faces built in advance, the open one and the secret one,
 * of which Reconstruct shows exactly one. Make stores the mode and the click handler, and Build
 * creates the widgets; title, picture and timer stay empty until Reconstruct reads the mode, so it
 * has to run after Make and again when the mode changes. A click only hands the card to the
 * handler, which can ask IsSecret and call Reveal.
 */
namespace View;

/// <summary>The card of a timed mode. A new event lies face down until the player turns it over.</summary>
public sealed class EventCell : Component
{
    public const float Width = 400, Height = 330;

    /// <summary>
    /// The picture is 16 to 9 and 24 narrower than the card: 376 wide gives 211.5 high.
    /// </summary>
    const float TitleWidth = Width - 30, PictureHeight = (Width - 24) * 9 / 16;

    EventLook m_mode;
    Action<EventCell> m_clicked;
    Image m_bg, m_icon, m_lock;
    Text m_title, m_timer;
    RectTransform m_revealedRoot, m_secretRoot;

    public PrettyButton Button { get; private set; }
    internal EventLook Mode => m_mode;
    public bool IsSecret => m_secretRoot.Object.ActiveSelf;

    internal static EventCell Make(EventLook mode, Action<EventCell> clicked) => Ui.Part<EventCell>(cell =>
    {
        (cell.m_mode, cell.m_clicked) = (mode, clicked);
        cell.Button = Ui.Pressable(() => cell.m_clicked(cell), cell.Build()).Size(Width, Height).Named($"{mode.Screen}");
        cell.Button.Sound = mode.ClickSound;
        return [cell.Button];
    }).Size(Width, Height);

    public void Reconstruct()
    {
        var isOpen = m_mode.IsOpen;
        m_title.Value = m_mode.Title.ToUpperLoca();
        m_title.Sized(42, TitleWidth, least: 30);
        m_icon.Sprite = m_mode.Face;
        Ui.Grey(!isOpen, m_bg, m_icon);
        m_lock.Object.ActiveSelf = !isOpen;
        (m_secretRoot.Object.ActiveSelf, m_revealedRoot.Object.ActiveSelf) = (m_mode.IsNew, !m_mode.IsNew);
        // IsSecret reads the root switched just above, so this has to stay below that step; a
        // secret card shows no mark.
        Button.Notifier = !IsSecret && m_mode.Calls ? "!" : null;
        // A closed card gives its reason even if an end is known; an open one counts down to its
        // end, and without one invites the player or promises it for later.
        m_timer.Value = !isOpen ? TellWhyClosed() : m_mode.End is { } end ? MenuHelpers.TimeLeft(end - App.Binder.Time.ServerSynchronizedTime) : m_mode.TakesPlayers ? Loca.UiPromptTakePart : Loca.ComingSoon;
    }

    /// <summary>One that goes on, and is switched off for a while, says so only when it is asked.</summary>
    string TellWhyClosed() => !m_mode.Mode.Unlocked ? Loca.UiStatusLocked : m_mode.IsRunning ? "" : Loca.ComingSoon;

    /// <summary>
    /// TurnOver comes first because Reconstruct asks IsNew again to choose the face.
    /// </summary>
    public void Reveal()
    {
        m_mode.TurnOver();
        Reconstruct();
        Celebrate();
    }

    /// <summary>The way there has just opened.</summary>
    public void Celebrate()
    {
        Binder.AudioSystem?.PlaySfx(AudioSourceType.SfxUi_RewardMagic);
        Button.Pop(from: 0.666f, seconds: 0.5f);
        m_icon.Sparkle().Shine();
    }

    Image Build()
    {
        m_bg = Ui.Image(Skins.Card(Tone.Navy)).Size(Width, Height);
        // Insets of 8 and 220.5 leave 101.5 of the 330 for title and timer, clear of the picture.
        m_revealedRoot = Ui.Put(Ui.Make("Revealed"),
            m_icon = Ui.Image(null).Size(Width - 24, PictureHeight).At(Align.Up, 0, 9),
            m_lock = Ui.Icon("icon_mini_lock", 100).At(Align.Center, 0, 40),
            Ui.Column(0,
                m_title = Ui.Label().Heavy().Wrapped(TitleWidth).Aligned(Align.Center),
                m_timer = Ui.Caption().Sized(32).Golden()).Gather(Align.Center).Fill(0, 8, 0, PictureHeight + 9)).Fill();
        m_title.LineSpacing = 0.9f;
        m_secretRoot = Ui.Put(Ui.Make("Secret"), Ui.Column(10,
            Ui.Icon("sprite4_icon_mystery_random", 150),
            Ui.Label(Loca.EventsNewEvent.ToUpperLoca()).Heavy().Golden().Wrapped(TitleWidth).Aligned(Align.Center)).At(Align.Center)).Fill();
        Ui.Put(m_bg.Transform, m_revealedRoot, m_secretRoot);
        return m_bg;
    }
}
