/*
 * Keeps facts about how a reward came about, apart from its contents; saved data relies on the key
 * numbers, and nullable values may be left unset.
 */
using MessagePack;

namespace GameLogic;

[MessagePackObject]
public class RewardMetadata
{
    [Key(0)] public int? MaximumItemPower { get; set; }
    [Key(1)] public bool? PityTimerTriggered { get; set; }
    [Key(2)] public int? ContributorCount { get; set; }
    [Key(3)] public bool IsFakeCompanionReward { get; set; }
    [Key(4)] public bool GuaranteedMint { get; set; }
    [Key(5)] public string DropUdi { get; set; }
    [Key(6)] public bool GuaranteedAncient { get; set; }
}
