using MessagePack;

namespace GameLogic;

[UnionKey(0)]
[MessagePackObject]
public class CmdConsumeReward : ClientInitiatedPlayerCommand
{
    [Key(6)] public int IdxUnclaimedRewards { get; set; } = -1;
    [Key(7)] public int IdxStashedRewards { get; set; } = -1;

    /// <summary>What the player got in place of an entry that he could not use.</summary>
    public class RewardEntryConversionResult
    {
        public int CardDuplicatesConverted { get; init; }
        public List<KeyValuePair<ResourceType, long>> Resources { get; init; }
    }
}
