/*
 * Carries a socket number and the item's index and equipped flag as a command.
 */
using MessagePack;

namespace GameLogic;

[UnionKey(91)]
[MessagePackObject]
public class CmdUnsocketPowerStone : ClientInitiatedPlayerCommand
{
    [Key(6)] public int ItemInstanceIdx { get; set; }
    [Key(7)] public bool ItemIsEquipped { get; set; }
    [Key(8)] public int PowerStoneSlot { get; set; }
}
