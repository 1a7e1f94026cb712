/*
 * Carries the index of the bounty that the client asks to complete.
 */
using MessagePack;

namespace GameLogic;

[UnionKey(52)]
[MessagePackObject]
public class CmdCompleteBounty : ClientInitiatedPlayerCommand
{
    [Key(6)] public int InstanceIdx { get; set; }
}
