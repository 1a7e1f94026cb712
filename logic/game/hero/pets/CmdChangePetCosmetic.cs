/*
 * Carries a pet's character id and the number of the cosmetic it shall wear.
 */
using MessagePack;

namespace GameLogic;

[UnionKey(85)]
[MessagePackObject]
public class CmdChangePetCosmetic : ClientInitiatedPlayerCommand
{
    [Key(6)] public string PetCharacterId { get; set; }
    [Key(7)] public int CosmeticNumber { get; set; }
}
