/*
 * Lists the kinds of dungeon place and maps the farming kinds to the resource they pay. RunKind.Of
 * picks the rules of a run from the same value.
 */
namespace GameLogic;

public enum DungeonNodeType
{
    Default = 0,
    FarmCoins = 1,
    FarmPhysicalShards = 2,
    FarmFireShards = 3,
    FarmFrostShards = 4,
    FarmVoidShards = 5,
    FarmRandomShards = 6,
    Survival = 7,
    TowerSurvival = 8,
    BossSurvival = 9,
}

public static class DungeonNodeTypeUtils
{
    /// <summary>
    /// Default and the survival kinds have no single resource, so they end in NONE.
    /// </summary>
    public static ResourceType GetResourceTypeForNodeType(this DungeonNodeType type) => type switch
    {
        DungeonNodeType.FarmCoins => ResourceType.Coin,
        DungeonNodeType.FarmPhysicalShards => ResourceType.ShardPhysical,
        DungeonNodeType.FarmFireShards => ResourceType.ShardFire,
        DungeonNodeType.FarmFrostShards => ResourceType.ShardFrost,
        DungeonNodeType.FarmVoidShards => ResourceType.ShardVoid,
        DungeonNodeType.FarmRandomShards => ResourceType.ShardRandom,
        _ => ResourceType.NONE,
    };
}
