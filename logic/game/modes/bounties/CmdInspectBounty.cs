/*
 * Carries the index of the bounty that the client marks as inspected.
 */
using MessagePack;

namespace GameLogic;

[UnionKey(55)]
[MessagePackObject]
public class CmdInspectBounty : ClientInitiatedPlayerCommand
{
    [Key(6)] public int InstanceIdx { get; set; }
}
