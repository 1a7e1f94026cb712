/*
 * Shows the milestones of the current rumble as a ladder from which rewards are claimed, and above
 * it a carousel of possible drops. OnPreShow collects the drops and fills both; OnFrame and the
 * arrows turn the pages through Turn, which draws with ShowDrops. A claim goes through a command,
 * straight away or after the player has chosen one of several rewards.
 */
namespace View;

/// <summary>The boxes that victories bring, and what may be in them.</summary>
public sealed class RumbleMilestoneRewardPopupContent : MenuContent
{
    const int DropsOnPage = 5;
    const float SecondsOnPage = 5;

    readonly List<RewardBlueprint> m_drops = [];
    CellGrid<RewardCell> m_dropCells;
    MilestoneLadder m_ladder;
    Text m_progress;
    int m_page;
    /// <summary>
    /// The real time at which the page turns by itself. ShowDrops sets it anew, so a page reached
    /// by an arrow also gets its full time.
    /// </summary>
    float m_turnsAt;

    static ConfigRumbleDynamic Rules => App.Binder.DynamicConfig.Rumble;

    public static void Open() => OpenPopup<RumbleMilestoneRewardPopupContent>();

    protected override void OnPreShow(object? parameter)
    {
        if (Player.Rumbles.CurrentRumble is not { } rumble) return;

        m_drops.Clear();
        m_drops.AddRange(GetVisualizableCarouselRewards());
        // Starts on a random page; Math.Max keeps the upper bound at 1 even when there are no
        // drops and CountPages gives 0.
        m_page = Binder.EngineRandom.Range(0, Math.Max(1, CountPages()));
        ShowDrops();
        m_ladder.Show(new(Rules.GetMilestoneRewards(), rumble.GetMilestoneValue, rumble.IsMilestoneRewardClaimed, DescribeRequirement) { Icon = new("Menu", "sprite_rumble_trophy"), Claim = Claim });
        m_progress.Value = Rules.MilestoneRewardsUseFame ? $"{Loca.RumbleFame} {rumble.Fame}" : Loca.RumbleMilestoneProgressTitle(rumble.VictoryCount);
    }

    /// <summary>
    /// The ladder alone is brought up to date; the drops and the progress line stay as OnPreShow
    /// has set them.
    /// </summary>
    public override void Refresh() => m_ladder.Refresh();

    protected override void OnFrame()
    {
        // The carousel rests while another menu lies on top, such as the choice of a reward.
        if (Time.RealNow >= m_turnsAt && MenuSystem.GetTopmostActiveMenuContentType() == ContentType) Turn(1);
    }

    static string DescribeRequirement(int number) => Rules.MilestoneRewardsUseFame ? Loca.RumbleMilestoneRequirementTitle2(number) : Loca.RumbleMilestoneRequirementTitle(number);

    /// <summary>What can be shown, each resource once.</summary>
    static IEnumerable<RewardBlueprint> GetVisualizableCarouselRewards()
    {
        var resources = new HashSet<ShopCardConfigResourceType>();
        foreach (var entry in Rules.MilestoneRewardRandomDropTable.Entries)
        {
            // Add returns false for a resource type that is already in the set, and such an entry
            // is skipped. Rewards of other kinds are not checked for repeats.
            if (entry.Value is RewardBlueprintFixedResource or RewardBlueprintDynamicResource && !resources.Add(((RewardBlueprintShopResource)entry.Value).ResourceType)) continue;
            if (entry.Value is not (null or RewardBlueprintRandomCard)) yield return entry.Value;
        }
    }

    /// <summary>
    /// Rounds up: 12 drops give (12 + 4) / 5 = 3 pages, and none give 0.
    /// </summary>
    int CountPages() => (m_drops.Count + DropsOnPage - 1) / DropsOnPage;

    void Turn(int step)
    {
        if (CountPages() == 0) return;

        // Adding the page count keeps the sum from going negative: from page 0 of 3, a step of -1
        // gives (0 - 1 + 3) % 3 = 2.
        m_page = (m_page + step + CountPages()) % CountPages();
        ShowDrops();
        m_dropCells.Cells.Deal();
    }

    /// <summary>The last page goes on with the first drops.</summary>
    void ShowDrops()
    {
        m_turnsAt = Time.RealNow + SecondsOnPage;
        // With 12 drops, page 2 takes places 10 to 14, which the remainder turns into 10, 11, 0, 1
        // and 2. With 3 drops, Math.Min stops after 3, so none appears twice. With none the range
        // is empty and the division by zero is not reached.
        m_dropCells.Show(Enumerable.Range(m_page * DropsOnPage, Math.Min(DropsOnPage, m_drops.Count)).Select(place => m_drops[place % m_drops.Count]), static (cell, drop) =>
        {
            cell.InitializeWithPrize(drop);
            cell.Text.Value = "";
        });
    }

    static void Claim(MilestoneReward milestone)
    {
        if (Player.Rumbles.CurrentRumble is not { } rumble) return;

        // A milestone without choices is claimed at once, with -1 as the index. Otherwise the
        // ceremony shows the resolved choices, and the claim is sent when it calls back with the
        // chosen index.
        if (milestone.RewardChoices is not { Count: > 0 })
        {
            if (Claim(milestone, -1) is { } reward) AnnouncementSystem.Celebrate(new(reward) { ForceHighlightAllRewardEntries = true });
            return;
        }
        var choices = CmdClaimRumbleMilestoneReward.GetPreResolvedBlueprintChoices(rumble, milestone, Player, App.Binder.StaticConfig, App.Binder.DynamicConfig);
        LootCeremonyChoice.Open(new(choices, choice => Claim(milestone, choice)));
    }

    /// <summary>
    /// Null when the command fails or its result is not a Reward, so the caller above celebrates
    /// nothing in that case.
    /// </summary>
    static Reward? Claim(MilestoneReward milestone, int choice) =>
        GameLogic.Binder.PlayerCommandProcessor.Execute(new CmdClaimRumbleMilestoneReward { Milestone = milestone.Requirement, ChosenRewardIdx = choice }) is { IsOk: true } result ? result.MutateResult as Reward : null;

    [Template("Assets/Menu/RumbleMilestoneRewardPopupContent")]
    static SceneObject Layout() => Ui.Screen<RumbleMilestoneRewardPopupContent>(screen =>
    [
        Ui.Popup(Loca.RumbleCaches, screen.Close,
            Ui.Label(Loca.RumbleMilestonesSubTitle),
            Ui.Caption(Loca.ChestPotentialDrops),
            Ui.Row(12,
                Ui.Arrow("‹", () => screen.Turn(-1)),
                screen.m_dropCells = Ui.Cells(DropsOnPage, 122, Ui.Reward),
                Ui.Arrow("›", () => screen.Turn(1))).Gather(Align.Center),
            screen.m_progress = Ui.Label().Golden(),
            screen.m_ladder = Ui.Milestones(1100)),
    ]);
}
