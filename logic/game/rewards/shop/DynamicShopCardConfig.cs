using MessagePack;

namespace GameLogic;

public abstract class DynamicShopCardConfig : UnionBase
{
    [Key(0)] public string Name { get; set; }
    [Key(1)] public KeyValuePair<ResourceType, long> Cost { get; set; }
    [Key(9)] public string Description { get; set; }
}
