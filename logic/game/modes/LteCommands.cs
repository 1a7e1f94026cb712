namespace GameLogic;

/// <summary>Opens an event of a timed mode, as soon as its time has come and no other is open.</summary>
public abstract class StartLteCommand : ServerInitiatedPlayerCommand
{
    public abstract LteInstanceTemplate Template { get; }
    public override bool ClearOnMigration => true;

    protected sealed override object InternalMutate()
    {
        if (Template?.HasEnded(Timestamp) == false) Start();
        return null;
    }

    protected abstract void Start();

    /// <summary>One of the places of the event, with what its type needs.</summary>
    protected T Prepare<T>(T node, int floors, params DungeonModifierType[] modifiers) where T : DungeonNode
    {
        node.Inspected = true;
        node.DungeonModifiers.AddRange(modifiers.Where(modifier => modifier != DungeonModifierType.NONE));
        for (var i = 0; i < floors; i++) node.FloorInstances.Add(new());
        return node;
    }
}

/// <summary>Changes the open event after the server has planned it anew. What is over stays as it was.</summary>
public abstract class UpdateLteCommand : ServerInitiatedPlayerCommand
{
    public override bool ClearOnMigration => true;

    protected abstract LteInstanceTemplate Template { get; }

    /// <summary>What tells the picture; null when no event is open.</summary>
    protected abstract Action Update();

    protected sealed override object InternalMutate()
    {
        if (Template?.HasEnded(Timestamp) != false || Update() is not { } announcement) return null;

        Announce(announcement);
        m_cc.TriggerRealtimeConfigurationRefresh = true;
        return null;
    }
}

partial class BasePlayerCommand
{
    /// <summary>What an event's last ranking brings, as one reward.</summary>
    protected void GrantRanking(List<RewardBlueprint> rewards, RewardSourceType source, bool boostsLast = false)
    {
        if (!(rewards?.Count > 0)) return;

        var reward = RewardFactory.InstantiateMultipleBlueprints(rewards, source, Player, Dc, Sc, m_random);
        if (boostsLast)
            reward.Contents = [.. reward.Contents.Where(entry => entry.Category != RewardCategory.Boost), .. reward.Contents.Where(entry => entry.Category == RewardCategory.Boost).Reverse()];
        Player.Rewards.UnclaimedRewards.Add(reward);
    }
}
