/*
 * Builds the objects of the ceremony and stores those that the code needs later in the fields of
 * the screen. The four steps lie on top of each other and fill the same space; Begin switches them
 * by their CanvasGroup objects. Buttons are tied here to the handlers in the other parts of the
 * class, while texts, pictures and bars are mostly left empty and filled when their step is shown.
 */
namespace View;

partial class LootCeremony
{
    /// <summary>
    /// OpenButton is built with an empty price, which ShowPrice fills in. The first three open,
    /// discard or stash nothing themselves but go through commands, whose success decides whether
    /// the ceremony moves on.
    /// </summary>
    public PrettyButton ContinueButton, OpenButton, DiscardButton, StashButton;
    /// <summary>
    /// Visible in the summary only while OffersDouble holds, which ShowSummary asks each time.
    /// </summary>
    PrettyButton m_doubleButton;
    /// <summary>
    /// Active one at a time. OnAwake puts them into m_steps, in the order that its scripts expect.
    /// </summary>
    CanvasGroup m_chestStep, m_prizeStep, m_summaryStep, m_heroStep;
    Image m_rankBadge, m_chest, m_source, m_rays, m_glow, m_better;
    Text m_chestName, m_prompt, m_kind, m_prizeName, m_use, m_cardNote, m_conversionStory, m_summaryTitle, m_summaryStory, m_rank, m_level, m_powerValue, m_tapToContinue, m_noAdWarning;
    /// <summary>
    /// m_locked holds the open, discard and stash buttons, so hiding it takes all three away;
    /// StashButton has a switch of its own besides. m_experience holds bar and badge and is hidden
    /// when there is neither a gain nor a notice about the daily limit.
    /// </summary>
    LinearLayout m_power, m_locked, m_conversion, m_experience;
    /// <summary>
    /// One card serves all single prizes in turn, and PreparePictures borrows it too.
    /// </summary>
    RewardCell m_prize;
    /// <summary>
    /// m_experienceBar takes a share from 0 to 1 of what the rank requires. m_challenge gets its
    /// value and label from BossChallengeProgress.
    /// </summary>
    ProgressBar m_cards, m_experienceBar, m_challenge;
    HoverTransformAnimation m_hover;
    /// <summary>
    /// m_all shows one page of the summary at a time. It is built with rows of Columns, but Arrange
    /// sets row length, padding and scale for each page.
    /// </summary>
    CellGrid<RewardCell> m_conversionResources, m_all;

