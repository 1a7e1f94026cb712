/*
 * Runs the tower popup with its three tabs: upgrades, abilities and donations. OnPreShow builds
 * the upgrade ladder once; Reconstruct then fills the rest from the player's stronghold, which
 * knows the upgrades paid for, and the guild's state, which knows the towers. Refresh does both
 * again after a sync or a gain of resources. Paying goes through OnUpgradeButtonClicked and
 * choosing a reward through Choose, each of which runs a command.
 */
namespace View;

/// <summary>The towers: each upgrade makes them stronger or teaches them something, and costs cores.</summary>
public sealed partial class StrongholdTowerPopupContent : MenuContent
{
    /// <summary>
    /// These numbers are positions in the tab bar, so they must follow the order in which Layout
    /// lists the tabs.
    /// </summary>
    const int TAB_IDX_UPGRADE = 0, TAB_IDX_ABILITIES = 1, TAB_IDX_DONATIONS = 2;

    /// <summary>Ways to attack, and the boost for each. A boost is shown beside the first one that the towers can learn.</summary>
    static readonly (TowerAbilityType Attack, TowerAbilityType Boost)[] s_abilityVisualLinks =
    [
        (TowerAbilityType.AttackArrowsFire, TowerAbilityType.MarkArrows), (TowerAbilityType.AttackArrowsFrost, TowerAbilityType.MarkArrows), (TowerAbilityType.AttackArrowsVoid, TowerAbilityType.MarkArrows),
        (TowerAbilityType.AttackBeamFire, TowerAbilityType.PanicBeam), (TowerAbilityType.AttackBeamFrost, TowerAbilityType.PanicBeam), (TowerAbilityType.AttackBeamVoid, TowerAbilityType.PanicBeam),
        (TowerAbilityType.AttackBombsFire, TowerAbilityType.StunBombs), (TowerAbilityType.AttackBombsFrost, TowerAbilityType.StunBombs), (TowerAbilityType.AttackBombsVoid, TowerAbilityType.StunBombs),
        (TowerAbilityType.AttackAuraFire, TowerAbilityType.BurnAura), (TowerAbilityType.AttackAuraFrost, TowerAbilityType.FreezeAura), (TowerAbilityType.AttackAuraVoid, TowerAbilityType.PoisonAura),
    ];

    static StrongholdInstance? Stronghold => Player.Strongholds.CurrentStronghold;
    static StrongholdServerState? State => GameLogic.Binder.GameState.ClientsideGuildState.GetCurrentStronghold();
    static DynamicConfiguration Dc => App.Binder.DynamicConfig;
    static ConfigStrongholdDynamic Rules => Dc.Stronghold;

    public override ResourceType WantedCounter => ResourceType.TowerCore;

    public static void Open() => OpenPopup<StrongholdTowerPopupContent>();

    /// <summary>
    /// Gained resources matter as well as the state, since the notifier on the upgrade tab may
    /// depend on what the player can afford.
    /// </summary>
    protected override void OnEnable() => Hear(QueueRefresh, On.StrongholdStateSynced, On.ResourcesGained);

    protected override void OnPreShow(object? parameter)
    {
        // The ladder has a step for each upgrade from 1 to the maximum; one without a reward gets
        // a bare entry, so no number is skipped. A step that raises the level is done once paid
        // for, another only once its reward is claimed. With 3 upgrades paid, a level step 3 is
        // done, while a reward step 2 still waits for the claim.
        m_upgrades.Show(new(
            [.. Enumerable.Range(1, Rules.GetMaxTowerUpgradeCount()).Select(static upgrade => Rules.GetTowerUpgradeMilestoneReward(upgrade) ?? new() { Requirement = upgrade })],
            static () => Stronghold?.TowerUpgradeCount ?? 0,
            static upgrade => Stronghold is { } stronghold && (Rules.HasTowerLevelUp(upgrade) ? upgrade <= stronghold.TowerUpgradeCount : stronghold.ClaimedTowerUpgradeMilestoneRewards.Contains(upgrade)),
            static upgrade => $"{Rules.GetResourceCostForUpgrade(upgrade).Amount}")
        {
            Icon = ConfigUi.GetResourceTypeVisualConfig(ResourceType.TowerCore).Floater, Sign = DescribeLevel, Claim = Choose,
        });
        Reconstruct();
    }

