namespace View;

partial class StrongholdTowerPopupContent
{
    public PrettyButton UpgradeButton;
    TabBar m_tabs;
    LinearLayout m_upgradeTab, m_abilitiesTab;
    Text m_towerLevel, m_fullyUpgraded;
    IconWithText m_towerStats;
    MilestoneLadder m_upgrades;
    CellGrid<TowerAbilityRow> m_abilities;

    [Template("Assets/Menu/StrongholdTowerPopupContent")]
    static SceneObject Layout() => Ui.Screen<StrongholdTowerPopupContent>(screen =>
    [
        Ui.Popup(StrongholdTexts.Towers.ToUpperLoca(), screen.Close,
            Ui.Tabs(96, ("", Loca.StrongholdTowerUpgradeTab.ToUpperLoca()), ("", Loca.StrongholdTowerAbilitiesTab.ToUpperLoca())).With(tabs =>
            {
                screen.m_tabs = tabs;
                tabs.Changed += _ => screen.Reconstruct();
            }),
            screen.m_upgradeTab = Ui.Column(24,
                Ui.Pressable(screen.OnUpgradeTowerStatsClicked, Ui.Card(screen.m_towerLevel = Ui.Heading().Golden(), Ui.Space(), screen.m_towerStats = Ui.Stat("icon_stat_attack", Loca.StrongholdTowerStatsTitle).Width(600)).Wide()).Wide(),
                screen.m_upgrades = Ui.Milestones(1000),
                screen.UpgradeButton = Ui.PriceButton(Loca.StrongholdTowerUpgradePrompt.ToUpperLoca(), "", "icon_resource_gem_green", screen.OnUpgradeButtonClicked).OnEnter().Wide(),
                screen.m_fullyUpgraded = Ui.Heading(Loca.StrongholdTowerUpgradeStatusMax.ToUpperLoca()).Golden()).Wide(),
            screen.m_abilitiesTab = Ui.Column(20,
                Ui.Row(90, Name(Loca.TowerAbilityCategoryAttackTypeNamePlural), Name(Loca.TowerAbilityCategoryBoostNamePlural)),
                screen.m_abilities = Ui.Rows(20, TowerAbilityRow.Make)).Wide()),
    ]);

    static StackLayout Name(string category) => Ui.Stack(Ui.Label(category.ToUpperLoca()).Golden()).Width(TowerAbilityCell.Width);
}
