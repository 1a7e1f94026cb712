/*
 * Builds the widget tree of the dungeon popup and keeps the parts that change in fields. Layout
 * nests each assignment inside its parent's argument list, so one expression both places a widget
 * and records it. The methods that fill the popup write texts and switch objects through these
 * fields, so they can only run after Layout has. What stands outside m_dungeonTab and
 * m_companionsTab, such as the title, the modifiers and the entry buttons, is not hidden by
 * switching either column.
 */
namespace View;

partial class DungeonNodePopupContent
{
    /// <summary>
    /// The two with keys carry a cost label and a key icon; EnterButton has neither and starts with
    /// an empty caption, so its text has to be set before it is shown.
    /// </summary>
    public PrettyButton EnterButton, EnterButtonWithKeys, SimButtonWithKeys;
    Text m_title, m_descriptionTitle, m_description, m_subtitle, m_power, m_difficulty, m_lootTitle;
    Text m_rule, m_requirements, m_chipBonus, m_featuredEnemyText;
    Image m_bossTaunt;
    /// <summary>
    /// The requirements banner wraps m_requirements, so switching it off takes away both the text
    /// and its click. The boss taunt and the back arrow are pinned to the same corner, ten units
    /// apart one way and four the other, so they cover each other if both are shown.
    /// </summary>
    PrettyButton m_requirementsBanner, m_bossTauntButton, m_back;
    Text m_openingCost, m_autoWinCost, m_nobody;
    DungeonFloorPath m_floorPath;
    /// <summary>
    /// In the companions column the loading part, m_nobody, the list and the invitation are plain
    /// siblings: nothing in the layout makes one exclude another, so each has to be switched on its
    /// own.
    /// </summary>
    LinearLayout m_dungeonTab, m_companionsTab, m_featuredEnemy, m_locked, m_invitation, m_loading, m_starsToEarn;
    StarContainer m_stars;
    AnswerWait m_wait;
    CellGrid<DungeonModifierCell> m_modifiers;
    CellGrid<RewardCell> m_loot;
    CellGrid<IconWithText> m_enemies;
    CellGrid<PlayerCompanionCell> m_companions;

    [Template("Assets/Menu/DungeonNodePopupContent")]
    static SceneObject Layout() => Ui.Screen<DungeonNodePopupContent>(screen =>
    [
        Ui.Popup(screen.m_title = Ui.Heading(), screen.Close,
            screen.m_floorPath = DungeonFloorPath.Make(),
            screen.m_modifiers = Ui.DungeonModifiers(40),
            screen.m_rule = Ui.Story().Wrapped().Aligned(Align.Center),
            screen.m_dungeonTab = Ui.Column(24,
                screen.m_descriptionTitle = Ui.Label().Golden(),
                screen.m_description = Ui.Story().Wrapped().Aligned(Align.Center),
                screen.m_subtitle = Ui.Label().Colored(TextColor.Green),
                screen.m_requirementsBanner = Ui.Pressable(screen.OnRequirementsBannerClicked, screen.m_requirements = Ui.Label().Heavy()),
                Ui.Card(
                    Ui.Column(0, Ui.Label(Loca.DungeonDifficultyTitle.ToUpperLoca()).Heavy(), Ui.Caption(Loca.UiStatusRecommendedPower)).Gather(Align.Left).Grow(),
                    screen.m_difficulty = Ui.Label().Heavy(),
                    Ui.Icon("icon_mini_power", 76),
                    screen.m_power = Ui.Heading()).Wide(),
                screen.m_starsToEarn = Ui.Row(20, Ui.Label(Loca.CampaignDifficultyNodeDescription), screen.m_stars = Ui.Stars(0, 3)),
                screen.m_chipBonus = Ui.Label().Golden(),
                Ui.Pressable(screen.OnFeaturedLootInfoClicked, screen.m_lootTitle = Ui.Label()),
                screen.m_loot = Ui.Cells(4, 180, Ui.Reward),
                screen.m_featuredEnemy = Ui.Well(Ui.Label(Loca.DungeonEnemyFeaturedTitle.ToUpperLoca()), screen.m_featuredEnemyText = Ui.Story().Wrapped().Aligned(Align.Center)).Wide(),
                screen.m_enemies = Ui.Grid(3, new(300, 60), 12).Object.Add(new CellGrid<IconWithText> { Make = Enemy }).Centered()).Wide(),
            screen.m_companionsTab = Ui.Column(20,
                screen.m_loading = Ui.Column(20, Ui.Label(Loca.DungeonCompanionsLoading), screen.m_wait = Ui.AnswerWait()).Gather(Align.Center),
                screen.m_nobody = Ui.Label(Loca.DungeonCompanionsNoneAvailable),
                screen.m_companions = Ui.Rows(18, PlayerCompanionCell.Make),
                screen.m_invitation = Ui.Well(
                    Ui.Story(Loca.GuildJoinCompanionDescription).Wrapped().Aligned(Align.Center),
                    Ui.Button(Loca.GuildsTitle, screen.OnGoToGuildsClicked)).Wide()).Wide(),
            screen.m_locked = Ui.Row(16, Ui.Icon("icon_mini_lock", 64), Ui.Label(Loca.UiStatusLocked.ToUpperLoca())),
            Ui.Row(24,
                screen.SimButtonWithKeys = KeyButton(Loca.UiPromptAutoWin, screen.OnSimWithKeysButtonClicked, Tone.Void, out screen.m_autoWinCost),
                screen.EnterButtonWithKeys = KeyButton(Loca.UiPromptEnter, screen.OnEnterWithKeysButtonClicked, Tone.Gold, out screen.m_openingCost).OnEnter(),
                screen.EnterButton = Ui.Button("", screen.OnEnterButtonClicked, Tone.Gold).OnEnter().Grow().Height(150)).Wide(),
            (screen.m_bossTauntButton = Ui.Pressable(screen.OnBossTauntClicked, screen.m_bossTaunt = Ui.Icon(null, 170))).At(Align.UpperLeft, -20, -30),
            (screen.m_back = CampaignMapContent.Arrow(() => screen.SetActiveTabIdx(TAB_DUNGEON), 90)).Named("Back").At(Align.UpperLeft, -30, -34)),
    ]);

    static PrettyButton KeyButton(string text, Action onClick, Tone tone, out Text cost)
    {
        var button = Ui.Button(text, onClick, tone).Grow().Height(150).With(button => button.Text!.Sized(42));
        // A lambda cannot capture an out parameter, so the label is made here and not inside With
        // above.
        cost = Ui.Label().Heavy();
        Ui.Put(button.Bg!.Transform, Ui.Icon(ConfigUi.GetResourceTypeVisualConfig(ResourceType.Key).Floater.SpriteId, 64), cost);
        return button;
    }

    /// <summary>
    /// Serves m_enemies as its factory; a cell begins without sprite or words, and whoever fills
    /// the grid supplies them.
    /// </summary>
    static IconWithText Enemy() => Ui.Part<IconWithText>(cell => [Ui.Row(10, cell.Icon = Ui.Icon(null, 60), cell.Text = Ui.Caption().Heavy())]);
}
