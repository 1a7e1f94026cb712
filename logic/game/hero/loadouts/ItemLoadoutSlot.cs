/*
 * Pairs the uid of an item slot with that of its item; either may be null.
 */
using MessagePack;

namespace GameLogic;

[MessagePackObject]
public class ItemLoadoutSlot
{
    [Key(0)] public int? ItemSlotUid { get; set; }
    [Key(1)] public int? ItemInstanceUid { get; set; }
}
