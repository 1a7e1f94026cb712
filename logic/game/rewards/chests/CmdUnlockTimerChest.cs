/*
 * Carries the slot of the timer chest to be unlocked.
 */
using MessagePack;

namespace GameLogic;

[UnionKey(11)]
[MessagePackObject]
public class CmdUnlockTimerChest : ClientInitiatedPlayerCommand
{
    [Key(6)] public int SlotIdx { get; set; }
}
