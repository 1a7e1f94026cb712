namespace GameLogic;

/// <summary>Kinds of decoration that level markers ask for; the digit is the width in blocks.</summary>
public enum DungeonDecoCategoryType
{
    NONE = 0,
    FloorDeco1B = 11,
    FloorDeco2B = 12,
    Pillar1B = 20,
    Obstacle1B = 22,
    ObstacleSpecial1B = 23,
    WallCorner1B = 41,
    WallEntrance2B = 42,
    WallCurb1B = 43,
    WallCurbCorner1B = 44,
    WallCurb2B = 46,
    Wall1B = 51,
    WallT1B = 52,
    WallEnd1B = 53,
    Wall2B = 54,
    WallCornerIn1B = 55,
    IslandDeco1B = 56,
    TournamentFlag1B = 74,
    TournamentFlag2B = 75,
    TournamentStand1B = 76,
    TournamentFloorDeco2B = 77,
    StrongholdEntrance8B = 78,
}
