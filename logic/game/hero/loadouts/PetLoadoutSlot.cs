/*
 * Pairs the index of a pet slot with a character id, null if empty.
 */
using MessagePack;

namespace GameLogic;

[MessagePackObject]
public class PetLoadoutSlot
{
    [Key(0)] public int PetSlotIdx { get; set; }
    [Key(1)] public string CharacterId { get; set; }
}
