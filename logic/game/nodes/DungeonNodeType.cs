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
