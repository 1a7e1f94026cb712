/*
 * Carries the id of the cosmetic to unlock and a text for its source.
 */
using MessagePack;

namespace GameLogic;

[UnionKey(100)]
[MessagePackObject]
public class CmdUnlockHeroCosmetic : ClientInitiatedPlayerCommand
{
    [Key(6)] public HeroCosmeticId HeroCosmeticId { get; set; }
    [Key(7)] public string Source { get; set; }
}
