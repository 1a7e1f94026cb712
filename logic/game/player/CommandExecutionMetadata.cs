using MessagePack;

namespace GameLogic;

/// <summary>How far the player's history of commands has come, and what it adds up to.</summary>
[MessagePackObject]
public class CommandExecutionMetadata
{
    [Key(0)] public int CommandExecutionIndex { get; set; } = -1;
    [Key(1)] public long LastCommandExecutionTimestamp { get; set; }
    [Key(2)] public List<long> CompanionRewardClaimTimestamps { get; set; } = [];
    [Key(3)] public int TotalItemsCrafted { get; set; }
    [Key(4)] public int TotalItemsRecharged { get; set; }
    [Key(5)] public int TotalItemsEmpowered { get; set; }
    [Key(6)] public int TotalItemsRefined { get; set; }
    [Key(7)] public int TotalItemsUnlocked { get; set; }

    public long LastCompanionRewardClaimTimestamp => CompanionRewardClaimTimestamps?.DefaultIfEmpty().Max() ?? 0;
}
