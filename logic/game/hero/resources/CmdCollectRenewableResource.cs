/*
 * Carries the type of one resource as a serialized player command.
 */
using MessagePack;

namespace GameLogic;

[UnionKey(4)]
[MessagePackObject]
public class CmdCollectRenewableResource : ClientInitiatedPlayerCommand
{
    [Key(6)] public ResourceType ResourceType { get; set; }
}
