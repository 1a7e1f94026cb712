using MessagePack;

namespace GameLogic;

partial class EventBus
{
    /// <summary>The player himself knows now that his guild is another one, or none.</summary>
    public partial void GuildChanged();
}

/// <summary>The player has come into a guild or out of one. Whoever has none loses what he did for the guild's stronghold.</summary>
[UnionKey(13)]
[MessagePackObject]
public class SiCmdChangeGuild : ServerInitiatedPlayerCommand
{
    [Key(8)] public Guid NewGuildId { get; set; }
    [Key(9)] public Guid OldGuildId { get; set; }

    protected override object InternalMutate()
    {
        if (NewGuildId == Guid.Empty) Player.Strongholds.CurrentStronghold?.BeginAnew();
        Player.GuildHistory.JoinNewGuild(NewGuildId, Timestamp);
        Announce(Binder.EventBus.GuildChanged);
        return null;
    }
}

/// <summary>Opens the chest that the guild has filled in a tournament.</summary>
[UnionKey(10)]
[MessagePackObject]
public class SiCmdResolveGuildChest : ServerInitiatedPlayerCommand
{
    [Key(8)] public int TournamentNumber { get; set; }
    [Key(9)] public List<RewardBlueprint> GuildChestRewards { get; set; }
    [Key(10)] public int NodesCompleted { get; set; }
    [Key(11)] public int ChestLevel { get; set; }

    protected override object InternalMutate()
    {
        if (GuildChestRewards is null or []) return null;

        Track(() => TrackingEvent.CreateReceiveGuildchest(ChestLevel));
        var joined = new Reward { Source = RewardSourceType.GuildChest };
        foreach (var blueprint in PromotionValidator.FindKnown(GuildChestRewards, Sc, Dc))
        {
            if (blueprint.Instantiate(Player, Sc, Dc, m_random) is not { } reward) continue;

            if (reward.IsWrappedInsideChest)
            {
                reward.Source = RewardSourceType.GuildChest;
                Player.Rewards.UnclaimedRewards.Add(reward);
            }
            else joined.Combine(reward);
        }
        joined.Flatten();
        Player.Rewards.UnclaimedRewards.Add(joined);
        return null;
    }
}
