/*
 * Carries the id of one pet as a serialized player command.
 */
using MessagePack;

namespace GameLogic;

[UnionKey(77)]
[MessagePackObject]
public class CmdInspectPet : ClientInitiatedPlayerCommand
{
    [Key(6)] public string PetCharacterId { get; set; }
}
