namespace View;

partial class FloorProgressionRibbon
{
    public ProgressBar ProgressBar = null!;
    public PrettyButton ChallengeButton = null!;

    internal static FloorProgressionRibbon Make() => Ui.Part<FloorProgressionRibbon>(ribbon =>
    [
        Ui.Column(14,
            Ui.Space(120),
            ribbon.ProgressBar = Ui.Bar(Tone.Frost, height: 50).Size(720, 50),
            ribbon.ChallengeButton = Ui.Button(Loca.DungeonHudChallengeBossPrompt.ToUpperLoca(), ribbon.OnChallengeButtonClicked, Tone.Gold).Hidden()),
    ]);
}
