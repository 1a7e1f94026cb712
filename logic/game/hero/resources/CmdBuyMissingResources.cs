/*
 * Carries missing amounts by resource type and the purchase context as a serialized command.
 */
using MessagePack;

namespace GameLogic;

[UnionKey(46)]
[MessagePackObject]
public class CmdBuyMissingResources : ClientInitiatedPlayerCommand
{
    [Key(6)] public Dictionary<ResourceType, long> MissingAmounts { get; set; }
    [Key(7)] public OutOfResourcesContext Context { get; set; }
}
