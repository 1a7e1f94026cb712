using MessagePack;

namespace GameLogic;

/// <summary>The player was away for so long. Nothing comes of it.</summary>
[UnionKey(1)]
[MessagePackObject]
public class SiCmdReceiveAfkRewards : ServerInitiatedPlayerCommand
{
    [Key(8)] public long AfkSeconds { get; set; }

    protected override object InternalMutate() => null;
}

/// <summary>Others took the player's hero along, and each shares what was found.</summary>
[UnionKey(2)]
[MessagePackObject]
public class SiCmdReceiveCompanionRewards : ServerInitiatedPlayerCommand
{
    /// <summary>Who they were. A single empty id stands for nobody: a first gift from the game itself.</summary>
    [Key(8)] public HashSet<Guid> VuvuziIds { get; set; }

    protected override object InternalMutate()
    {
        var count = VuvuziIds.Count;
        var reward = new Reward
        {
            Source = RewardSourceType.Companion,
            Metadata = { ContributorCount = count, IsFakeCompanionReward = count == 1 && VuvuziIds.Contains(Guid.Empty) },
        };
        foreach (var roll in Dc.Companions.CompanionRewardLootTable.MultiRoll(count, m_random))
            if (roll.Value.Instantiate(Player, Sc, Dc, m_random) is { } share) reward.Combine(share);
        reward.Flatten();
        Player.Rewards.UnclaimedRewards.Add(reward);

        var claims = Player.CommandExecutionMetadata.CompanionRewardClaimTimestamps;
        claims.AddRange(Enumerable.Repeat(Timestamp, count));
        claims.RemoveAll(claim => claim < Timestamp - Dc.Companions.CompanionRewardRestrictionPeriodSeconds);
        return null;
    }
}

/// <summary>Rewards that somebody made by hand.</summary>
[UnionKey(4)]
[MessagePackObject]
public class SiCmdReceiveExternalRewards : ServerInitiatedPlayerCommand
{
    [Key(8)] public List<Reward> Rewards { get; set; }

    protected override object InternalMutate()
    {
        foreach (var reward in Rewards)
        {
            reward.Contents.RemoveAll(entry => entry?.IsKnown(Sc, Dc) != true);
            if (!Enum.IsDefined(reward.Chest)) reward.Chest = ChestType.NONE;
        }
        Player.Rewards.UnclaimedRewards.AddRange(Rewards);
        return Rewards;
    }
}
