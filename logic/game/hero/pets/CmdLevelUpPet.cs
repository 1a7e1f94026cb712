/*
 * Carries only a pet's id as a serialized player command.
 */
using MessagePack;

namespace GameLogic;

[UnionKey(79)]
[MessagePackObject]
public class CmdLevelUpPet : ClientInitiatedPlayerCommand
{
    [Key(6)] public string PetCharacterId { get; set; }
}
