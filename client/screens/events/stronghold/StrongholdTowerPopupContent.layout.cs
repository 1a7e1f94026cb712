/*
 * Builds the tower popup and fills the fields that the other half of the class uses. The three tab
 * columns are made together and stay in place; Reconstruct shows the one whose tab is selected.
 * Texts that depend on the stronghold or guild start empty and are written there.
 */
namespace View;

partial class StrongholdTowerPopupContent
{
    /// <summary>
    /// Its price is empty until ShowPrice sets resource and amount, and it is hidden once the last
    /// upgrade is paid for.
    /// </summary>
    public PrettyButton UpgradeButton;
    TabBar m_tabs;
    LinearLayout m_upgradeTab, m_abilitiesTab, m_donationsTab;
    GuildEmblemCell m_emblem;
    LeaderboardList m_donations;
    /// <summary>
    /// m_fullyUpgraded takes the place of the upgrade button; ShowPrice shows one of the two.
    /// </summary>
    Text m_guildName, m_motto, m_memberCount, m_towerLevel, m_fullyUpgraded;
    IconWithText m_towerStats;
    /// <summary>
    /// Gets its steps in OnPreShow and is only refreshed after that.
    /// </summary>
    MilestoneLadder m_upgrades;
    TowerCell m_tower;
    CellGrid<TowerAbilityRow> m_abilities;

    /// <summary>
    /// The tabs are made first, and their Changed handler calls Reconstruct, which needs the
    /// columns and texts assigned further down. No tab may therefore be changed before the whole
    /// layout is built.
    /// </summary>
    [Template("Assets/Menu/StrongholdTowerPopupContent")]
    static SceneObject Layout() => Ui.Screen<StrongholdTowerPopupContent>(screen =>
    [
        Ui.Popup(StrongholdTexts.Towers, screen.Close,
            Ui.Tabs(96, ("", Loca.StrongholdTowerUpgradeTab), ("", Loca.StrongholdTowerAbilitiesTab), ("", Loca.StrongholdTowerDonationsTab)).With(tabs =>
            {
                screen.m_tabs = tabs;
                tabs.Changed += _ => screen.Reconstruct();
            }),
            screen.m_upgradeTab = Ui.Column(24,
                Ui.Pressable(screen.OnUpgradeTowerStatsClicked, Ui.Card(
                    screen.m_towerLevel = Ui.Heading().Golden(),
                    Ui.Space(),
                    screen.m_towerStats = Ui.Stat("icon_stat_attack", Loca.StrongholdTowerStatsTitle).With(static stat => stat.Text.Sized(42, 350)).Width(600)).Wide()).Wide(),
                screen.m_upgrades = Ui.Milestones(1000),
                screen.UpgradeButton = Ui.PriceButton(Loca.StrongholdTowerUpgradePrompt, "", "icon_resource_gem_green", screen.OnUpgradeButtonClicked).OnEnter().Wide(),
                screen.m_fullyUpgraded = Ui.Heading(Loca.StrongholdTowerUpgradeStatusMax.ToUpperLoca()).Golden()).Wide(),
            screen.m_abilitiesTab = Ui.Column(20,
                screen.m_tower = TowerCell.Make(),
                Ui.Row(90, Name(Loca.TowerAbilityCategoryAttackTypeNamePlural), Name(Loca.TowerAbilityCategoryBoostNamePlural)),
                screen.m_abilities = Ui.Rows(20, TowerAbilityRow.Make)).Wide(),
            screen.m_donationsTab = Ui.Column(20,
                Ui.Card(
                    screen.m_emblem = GuildEmblemCell.Make(130),
                    Ui.Column(4,
                        screen.m_guildName = Ui.Label().Heavy(),
                        screen.m_motto = Ui.Caption().Wrapped(780).Aligned(Align.Left),
                        screen.m_memberCount = Ui.Caption().Golden()).Gather(Align.Left),
                    Ui.Space()).Wide(),
                screen.m_donations = Ui.Leaderboard(1050)).Wide()),
    ]);

    /// <summary>
    /// Each heading is as wide as an ability cell, and the gap of 90 between them matches the link
    /// in TowerAbilityRow. Both rows thus measure 360 + 90 + 360 = 810, which keeps the headings
    /// above their columns; change these sizes together.
    /// </summary>
    static StackLayout Name(string category) => Ui.Stack(Ui.Label(category.ToUpperLoca()).Golden()).Width(TowerAbilityCell.Width);
}
