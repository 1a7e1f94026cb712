using MessagePack;

namespace App;

/// <summary>The chest that a guild fills by clearing tournament nodes together.</summary>
[MessagePackObject]
public class ConfigGuildChestGlobalDynamic
{
    /// <summary>Nodes that each level needs. Levels are numbered from 1 without gaps.</summary>
    [Key(0)] public Dictionary<int, int> GuildChestLevelNodeRequirements { get; set; } = Levels.ToDictionary(row => row.Int("Level"), row => row.Count("Nodes"));

    [Key(1)] public List<MilestoneReward> TournamentGuildChestRewards { get; set; } =
        [.. Levels.Select(row => MilestoneReward.Of(row.Int("Level"), row.Cell<RewardBlueprint>("Reward")))];

    static IReadOnlyList<ContentRow> Levels => ContentTable.Load("Rewards/GuildChest").Rows;

    public int GetGuildChestLevel(int nodeTotal)
    {
        for (var level = GuildChestLevelNodeRequirements.Count; level >= 1; level--)
            if (GuildChestLevelNodeRequirements[level] <= nodeTotal) return level;
        return 0;
    }

    public List<string> Validate() => [];
}
