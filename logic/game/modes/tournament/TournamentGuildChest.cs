/*
 * Sums each member's best node in one tournament, turns the sum into a chest level and lists the
 * rewards up to that level. AddContribution feeds the sum, and GetRewards reads it. RewardClaimed
 * is only checked here, not set.
 */
using MessagePack;

namespace GameLogic;

/// <summary>What a guild's members have won in one tournament fills one chest, and each of them gets what is in it.</summary>
[MessagePackObject]
public class TournamentGuildChest
{
    [Key(0)] public int TournamentNumber { get; set; }
    [Key(1)] public Dictionary<Guid, TournamentChestContribution> Contributions { get; set; } = [];
    [Key(2)] public ConfigGuildChestGlobalDynamic Configuration { get; set; }

    /// <summary>
    /// Members at nodes 12 and 7 make a total of 19.
    /// </summary>
    public int GetNodeTotals() => Contributions.Values.Sum(member => member.NodesContributed);
    public int GetLevel() => Configuration.GetGuildChestLevel(GetNodeTotals());

    /// <summary>Null for whoever has given nothing.</summary>
    public TournamentChestContribution? GetContribution(Guid player) => Contributions.GetValueOrDefault(player);
    public void RemoveContributor(Guid player) => Contributions.Remove(player);

    public void AddContribution(Guid player, int node)
    {
        if (!Contributions.TryGetValue(player, out var contribution)) Contributions.Add(player, contribution = new());
        // Keeps the best node instead of adding up: nodes 5, 8 and 6 leave 8, so reporting a node
        // twice changes nothing.
        contribution.NodesContributed = Math.Max(contribution.NodesContributed, node);
    }

    /// <summary>What a member gets of the chest. Its items are rare ones.</summary>
    public List<MilestoneReward> GetRewards(Guid player)
    {
        // Both refusals throw, so callers need to check eligibility and the claim beforehand.
        if (GetContribution(player) is not { } contribution) throw new ArgumentException("Player is not eligible for tournament chest rewards");
        if (contribution.RewardClaimed) throw new ArgumentException("Player has already claimed this tournament rewards");

        var level = GetLevel();
        // Rewards are cumulative: level 3 brings those that require 1, 2 and 3.
        List<MilestoneReward> rewards = [.. Configuration.TournamentGuildChestRewards.Where(reward => reward.Requirement <= level).OrderByDescending(static reward => reward.RewardBlueprint.QueltJsonUnion)];
        foreach (var reward in rewards)
            if (reward.RewardBlueprint is RewardBlueprintRandomItem item) item.CustomRarityLootTable = CalculateRarityLootTable();
        return rewards;
    }

    public static LootTable<ItemRarity> CalculateRarityLootTable() => ConfigValues.Weighted((ItemRarity.Rare, 100), (ItemRarity.Legendary, 0));
}