    public override void Refresh()
    {
        // The ladder keeps the functions given in OnPreShow, which read the current stronghold, so
        // it need not be built again.
        m_upgrades.Refresh();
        Reconstruct();
    }

    public override void Reconstruct()
    {
        // Tabs are switched before the check for a stronghold, so they still answer while its data
        // is missing.
        m_upgradeTab.Object.ActiveSelf = m_tabs.Selected == TAB_IDX_UPGRADE;
        m_abilitiesTab.Object.ActiveSelf = m_tabs.Selected == TAB_IDX_ABILITIES;
        m_donationsTab.Object.ActiveSelf = m_tabs.Selected == TAB_IDX_DONATIONS;
        m_tabs.SetShown(TAB_IDX_DONATIONS, Guild != null);
        if (Stronghold is not { } stronghold || State is not { } state) return;

        // The ranking is worked out only while its tab is open; a change of tab calls Reconstruct,
        // which fills it then.
        if (m_tabs.Selected == TAB_IDX_DONATIONS && Guild is { } guild) ShowDonations(guild, state);
        m_tabs.Notify(TAB_IDX_UPGRADE, stronghold.HasTowerNotifiers(Dc) ? "!" : null);
        var tower = FindTower(stronghold, state);
        m_towerLevel.Value = Loca.UiStatusLevelNumber(tower.Level);
        m_towerLevel.Sized(58, 250);
        m_towerStats.Text2.Value = $"+{tower.GetBaseDamageBonusPct(Dc)}%";
        ShowPrice(stronghold);
        m_tower.Initialize(tower);
        ShowAbilities(tower.Abilities);
    }

    static Guild? Guild => GameLogic.Binder.GameState.ClientsideGuildState.Guild;

    /// <summary>Who has given how much for the towers.</summary>
    void ShowDonations(Guild guild, StrongholdServerState state)
    {
        m_emblem.Initialize(guild.GuildSettings.EmblemId);
        (m_guildName.Value, m_motto.Value) = (guild.Name.Plain(), guild.GuildSettings.Motto.Plain());
        m_memberCount.Value = Loca.GuildMemberCountExplicit(guild.Players.Count, ConfigGuild.MaxMembersInGuild);
        // Members are ranked by the total cost of their upgrades and not by the number, since
        // upgrades can differ in price.
        m_donations.Show(LeaderboardType.Stronghold, Loca.LeaderboardColumnTotalTitle, LeaderboardEntry.RankMembers(guild, id => Given(state.GetPlayerDonationLevel(id))));
    }

    /// <summary>
    /// The count is capped before the costs are looked up: with a maximum of 10, a member with 12
    /// upgrades is shown with the cost of 10.
    /// </summary>
    static int Given(int upgrades) => (int)Rules.GetTotalCostsForUpgrade(Math.Min(upgrades, Rules.GetMaxTowerUpgradeCount())).Amount;

    /// <summary>All are alike.</summary>
    static TowerInstance FindTower(StrongholdInstance stronghold, StrongholdServerState state) => state.GetAllTowers(Dc, App.Binder.StaticConfig, stronghold)[0];

    /// <summary>Upgrades that teach nothing make the towers stronger.</summary>
    static (SpriteAtlasEntry, string, string)? DescribeLevel(MilestoneReward upgrade) => Rules.HasTowerUpgradeMilestoneReward(upgrade.Requirement) || Stronghold == null ? null
        : (App.Binder.StaticConfig.CharacterDatabase.GetEntry(Stronghold.GetTowerId()).Sprite, Loca.StrongholdTowerStatsUpgradeTitle(Rules.TowerDamageBonusPctPerLevel), Loca.StrongholdTowerUpgradeTitle);

    /// <summary>
    /// The cost list starts at 0, so the count of paid upgrades is the index of the next price:
    /// after 3 upgrades, entry 3 is the price of the fourth. The maximum is tested first, so a
    /// finished tower never reaches the list.
    /// </summary>
    internal static bool CanUpgrade(StrongholdInstance stronghold) =>
        stronghold.TowerUpgradeCount < Rules.GetMaxTowerUpgradeCount() && Rules.TowerUpgradeCosts[stronghold.TowerUpgradeCount] is var cost
            && Player.Resources.HasEnoughResources(cost.ResourceType, cost.Amount);

