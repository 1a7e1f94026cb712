/*
 * Carries a resource type with an amount as a serialized server command.
 */
using MessagePack;

namespace GameLogic;

[UnionKey(42)]
[MessagePackObject]
public class SiCmdRemoveResource : ServerInitiatedPlayerCommand
{
    [Key(8)] public KeyValuePair<ResourceType, long> Resource { get; set; }
}