    /// <summary>
    /// The fields are assigned inside the expression while the tree is built, so a part that is
    /// taken out here leaves its field null for the code that uses it. The area named Touch stands
    /// outside the steps and is therefore there in all of them. The negative gap of -40 in the
    /// experience row lets the badge overlap the end of its bar.
    /// </summary>
    [Template("Assets/Menu/LootCeremony")]
    static SceneObject Layout() => Ui.Screen<LootCeremony>(screen =>
    [
        Ui.Make("Touch").Object.Add<HitArea>().OverWindow(),
        screen.m_chestStep = Step(
            Ui.Stack(
                Ui.Rays(Tone.Gold, 1700).Named("Rays"),
                Ui.Glow(Tone.Gold, 1200, 0.7f).Named("Glow"),
                Ui.Stack(screen.m_chest = Ui.Icon(null, 640)).Named("Chest")).At(Align.Center, 0, 120),
            Ui.Plate(screen.m_chestName = Ui.Heading()).At(Align.Center, 0, 640).Named("Banner"),
            Ui.Column(36,
                screen.m_prompt = Ui.Heading().Golden(),
                screen.m_locked = Ui.Column(24,
                    screen.OpenButton = Ui.PriceButton(Loca.UiPromptOpen, "", "icon_resource_gem_green", screen.OnOpenButtonClicked),
                    Ui.Row(24,
                        screen.DiscardButton = Ui.Button(Loca.UiPromptDiscard, screen.OnDiscardButtonClicked, Tone.Grey),
                        screen.StashButton = Ui.Button(Loca.UiPromptStash, screen.OnStashButtonClicked))).Gather(Align.Center)).Gather(Align.Up).At(Align.Center, 0, -560).Named("Prompt")),
        screen.m_prizeStep = Step(
            (screen.m_source = Ui.Icon(null, 300)).At(Align.Center, 0, -900),
            Ui.Stack(
                (screen.m_rays = Ui.Rays(Tone.Gold, 1600)).Named("Rays"),
                (screen.m_glow = Ui.Glow(Tone.Gold, 1000)).Named("Glow"),
                (screen.m_prize = Ui.Reward(440)).Named("Card")).At(Align.Center, 0, 330).Named("Prize"),
            Ui.Column(22,
                screen.m_kind = Ui.Heading(),
                screen.m_prizeName = Ui.Title().Wrapped(1100).Aligned(Align.Center),
                screen.m_use = Ui.Story().Wrapped(900).Aligned(Align.Center),
                screen.m_power = Ui.Row(12, Ui.Icon("icon_mini_power", 84), screen.m_powerValue = Ui.Title().Golden(),
                    screen.m_better = Ui.Icon("icon_mini_arrow_up", 84).Tinted(TextColor.Green)).Gather(Align.Center),
                screen.m_cardNote = Ui.Heading(),
                screen.m_cards = Ui.Bar(Tone.Green, height: 64).Width(620),
                screen.m_conversion = Ui.Column(16,
                    screen.m_conversionStory = Ui.Story().Wrapped(900).Aligned(Align.Center),
                    screen.m_conversionResources = Ui.Cells(3, 150, Ui.Reward)).Gather(Align.Center),
                screen.m_tapToContinue = Ui.Label(Loca.UiPromptTapToContinue.ToUpperLoca())).Gather(Align.Up).At(Align.Center, 0, -300).Named("Words")),
        screen.m_summaryStep = Step(
            Ui.Stack(Ui.Rays(Tone.Gold, 1700, 0.16f), Ui.Glow(Tone.Gold, 1700, 0.35f)).At(Align.Center, 0, 160).Named("Glow"),
            Ui.Plate(screen.m_summaryTitle = Ui.Heading()).At(Align.Center, 0, 640).Named("Banner"),
            Ui.Column(64,
                screen.m_summaryStory = Ui.Story().Wrapped(1000).Aligned(Align.Center),
                screen.m_all = Ui.Cells(Columns, 200, Ui.Reward).Centered(),
                Ui.Column(30,
                    screen.m_experience = Ui.Row(-40,
                        screen.m_experienceBar = Ui.Bar(Tone.Frost, height: 84).Width(760),
                        Ui.Stack(
                            screen.m_rankBadge = Ui.Image(Skins.Disc(Tone.Gold)).Size(150, 150).With(static badge => badge.Type = ImageType.Simple),
                            screen.m_rank = Ui.Title().Sized(84).Within(124))).Gather(Align.Center),
                    screen.m_challenge = Ui.Bar(Tone.Gold, height: 84).Width(760)).Gather(Align.Center)).Gather(Align.Center).At(Align.Center, 0, 100).Named("All"),
            Ui.Column(24,
                screen.ContinueButton = Ui.Button(Loca.UiPromptContinue, screen.OnContinueButtonClicked, Tone.Gold).OnEnter().Width(560),
                screen.m_doubleButton = Ui.Button($"{Loca.UiRewards} X2", screen.OnDoubleClicked).Width(560),
                screen.m_noAdWarning = Ui.Label(Loca.UiAdNotReady.ToUpperLoca()).Golden()).Gather(Align.Up).At(Align.Center, 0, -560).Named("Continue")),
        screen.m_heroStep = Step(
            Ui.Rays(Tone.Gold, 1700).At(Align.Center, 0, 240).Named("Rays"),
            Ui.Avatar(1700).At(Align.Center, 0, 240).Named("Hero"),
            (screen.m_level = Ui.Title().Golden().Sized(440)).At(Align.Center, 0, -330).Named("Level")),
    ]);

    /// <summary>
    /// Everything in a step hangs below one object, so a single ActiveSelf shows or hides it whole,
    /// and OnAwake can add the step's animator to that same object.
    /// </summary>
    static CanvasGroup Step(params ReadOnlySpan<Element> parts) => Ui.Put(Ui.Make("Step"), parts).Object.Add<CanvasGroup>().Fill();
}
