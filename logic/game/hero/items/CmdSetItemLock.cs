/*
 * Carries an item's index, its equipped flag and a locked state as a command.
 */
using MessagePack;

namespace GameLogic;

[UnionKey(41)]
[MessagePackObject]
public class CmdSetItemLock : ClientInitiatedPlayerCommand
{
    [Key(6)] public int ItemInstanceIdx { get; set; }
    [Key(7)] public bool IsEquipped { get; set; }
    [Key(8)] public bool LockedState { get; set; }
}
