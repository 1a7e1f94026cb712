namespace GameLogic;

/// <summary>A run that has just ended, and what its place may do about it. All of it is repeated by the server.</summary>
public interface IDungeonExit
{
    ActiveDungeonSynced Run { get; }
    PlayerState PlayerState { get; }
    Player Player { get; }
    StaticConfiguration Sc { get; }
    DynamicConfiguration Dc { get; }
    long Timestamp { get; }
    SynchronizedRandom Random { get; }

    /// <summary>Opens a place; the map shows it.</summary>
    void Unlock(DungeonNode node);
    void Unlock(CampaignActInstance act);
    void Gain(ResourceType type, long amount, RewardSourceType source);
}
