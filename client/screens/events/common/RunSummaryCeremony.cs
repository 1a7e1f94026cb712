/*
 * Builds the closing screen of a run: a sign before rays and glow, a title, a panel of figures and
 * a row of buttons. Make assigns the sign, title and buttons, so a subclass must call it before it
 * touches them or calls OfferStats. The stats button starts hidden and appears only through
 * OfferStats.
 */
namespace View;

/// <summary>Closes a run with what it was about and a few figures of it.</summary>
public abstract class RunSummaryCeremony : CeremonyContent
{
    DungeonNodeStats? m_stats;

    public PrettyButton ContinueButton { get; private set; }
    public PrettyButton StatsButton { get; private set; }
    protected Image Sign { get; private set; }
    protected Text Title { get; private set; }

    protected override string Script => nameof(RunSummaryCeremony);

    /// <summary>Lets the player look at all other figures of the run, too.</summary>
    protected void OfferStats(DungeonNode node)
    {
        // A node without stats gets an empty set, so the popup has something to open with. It is
        // stored before the button can show, which is what the ! in OnStatsScreenClicked relies
        // on.
        m_stats = node.DungeonNodeStats ?? new();
        StatsButton.Object.ActiveSelf = App.Binder.DynamicConfig.KillSwitches.DungeonStatsScreenEnabled;
    }

    void OnStatsScreenClicked() => DungeonNodeStatsPopupContent.Open(m_stats!);

    private protected Element[] Make(Tone tone, string sign, string title, params ReadOnlySpan<Element> figures) =>
    [
        Ui.Stack(Ui.Rays(tone, 1500).Named("Rays"), Ui.Glow(tone, 1100), (Sign = Ui.Icon(sign, 460)).Named("Sign")).At(Align.Center, 0, 450),
        (Title = Ui.Title(title)).Golden().Sized(110, 1120).At(Align.Center, 0, 80).Named("Title"),
        Ui.Panel(figures).Width(980).At(Align.Center, 0, -240).Named("Values"),
        Ui.Row(24,
            StatsButton = Ui.Button(Loca.StatsTitleRun, OnStatsScreenClicked).Grow().Hidden(),
            ContinueButton = Ui.Button(Loca.UiPromptContinue, OnContinueClicked, Tone.Gold).OnEnter().Grow()).Width(980).At(Align.Center, 0, -640).Named("Continue"),
    ];
}
