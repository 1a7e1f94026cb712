/*
 * Holds amounts and renewal timestamps by resource type, in separate maps. Indexing a missing type
 * throws.
 */
using MessagePack;

namespace GameLogic;

[MessagePackObject]
public class ResourceInventory
{
    [Key(0)] public Dictionary<ResourceType, long> ResourceAmounts { get; set; } = [];
    [Key(1)] public Dictionary<ResourceType, long> RenewableResourceTimestamps { get; set; } = [];
    [Key(2)] public Dictionary<short, long> SecretPoints { get; set; } = [];
}
