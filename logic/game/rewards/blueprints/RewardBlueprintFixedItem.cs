/*
 * Describes a reward of one particular item; the nullable power settings keep "not set" apart from
 * zero.
 */
using MessagePack;

namespace GameLogic;

[UnionKey(0)]
[MessagePackObject]
public class RewardBlueprintFixedItem : RewardBlueprint
{
    [Key(0)] public string ItemId { get; set; }
    [Key(1)] public int? BasePowerUpgrade { get; set; }
    [Key(2)] public int? OverrideItemMaxDropPower { get; set; }
    [Key(3)] public bool OverrideAncient { get; set; }
}
