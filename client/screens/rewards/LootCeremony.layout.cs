namespace View;

partial class LootCeremony
{
    public PrettyButton ContinueButton = null!, OpenButton = null!, DiscardButton = null!, StashButton = null!;
    CanvasGroup m_chestStep = null!, m_prizeStep = null!, m_summaryStep = null!;
    Image m_chest = null!, m_source = null!, m_rays = null!, m_glow = null!;
    Text m_chestName = null!, m_prompt = null!, m_kind = null!, m_prizeName = null!, m_cardNote = null!, m_conversionStory = null!, m_summaryTitle = null!, m_summaryStory = null!, m_rank = null!, m_powerValue = null!, m_tapToContinue = null!;
    LinearLayout m_power = null!, m_locked = null!, m_conversion = null!, m_experience = null!;
    RewardCell m_prize = null!;
    ProgressBar m_cards = null!, m_experienceBar = null!, m_challenge = null!;
    HoverTransformAnimation m_hover = null!;
    CellGrid<RewardCell> m_conversionResources = null!, m_all = null!;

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
                    screen.OpenButton = Ui.PriceButton(Loca.UiPromptOpen.ToUpperLoca(), "", "icon_resource_gem_green", screen.OnOpenButtonClicked),
                    Ui.Row(24,
                        screen.DiscardButton = Ui.Button(Loca.UiPromptDiscard.ToUpperLoca(), screen.OnDiscardButtonClicked, Tone.Grey),
                        screen.StashButton = Ui.Button(Loca.UiPromptStash.ToUpperLoca(), screen.OnStashButtonClicked))).Gather(Align.Center)).Gather(Align.Up).At(Align.Center, 0, -560).Named("Prompt")),
        screen.m_prizeStep = Step(
            (screen.m_source = Ui.Icon(null, 300)).At(Align.Center, 0, -900),
            Ui.Stack(
                (screen.m_rays = Ui.Rays(Tone.Gold, 1600)).Named("Rays"),
                (screen.m_glow = Ui.Glow(Tone.Gold, 1000)).Named("Glow"),
                (screen.m_prize = Ui.Reward(440)).Named("Card")).At(Align.Center, 0, 330).Named("Prize"),
            Ui.Column(22,
                screen.m_kind = Ui.Heading(),
                screen.m_prizeName = Ui.Title().Wrapped(1100).Aligned(Align.Center),
                screen.m_power = Ui.Row(12, Ui.Icon("icon_mini_power", 84), screen.m_powerValue = Ui.Title().Golden()).Gather(Align.Center),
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
                    screen.m_experience = Ui.Column(10,
                        screen.m_rank = Ui.Heading(),
                        screen.m_experienceBar = Ui.Bar(Tone.Frost, height: 64).Width(760)).Gather(Align.Center),
                    screen.m_challenge = Ui.Bar(Tone.Gold, height: 64).Width(760)).Gather(Align.Center)).Gather(Align.Center).At(Align.Center, 0, 130).Named("All"),
            screen.ContinueButton = Ui.Button(Loca.UiPromptContinue.ToUpperLoca(), screen.OnContinueButtonClicked, Tone.Gold).OnEnter().Width(560).At(Align.Center, 0, -560).Named("Continue")),
    ]);

    static CanvasGroup Step(params ReadOnlySpan<Element> parts) => Ui.Put(Ui.Make("Step"), parts).Object.Add<CanvasGroup>().Fill();
}
