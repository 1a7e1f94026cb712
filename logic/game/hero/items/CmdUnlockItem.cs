/*
 * Carries an item id and a power as a command.
 */
using MessagePack;

namespace GameLogic;

[UnionKey(161)]
[MessagePackObject]
public class CmdUnlockItem : ClientInitiatedPlayerCommand
{
    [Key(6)] public string ItemId { get; set; }
    [Key(7)] public int Power { get; set; }
}
