/*
 * Carries a power stone type, a socket number and the item they concern, by index and equipped
 * flag.
 */
using MessagePack;

namespace GameLogic;

[UnionKey(90)]
[MessagePackObject]
public class CmdSocketPowerStone : ClientInitiatedPlayerCommand
{
    [Key(6)] public int ItemInstanceIdx { get; set; }
    [Key(7)] public bool ItemIsEquipped { get; set; }
    [Key(8)] public ResourceType PowerStone { get; set; }
    [Key(9)] public int PowerStoneSlot { get; set; }
}
