/*
 * Carries a cosmetic id and a source text as a command.
 */
using MessagePack;

namespace GameLogic;

[UnionKey(50)]
[MessagePackObject]
public class CmdUnlockItemCosmetic : ClientInitiatedPlayerCommand
{
    [Key(6)] public string CosmeticId { get; set; }
    [Key(7)] public string Source { get; set; }
}
