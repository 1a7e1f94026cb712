/*
 * Carries a cosmetic's id and a source text as a serialized player command.
 */
using MessagePack;

namespace GameLogic;

[UnionKey(86)]
[MessagePackObject]
public class CmdUnlockPetCosmetic : ClientInitiatedPlayerCommand
{
    [Key(6)] public string CosmeticId { get; set; }
    [Key(7)] public string Source { get; set; }
}
