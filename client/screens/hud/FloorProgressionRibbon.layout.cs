/*
 * Builds the ribbon as one column and holds the parts that the other half of the class fills and
 * switches. Make starts with the challenge button hidden, and Complete adds the loss mark and the
 * tip once the bar exists.
 */
namespace View;

partial class FloorProgressionRibbon
{
    public ProgressBar ProgressBar;
    public PrettyButton ChallengeButton;

    /// <summary>Where the next points belong.</summary>
    public RectTransform ProgressBarTip;
    public Text Caption, Ability;
    public DungeonFloorPath DungeonFloorPath;
    ResourceCell m_resource;
    LinearLayout m_parts;
    LossMark m_loss;
    /// <summary>
    /// Where the bar was last sent, which can differ from its value while it moves. Go compares
    /// against it.
    /// </summary>
    float m_target;

    internal static FloorProgressionRibbon Make() => Ui.Part<FloorProgressionRibbon>(ribbon =>
    [
        ribbon.m_parts = Ui.Column(6,
            Ui.Space(24),
            ribbon.Caption = Ui.Label().Heavy().Sized(CaptionSize),
            ribbon.ProgressBar = Ui.Bar(Tone.Frost, height: 50).Size(720, 50).With(ribbon.Complete),
            ribbon.DungeonFloorPath = DungeonFloorPath.Make(),
            ribbon.Ability = Ui.Label().Colored(TextColor.Soft).Wrapped(900).Aligned(Align.Up),
            ribbon.m_resource = ResourceCell.Make(Loca.UiStatusLabelled(Loca.FarmResourcePoolTitle.ToUpperLoca(), "").TrimEnd()),
            ribbon.ChallengeButton = Ui.Button(Loca.DungeonHudChallengeBossPrompt, ribbon.OnChallengeButtonPromptedClicked, Tone.Gold, "sprite4_modifier_2swords")
                .Size(420, 150).With(button => button.Text!.Sized(68)).OnEnter().Hidden()),
    ]);

    void Complete(ProgressBar bar)
    {
        var loss = LossMark.Make(6);
        Ui.Put(bar.Transform, loss, ProgressBarTip = Ui.Make("Tip").Size(1, 1));
        // First among the bar's children, so that it is drawn behind them and shows only where the
        // fill has gone back.
        loss.Transform.SetAsFirstSibling();
        m_loss = new(loss, bar.Fill);
    }
}
