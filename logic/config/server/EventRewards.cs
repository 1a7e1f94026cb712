/*
 * Builds the default rewards of events from the content tables. Tiers, milestones, draws and
 * carnival tasks go through RowsFor, which picks the rows of one event by the table's first
 * column; vendor slots take a whole table instead. Records are made anew on each call. A faulty
 * cell throws, and with it fails the creation of the configuration that asked.
 */
using static App.ConfigValues;

namespace App;

/// <summary>
/// Members are matched with the first column of their table. One without rows gives an empty result
/// and no error.
/// </summary>
enum EventLeaderboard { BadlandsPlayers, BadlandsGuilds, BadlandsGroup, BossSurvival, Rumble, Stronghold, Tournament }
enum EventCarnival { Default, QA }
enum EventMilestones { Badlands, BadlandsChampion, BossSurvival, Conquest, Rumble, RumbleFame, Stronghold, Tournament }
enum EventDraw { ChallengeCombat, ConquestCards10, ConquestCards20, RumbleMilestone, RumbleMilestonePremium, TournamentMilestone }

/// <summary>What events give, as content/Rewards says. Each configuration gets records of its own.</summary>
static class EventRewards
{
    /// <summary>
    /// Keeps the order of the table, on which the tournament's check of its last tier relies.
    /// </summary>
    public static List<T> Tiers<T>(EventLeaderboard leaderboard) where T : LeaderboardTier, new() =>
        [.. RowsFor("Leaderboards", leaderboard).Select(row => row.To<T>())];

    /// <summary>
    /// Each choice becomes a loot table with a single entry. Without choices the list stays null,
    /// not empty.
    /// </summary>
    public static List<MilestoneReward> Milestones(EventMilestones milestones) => [.. RowsFor("Milestones", milestones).Select(row => new MilestoneReward
    {
        Requirement = row.Int("Requirement"),
        RewardBlueprint = row.Cell<RewardBlueprint>("Reward"),
        RewardChoices = row.Cell<List<RewardBlueprint>>("Choices")?.ConvertAll(reward => Only(reward)),
    })];

    /// <summary>
    /// A weight of 0 is let through, while a negative one is reported as a fault of its row.
    /// </summary>
    public static LootTable<RewardBlueprint> Draw(EventDraw draw) => Weighted([.. RowsFor("Draws", draw).Select(row =>
        (row.Cell<RewardBlueprint>("Reward"), row.Int("Weight") is >= 0 and var weight ? weight : throw row.Fault("Weight", "is less than nothing")))]);

    /// <summary>
    /// A task is required, but its rewards may be missing. SkipGems of 0 or less leaves the cost
    /// null instead of making a price of 0.
    /// </summary>
    public static List<CarnivalTaskInstance> CarnivalTasks(EventCarnival carnival) => [.. RowsFor("CarnivalTasks", carnival).Select(row => new CarnivalTaskInstance
    {
        Template = row.Cell<TaskTemplate>("Task") ?? throw row.Fault("Task", "is empty"),
        Requirement = row.Count("Requirement"),
        BaseRewardBlueprint = row.Cell<RewardBlueprint>("Reward"),
        BonusRewardBlueprint = row.Cell<RewardBlueprint>("Bonus"),
        FullCompletionCost = row.Int("SkipGems") is > 0 and var gems ? new(ResourceType.Gem, gems) : null,
    })];

    /// <summary>The wares of an event that is made without a server.</summary>
    public static Dictionary<string, VendorSlotConfig> VendorSlots(string table) =>
        ContentTable.Load($"Rewards/{table}").Rows.ToDictionary(row => row.Text("Slot"), VendorSlot);

    static VendorSlotConfig VendorSlot(ContentRow row)
    {
        // The kind of reward decides the kind of card: no reward means random cards, a chest its
        // own card, and anything else the generic one.
        DynamicShopCardConfig card = row.Cell<RewardBlueprint>("Reward") switch
        {
            null => RandomCards(row),
            RewardBlueprintChest chest => new ShopCardChestConfig { ChestType = chest.ChestType },
            var reward => new ShopCardGenericConfig { RewardBlueprint = reward },
        };
        // Set after the switch because all three kinds of card take their cost from the same
        // columns.
        card.Cost = Price(row.Enum<ResourceType>("Currency"), row.Int("Price"));
        return new() { LootTable = Only(new VendorLootTableEntry { CardConfig = card, StackSize = row.Int("Stack", otherwise: -1) }, 100) };
    }

    /// <summary>
    /// Reached only when Reward is empty. If Cards is empty, too, the row sells nothing, and the
    /// fault is reported at Reward.
    /// </summary>
    static ShopCardRandomCardConfig RandomCards(ContentRow row) => new()
    {
        CardType = row.Cell<LootTable<RewardCategory>>("Cards") ?? throw row.Fault("Reward", "nothing is sold here"),
        Amount = row.Count("Amount"),
        PreferredPlayerOwnership = row.Enum<PreferredCardOwnershipType>("Ownership"),
    };

    /// <summary>
    /// Rows are checked only when the caller goes through them. An empty first cell then throws
    /// whichever event was asked for, because each row is read before it is compared.
    /// </summary>
    static IEnumerable<ContentRow> RowsFor<T>(string name, T receiver) where T : struct, Enum
    {
        var table = ContentTable.Load($"Rewards/{name}");
        var column = table.Columns.First();
        return table.Rows.Where(row => receiver.Equals(row.Cell<T?>(column) ?? throw row.Fault(column, "is empty")));
    }
}
