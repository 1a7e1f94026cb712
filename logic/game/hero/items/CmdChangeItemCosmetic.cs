/*
 * Carries a request to change an item's cosmetic: the item's index, whether it is equipped, and
 * the cosmetic's number.
 */
using MessagePack;

namespace GameLogic;

[UnionKey(49)]
[MessagePackObject]
public class CmdChangeItemCosmetic : ClientInitiatedPlayerCommand
{
    [Key(6)] public int ItemInstanceIdx { get; set; }
    [Key(7)] public bool IsEquipped { get; set; }
    [Key(8)] public int CosmeticNumber { get; set; }
}
