/*
 * Carries from the server how many seconds the player was away.
 */
using MessagePack;

namespace GameLogic;

[UnionKey(1)]
[MessagePackObject]
public class SiCmdReceiveAfkRewards : ServerInitiatedPlayerCommand
{
    [Key(8)] public long AfkSeconds { get; set; }
}
