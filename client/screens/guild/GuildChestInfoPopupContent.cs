/*
 * Shows one tournament's guild chest on three tabs: the rewards won so far, the members'
 * contributions and the ladder of levels. Open passes the tournament number, and everything else
 * is looked up from it in the current guild state. Opening, a change of tab, the week button and
 * new guild data all end in Reconstruct, which shows the selected tab and fills only that one.
 */
namespace View;

/// <summary>The chest that the guild fills in a week's tournament: what is in it, who has filled it, and what comes next.</summary>
public sealed class GuildChestInfoPopupContent : MenuContent
{
    const int TAB_INFO = 0, TAB_MEMBERS = 1, TAB_REWARDS = 2;

    TabBar m_tabs;
    LinearLayout m_info, m_memberTab, m_rewardTab;
    CellGrid<RewardCell> m_rewards;
    CellGrid<GuildMemberCell> m_members;
    PrettyButton m_week;
    MilestoneLadder m_ladder;
    Text m_level;
    /// <summary>
    /// Set by OnPreShow before anything is drawn; Chest and Level depend on it.
    /// </summary>
    int m_number;
    bool m_showLastWeek;

    static Guild? Guild => GameLogic.Binder.GameState.ClientsideGuildState.Guild;
    /// <summary>
    /// Looked up at each use, so refreshed guild data takes effect at the next Reconstruct. It is
    /// null if the guild, its chests or this number is missing, and Level is then 0.
    /// </summary>
    TournamentGuildChest? Chest => Guild?.TournamentChests?.GetValueOrDefault(m_number);
    int Level => Chest?.GetLevel() ?? 0;

    public static void Open(int tournamentNumber) => OpenPopup<GuildChestInfoPopupContent>(tournamentNumber);

    protected override void OnPreShow(object? parameter)
    {
        m_number = (int)parameter!;
        Reconstruct();
    }

    protected override void OnEnable() => Hear(QueueReconstruct, On.GuildDataRefreshed);

    public override void Reconstruct()
    {
        m_info.Object.ActiveSelf = m_tabs.Selected == TAB_INFO;
        m_memberTab.Object.ActiveSelf = m_tabs.Selected == TAB_MEMBERS;
        m_rewardTab.Object.ActiveSelf = m_tabs.Selected == TAB_REWARDS;
        // The tabs have already been switched above, so changing them works even without a chest;
        // only the filling is left out.
        if (Chest?.Configuration is not { } rules) return;

        m_level.Value = Loca.HeroMilestoneProgressTitle(Level);
        // The zero is written after the cell is initialized, for the gem entry that CollectRewards
        // adds when no resource has been won.
        if (m_tabs.Selected == TAB_INFO) m_rewards.Show(CollectRewards(rules), static (cell, reward) =>
        {
            cell.InitializeWithPrize(reward);
            if (reward is RewardBlueprintFixedResource { Amount: 0 }) cell.Text.Value = "0";
        });
        else if (m_tabs.Selected == TAB_MEMBERS) ShowMembers();
        else m_ladder.Show(new(rules.TournamentGuildChestRewards, () => Level, level => Level >= level, static level => Loca.HeroMilestoneRequirementTitle(level).ToUpperLoca()));
    }

    /// <summary>What all levels so far have brought, each resource once.</summary>
    List<RewardBlueprint> CollectRewards(ConfigGuildChestGlobalDynamic rules)
    {
        // Takes every level up to the current one: at level 3 the rewards of levels 1, 2 and 3,
        // without the entries that have no blueprint.
        var won = rules.TournamentGuildChestRewards.Where(reward => reward.Requirement <= Level && reward.RewardBlueprint != null).Select(static reward => reward.RewardBlueprint).ToList();
        // Amounts of the same resource are added up, so 100 and 50 make one cell of 150. If there
        // is none at all, gems with amount 0 stand in, so the list is never empty.
        var resources = won.OfType<RewardBlueprintFixedResource>().GroupBy(static reward => reward.ResourceType)
            .Select(static group => new RewardBlueprintFixedResource { ResourceType = group.Key, Amount = group.Sum(static reward => reward.Amount) })
            .DefaultIfEmpty(new() { ResourceType = ShopCardConfigResourceType.Gem });
        // Resources come first; other rewards follow one by one and are not merged.
        return [.. resources, .. won.Where(static reward => reward is not RewardBlueprintFixedResource)];
    }

