/*
 * Carries the id of the cosmetic that the player has looked at.
 */
using MessagePack;

namespace GameLogic;

[UnionKey(101)]
[MessagePackObject]
public class CmdInspectHeroCosmetic : ClientInitiatedPlayerCommand
{
    [Key(6)] public HeroCosmeticId HeroCosmeticId { get; set; }
}
