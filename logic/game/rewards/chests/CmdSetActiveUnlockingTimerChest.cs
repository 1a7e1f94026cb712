/*
 * Carries the slot of the timer chest that should start unlocking.
 */
using MessagePack;

namespace GameLogic;

[UnionKey(12)]
[MessagePackObject]
public class CmdSetActiveUnlockingTimerChest : ClientInitiatedPlayerCommand
{
    [Key(6)] public int SlotIdx { get; set; }
}
