/*
 * Stores one perk of an item as plain data. ItemInventory sets IsLocked on ancient perks when a
 * stronger one of the same type is worn.
 */
using MessagePack;

namespace GameLogic;

[MessagePackObject]
public class PerkInstance
{
    [Key(0)] public PerkType Type { get; set; }
    [Key(1)] public int BaseModifier { get; set; }
    [Key(2)] public int BonusModifier { get; set; }
    [Key(3)] public BlacksmithEventType SourceAsBlacksmithEventExclusive { get; set; }
    [Key(4)] public bool IsReforgeExclusive { get; set; }
    [Key(5)] public bool IsLocked { get; set; }
}
