/*
 * Carries an item's index and equipped flag as a MessagePack command.
 */
using MessagePack;

namespace GameLogic;

[UnionKey(14)]
[MessagePackObject]
public class CmdInspectItem : ClientInitiatedPlayerCommand
{
    [Key(6)] public int ItemInstanceIdx { get; set; }
    [Key(7)] public bool IsEquipped { get; set; }
}