    void ShowMembers()
    {
        m_week.Word = m_showLastWeek ? Loca.TimeLastWeek : Loca.TimeThisWeek;
        // Guild is present here because Reconstruct has found a chest in it. The week before is
        // the number less one but not below 1, so tournament 1 shows itself.
        var shown = Guild!.TournamentChests.GetValueOrDefault(m_showLastWeek ? Math.Max(m_number - 1, 1) : m_number);
        var row = 0;
        // The order comes from the chest that was opened, the numbers from the week shown, so rows
        // keep their places when the week is switched. The sort is stable: members with equal
        // nodes stay in the order of ListMembers. Zero nodes show as a dash.
        m_members.Show(ClientsideGuildState.ListMembers(Guild.Players.Values).OrderByDescending(member => Given(Chest, member)), (cell, member) =>
            cell.Show(member, isRaised: row++ % 2 == 1, "sprite2_dungeonmodifier_tournament", Given(shown, member) is > 0 and var nodes ? $"{nodes}" : "-"));

        // A missing chest or a member without a contribution counts as 0, so both sort last.
        static int Given(TournamentGuildChest? chest, GuildMember member) => chest?.GetContribution(member.Id)?.NodesContributed ?? 0;
    }

    void OnLastWeekClicked()
    {
        // The choice outlasts a change of tab, since only this button changes it.
        m_showLastWeek = !m_showLastWeek;
        Reconstruct();
    }

    /// <summary>
    /// The tab bar is stored before its Changed handler is attached, because Reconstruct reads
    /// m_tabs.Selected. The order of the three tabs has to match the TAB constants.
    /// </summary>
    [Template("Assets/Menu/GuildChestInfoPopupContent")]
    static SceneObject Layout() => Ui.Screen<GuildChestInfoPopupContent>(screen =>
    [
        Ui.Popup(ConfigUi.ChestTypeVisualConfigs[ChestType.Guild].NameLoca, screen.Close,
            Ui.Tabs(96, ("", Loca.UiStatusInfo), ("", Loca.GuildMembers), ("", Loca.UiRewards)).With(tabs =>
            {
                screen.m_tabs = tabs;
                tabs.Changed += _ => screen.Reconstruct();
            }),
            screen.m_info = Ui.Column(26,
                Ui.Stack(Ui.Rays(Tone.Gold, 640, 0.3f), Ui.Icon(ConfigUi.ChestTypeVisualConfigs[ChestType.Guild].FloaterClosed.SpriteId, 380)).Height(400),
                screen.m_level = Ui.Heading().Golden(),
                Ui.Caption(Loca.UiRewardsCurrent),
                screen.m_rewards = Ui.Cells(5, 160, Ui.Reward).Centered(),
                Fact("sprite2_dungeonmodifier_tournament", Loca.TournamentGuildChestWeeklyChallengeTitle, Loca.TournamentGuildChestWeeklyChallengeDescription),
                Fact("icon_mini_group", Loca.TournamentGuildChestWeeklyRewardsTitle, Loca.TournamentGuildChestWeeklyRewardsDescription)).Wide(),
            screen.m_memberTab = Ui.Column(16,
                screen.m_week = Ui.Button("", screen.OnLastWeekClicked).Height(92).Wide(),
                Ui.Well(Ui.Scroll(6, screen.m_members = Ui.Rows(6, () => GuildMemberCell.Make())).Height(1240).Wide()).Padding(12, 8).Wide()).Wide(),
            screen.m_rewardTab = Ui.Column(0, screen.m_ladder = Ui.Milestones(1350)).Wide()),
    ]);

    static LinearLayout Fact(string icon, string name, string words) =>
        Ui.Card(Ui.Icon(icon, 110), Ui.Column(4, Ui.Label(name).Golden(), Ui.Story(words).Sized(34).Wrapped(700).Aligned(Align.Left)).Gather(Align.Left)).Padding(24, 16).Wide();
}
