using MessagePack;

namespace App;

/// <summary>The chest that a guild fills by clearing tournament nodes together.</summary>
[MessagePackObject]
public class ConfigGuildChestGlobalDynamic
{
    /// <summary>Nodes that each level needs. Levels are numbered from 1 without gaps.</summary>
    [Key(0)] public Dictionary<int, int> GuildChestLevelNodeRequirements { get; set; } = new()
    {
        [1] = 150, [2] = 300, [3] = 450, [4] = 600, [5] = 750, [6] = 900,
        [7] = 1050, [8] = 1200, [9] = 1350, [10] = 1500, [11] = 3000, [12] = 5000,
    };

    [Key(1)] public List<MilestoneReward> TournamentGuildChestRewards { get; set; } =
    [
        MilestoneReward.Of(1, Give.Gems(10)), MilestoneReward.Of(2, Give.Tokens(15)), MilestoneReward.Of(3, Give.Gems(20)),
        MilestoneReward.Of(4, Give.Gems(20)), MilestoneReward.Of(5, Give.Tokens(25)), MilestoneReward.Of(6, Give.Gems(30)),
        MilestoneReward.Of(7, Give.Gems(30)), MilestoneReward.Of(8, Give.Tokens(35)), MilestoneReward.Of(9, Give.Gems(40)),
        MilestoneReward.RandomItem(10, ItemRarity.Legendary), MilestoneReward.Of(11, Give.Tokens(200)), MilestoneReward.Chest(12, ChestType.Ancient),
    ];

    public int GetGuildChestLevel(int nodeTotal)
    {
        for (var level = GuildChestLevelNodeRequirements.Count; level >= 1; level--)
            if (GuildChestLevelNodeRequirements[level] <= nodeTotal) return level;
        return 0;
    }

    public List<string> Validate() => [];
}
