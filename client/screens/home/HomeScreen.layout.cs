/*
 * Builds the home screen and holds the references that the rest of the class works with. Layout
 * makes two groups, the home and the result, both hidden at first: ShowHome reveals the one,
 * ShowResult the other. Buttons are bound here to handlers such as OnFight, OnMap and
 * OnResultRead, while texts, counters and badges are filled later by ShowHome, ShowPlayer and
 * ShowResult.
 */
namespace View;

partial class HomeScreen
{
    /// <summary>
    /// Resources come first in the list that is cut here, so with 4 of them and 13 other rewards
    /// the last two rewards are not shown. The player has them all the same.
    /// </summary>
    const int MostShown = 15;

    /// <summary>
    /// Runs parallel to s_purse: the counter at place i shows the resource at place i. Layout and
    /// ShowPlayer both go by that array, so a type added there gets its purse and its amount
    /// without further changes.
    /// </summary>
    readonly Counter[] m_amounts = new Counter[s_purse.Length];
    Text m_name = null!, m_rank = null!, m_next = null!, m_floor = null!, m_resultTitle = null!, m_resultPlace = null!, m_resultRank = null!;
    Counter m_power = null!;
    ProgressBar m_experience = null!;
    PrettyButton m_fight = null!, m_upgrade = null!, m_hero = null!, m_map = null!, m_shop = null!, m_settings = null!;
    CanvasGroup m_home = null!, m_result = null!;
    CellGrid<RewardCell> m_won = null!;

    public PrettyButton FightButton => m_fight;
    public PrettyButton HeroButton => m_hero;
    public PrettyButton MapButton => m_map;
    public PrettyButton ShopButton => m_shop;

    [Template("Assets/Menu/HomeScreen")]
    static SceneObject Layout() => Ui.Screen<HomeScreen>(screen =>
    [
        screen.m_home = Group(
            Ui.Avatar(1400).At(Align.Center, 50, -90),
            Ui.Column(18,
                Ui.Row(30, [.. s_purse.Select((type, i) => (Element)Ui.Purse(ConfigUi.GetResourceTypeVisualConfig(type).Floater.SpriteId, Keep(screen, i)).Grow())]).Wide(),
                Ui.Card(
                    Ui.Stack(Ui.Icon("sprite_itemstar_silver", 150), screen.m_rank = Ui.Heading()),
                    Ui.Column(8, screen.m_name = Ui.Label().Sized(48), screen.m_experience = Ui.Bar(Tone.Frost, height: 40)).Gather(Align.Left).Grow(),
                    Ui.Icon("icon_mini_power", 84),
                    (screen.m_power = Ui.Heading().Golden().Counting()).Text,
                    screen.m_upgrade = Ui.IconButton("icon_mini_upgrade", screen.OnUpgrade, Tone.Green, 124)).Wide()).Padding(40, 36).Top(),
            Ui.Column(10,
                Ui.Plate(screen.m_next = Ui.Heading()),
                screen.m_floor = Ui.Label().Sized(38),
                screen.m_fight = Ui.Button("", screen.OnFight, Tone.Gold, "sprite4_modifier_2swords").OnEnter().Size(760, 190).With(button => button.Text!.Sized(76))).At(Align.Down, 0, 80),
            screen.m_hero = Ui.HeroButton().At(Align.LowerLeft, 36, 90),
            screen.m_shop = Ui.ShopButton().At(Align.LowerLeft, 36, 300),
            screen.m_map = Ui.IconButton("campaign_dungeon_002_goblin", screen.OnMap, size: 170).At(Align.LowerRight, 36, 90).Named("Map"),
            screen.m_settings = Ui.IconButton("icon_mini_settings", PreferencesPopupContent.Open, size: 110).At(Align.UpperRight, 40, 330).Named("Settings")).Hidden(),
        screen.m_result = Group(
            Ui.Shade(),
            Ui.Popup(screen.m_resultTitle = Ui.Heading(), null,
                screen.m_resultPlace = Ui.Label(),
                screen.m_resultRank = Ui.Heading().Golden(),
                screen.m_won = Ui.Cells(5, 165, Ui.Reward),
                Ui.Button(Loca.UiPromptContinue, screen.OnResultRead, Tone.Gold).OnEnter())).Hidden(),
    ]);

    /// <summary>
    /// Puts the parts under one object, so that a whole group is shown or hidden by a single
    /// ActiveSelf.
    /// </summary>
    static CanvasGroup Group(params ReadOnlySpan<Element> parts) => Ui.Put(Ui.Make("Group"), parts).Object.Add<CanvasGroup>().Fill();

    /// <summary>
    /// Stores the counter for ShowPlayer and returns its text for the purse, so that one expression
    /// in Layout can do both.
    /// </summary>
    static Text Keep(HomeScreen screen, int place) => (screen.m_amounts[place] = Ui.Label().Heavy().Counting()).Text;
}
