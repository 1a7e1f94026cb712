/*
 * Carries the request to open a stashed chest and how to pay.
 */
using MessagePack;

namespace GameLogic;

[UnionKey(139)]
[MessagePackObject]
public partial class CmdConsumeStashChest : ClientInitiatedPlayerCommand
{
    [Key(6)] public CmdConsumeStashChest.UnlockType UnlockTypeResource { get; set; }
}