    void ShowPrice(StrongholdInstance stronghold)
    {
        // Button and closing text take turns. The return below also keeps the price lookup from
        // going past the last upgrade.
        var isFinished = stronghold.TowerUpgradeCount >= Rules.GetMaxTowerUpgradeCount();
        m_fullyUpgraded.Object.ActiveSelf = isFinished;
        UpgradeButton.Object.ActiveSelf = !isFinished;
        if (isFinished) return;

        var cost = Rules.TowerUpgradeCosts[stronghold.TowerUpgradeCount];
        UpgradeButton.ShowPrice(cost.ResourceType, cost.Amount);
    }

    void ShowAbilities(TowerAbilityInventory known)
    {
        // Remembers which boosts already have a row. The query below changes this set as it runs,
        // so it must be gone through once; a second pass would find the boosts taken and give no
        // rows.
        var shown = new HashSet<TowerAbilityType>();
        // Add comes last in the test, so a boost is marked only when its pair is really shown. If
        // the towers have frost arrows, void arrows and MarkArrows, the frost pair gets the row
        // and the void pair is left out. The three auras have different boosts and can fill three
        // rows.
        m_abilities.Show(s_abilityVisualLinks.Where(link => known.HasInstanceOfType(link.Attack) && known.HasInstanceOfType(link.Boost) && shown.Add(link.Boost)),
            (row, link) => row.Initialize(known.GetFirstInstanceOfType(link.Attack), known.GetFirstInstanceOfType(link.Boost)));
    }

    /// <summary>
    /// Checks, pays, and celebrates if the level rose. The checks are made again at the click
    /// because stronghold, guild and resources can change while the popup is open.
    /// </summary>
    void OnUpgradeButtonClicked()
    {
        if (Stronghold is not { } stronghold || stronghold.TowerUpgradeCount >= Rules.GetMaxTowerUpgradeCount()) return;
        // Whoever was sent away from the guild while he looked.
        if (Guild == null && !ServerSelection.OfflineSelected) return;

        var cost = Rules.TowerUpgradeCosts[stronghold.TowerUpgradeCount];
        if (!Player.Resources.HasEnoughResources(cost.ResourceType, cost.Amount))
        {
            // The method passes itself as the callback, so a new attempt goes through all the
            // checks again.
            MenuHelpers.OfferWhatIsMissing(OutOfResourcesContext.UpgradeTower, OnUpgradeButtonClicked, cost.ResourceType, cost.Amount);
            return;
        }
        // A server tells later what has become of the towers.
        var tower = State is { } state ? FindTower(stronghold, state) : null;
        // The tower above is fetched before this command, so it still has the old level. If the
        // command fails, nothing more happens.
        if (!Execute(new CmdUpgradeStrongholdTower())) return;

        Refresh();
        // The count is read after the command, so it is the upgrade just paid for that decides
        // whether there is a ceremony. Upgrades that bring a reward without a level end here.
        if (tower == null || !Rules.HasTowerLevelUp(stronghold.TowerUpgradeCount)) return;

        // The level is raised by hand because the shared state may not have it yet: a tower
        // fetched at level 4 is shown at 5.
        tower.Level++;
        StrongholdTowerLevelUpCeremony.Open(tower);
    }

    /// <summary>
    /// The ladder calls this when a step is claimed. The command runs once the player has chosen,
    /// and the position of his choice is sent, so the choices must stay in the order
    /// GetBlueprintChoices gave them. A failed claim returns null in place of a reward.
    /// </summary>
    static void Choose(MilestoneReward upgrade)
    {
        if (Stronghold is not { } stronghold) return;

        LootCeremonyChoice.Open(new(
            CmdClaimStrongholdTowerUpgradeMilestoneReward.GetBlueprintChoices(stronghold, upgrade, Player, App.Binder.StaticConfig, Dc) ?? [],
            place => GameLogic.Binder.PlayerCommandProcessor.Execute(new CmdClaimStrongholdTowerUpgradeMilestoneReward { Milestone = upgrade.Requirement, ChosenRewardIdx = place }) is { IsOk: true } claimed
                ? claimed.MutateResult as Reward : null));
    }

    void OnUpgradeTowerStatsClicked() => InfoTooltip.Open(m_towerStats.TooltipTm, Loca.StrongholdTowerStatsTitle, StrongholdTexts.TowerStats);
}
