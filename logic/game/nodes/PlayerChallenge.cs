/*
 * Keeps the player's duel arena, the current and earlier opponents, and the duel counts. As an
 * INodeHolder it answers for challenge node ids with its single Node, which Inject builds anew.
 */
using MessagePack;

namespace GameLogic;

[MessagePackObject]
public partial class PlayerChallenge : INodeHolder
{
    [Key(0)] public bool Unlocked { get; set; }
    [Key(1)] public ChallengeDungeonNode Node { get; set; }
    [Key(2)] public PlayerCompanionData? CurrentOpponent { get; set; }
    [Key(3)] public Queue<Guid> PreviousOpponents { get; set; } = [];
    [Key(4)] public PlayerChallenge.ChallengeType DuelType { get; set; }
    [Key(5)] public int CombatDuelsDayNr { get; set; }
    [Key(6)] public long DateLastCombatDuel { get; set; }
    [Key(7)] public int TotalCombatCount { get; set; }
    [Key(8)] public int TotalCombatVictoryCount { get; set; }
    [Key(9)] public int TotalFriendlyCount { get; set; }
    [Key(10)] public int TotalFriendlyVictoryCount { get; set; }
    [Key(11)] public LootTable<RewardBlueprint> OpponentItemsDropTable { get; set; } = new();

    /// <summary>Duels are counted by the device's own day.</summary>
    public static long Today => TimeUtil.ToEpoch(Game.DeviceTime.UtcDateTime.Date);

    /// <summary>
    /// Resets the day's count but leaves DateLastCombatDuel alone, so until a duel updates that
    /// date, further calls reset the count again.
    /// </summary>
    public void CountFromNewDay()
    {
        if (DateLastCombatDuel < Today) CombatDuelsDayNr = 0;
    }

    /// <summary>
    /// Queues only the id; the opponent also remains the current one.
    /// </summary>
    public void AddCurrentOpponentToPrevious()
    {
        if (CurrentOpponent != null) PreviousOpponents.Enqueue(CurrentOpponent.Id);
    }

    bool INodeHolder.Owns(string nodeId) => Udi.IsChallengeNodeUdi(nodeId);
    /// <summary>
    /// The id is not checked here, so callers should ask Owns first.
    /// </summary>
    DungeonNode INodeHolder.GetNode(string nodeId) => Node;

    /// <summary>Each start of the game brings a fresh arena.</summary>
    public void Inject(StaticConfiguration sc, DynamicConfiguration dc)
    {
        // Replaces any node that was loaded, so changes made to it do not outlast the next Inject.
        Node = new() { NodeId = ChallengeDungeonNode.GenerateNodeId(1), Inspected = true, DungeonModifiers = [DungeonModifierType.Rumble], FloorInstances = [new()] };
        Node.Inject(sc, dc, "v1");
    }
}
