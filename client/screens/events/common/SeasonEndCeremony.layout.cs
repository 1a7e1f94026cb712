/*
 * Builds the screen for a won season run and keeps the parts that OnPreShow fills, so Make has to
 * run before it. The leave button calls OnContinueClicked, while the continue button calls
 * OnContinueButtonClicked, which stops the countdown and starts the next run.
 */
namespace View;

partial class SeasonEndCeremony
{
    public PrettyButton ContinueButton, StopButton, StatsButton;
    Text m_number, m_wait;
    NextMilestone m_milestone;
    ProgressBar m_challenge;
    /// <summary>
    /// OnPreShow hides this panel when none of its direct children is active, so new values must be
    /// direct children to count.
    /// </summary>
    LinearLayout m_values;

    /// <param name="ground">What the places of the season look like.</param>
    /// <param name="values">What else the run has brought.</param>
    private protected Element[] Make(string description, SpriteAtlasEntry ground, Tone tone, params ReadOnlySpan<Element> values) =>
    [
        Ui.Stack(
            Ui.Rays(tone, 1500).Named("Rays"),
            Ui.Glow(tone, 1000),
            Flag(side: -1).Named("FlagLeft"),
            Flag(side: 1).Named("FlagRight"),
            Ui.Stack(Ui.Image(Sprites.Find(ground), 380), (m_number = Ui.Title().Sized(120)).At(Align.Center, 0, 24)).Named("Place")).At(Align.Center, 0, 430),
        Ui.Column(10, Ui.Title(Loca.UiStatusSuccess.ToUpperLoca()).Golden().Sized(120), Ui.Label(description)).At(Align.Center, 0, 90).Named("Title"),
        (m_values = Ui.Panel([.. values, m_milestone = NextMilestone.Make(), m_challenge = Ui.Bar(Tone.Gold, height: 64)])).Width(980).At(Align.Center, 0, -30).With(static panel => panel.Rect.Pivot = new(0.5f, 1)).Named("Values"),
        Ui.Column(24,
            m_wait = Ui.Label().Golden(),
            Ui.Row(24,
                StopButton = Ui.Button(Loca.UiPromptLeave, OnContinueClicked).Grow(),
                StatsButton = Ui.Button(Loca.StatsTitleRun, OnStatsScreenClicked).Grow(),
                ContinueButton = Ui.Button(Loca.UiPromptContinue, OnContinueButtonClicked, Tone.Gold).OnEnter().Grow()).Width(980)).At(Align.Center, 0, -560).Named("Buttons"),
    ];

    /// <summary>
    /// The side is -1 or 1 and serves twice: -1 mirrors the picture and puts it 320 left of the
    /// middle, 1 leaves it unmirrored and puts it 320 right.
    /// </summary>
    static StackLayout Flag(int side) => Ui.Stack(Ui.Icon("sprite_victory_flag", 300).With(flag => flag.Transform.LocalScale = new(side, 1, 1))).At(Align.Center, side * 320, 20);
}
