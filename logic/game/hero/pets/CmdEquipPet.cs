/*
 * Carries a pet's id and a slot index as a serialized player command.
 */
using MessagePack;

namespace GameLogic;

[UnionKey(78)]
[MessagePackObject]
public class CmdEquipPet : ClientInitiatedPlayerCommand
{
    [Key(6)] public string PetCharacterId { get; set; }
    [Key(7)] public int NewEquippedSlotIdx { get; set; }
}
