/*
 * Describes each kind of decoration by its width, its role as a wall and its chance to appear. One
 * table maps the kinds to their settings, and GetDecoConfig is the way to read it. The settings
 * can only be set while they are created, and each entry serves all markers of its kind.
 */
namespace App;

/// <summary>What may stand on the markers of a room.</summary>
public static class ConfigDecos
{
    public static readonly Dictionary<DungeonDecoCategoryType, DecoConfig> DECO_CONFIGS = new()
    {
        [DungeonDecoCategoryType.NONE] = new(),
        [DungeonDecoCategoryType.FloorDeco1B] = new() { Width = 1, CanBeDestroyed = true },
        [DungeonDecoCategoryType.FloorDeco2B] = new()
        {
            Width = 2, SpawnProbability = 40, TournamentDecoOverride = ConfigValues.Weighted((DungeonDecoCategoryType.NONE, 0), (DungeonDecoCategoryType.TournamentFloorDeco2B, 100)),
        },
        [DungeonDecoCategoryType.Pillar1B] = new() { Width = 1, SpawnProbability = 50 },
        [DungeonDecoCategoryType.Obstacle1B] = new()
        {
            Width = 1, CanBeDestroyed = true, TournamentDecoOverride = ConfigValues.Weighted((DungeonDecoCategoryType.NONE, 0), (DungeonDecoCategoryType.TournamentFlag1B, 100)),
        },
        [DungeonDecoCategoryType.ObstacleSpecial1B] = new() { Width = 1, CanBeDestroyed = true },
        [DungeonDecoCategoryType.WallCorner1B] = new() { Width = 1, IsWall = true, IsRemovableWall = true, IsCornerWall = true },
        [DungeonDecoCategoryType.WallCornerIn1B] = new() { Width = 1, IsWall = true, IsRemovableWall = true, IsCornerWall = true },
        [DungeonDecoCategoryType.WallEntrance2B] = new() { Width = 2, IsWall = true, IsRemovableWall = true, IsEntranceWall = true },
        [DungeonDecoCategoryType.WallCurb1B] = new() { Width = 1, IsWall = true },
        [DungeonDecoCategoryType.WallCurb2B] = new() { Width = 2, IsWall = true },
        [DungeonDecoCategoryType.WallCurbCorner1B] = new() { Width = 1, IsWall = true, IsCornerWall = true },
        [DungeonDecoCategoryType.Wall1B] = new() { Width = 1, IsWall = true, IsRemovableWall = true },
        [DungeonDecoCategoryType.WallT1B] = new() { Width = 1, IsWall = true, IsRemovableWall = true },
        [DungeonDecoCategoryType.WallEnd1B] = new() { Width = 1, IsWall = true, IsRemovableWall = true },
        [DungeonDecoCategoryType.Wall2B] = new() { Width = 2, IsWall = true, IsRemovableWall = true },
        [DungeonDecoCategoryType.TournamentFlag1B] = new() { Width = 1, IsTournamentDeco = true },
        [DungeonDecoCategoryType.TournamentFlag2B] = new() { Width = 2, IsTournamentDeco = true },
        [DungeonDecoCategoryType.TournamentStand1B] = new() { Width = 1, IsTournamentDeco = true, SpawnProbability = 66 },
        [DungeonDecoCategoryType.TournamentFloorDeco2B] = new() { Width = 2, IsTournamentDeco = true },
        [DungeonDecoCategoryType.StrongholdEntrance8B] = new() { Width = 8, IsWall = true, IsEntranceWall = true },
    };

    /// <summary>
    /// Comes from the enum and not from the table, so a new member appears here even before it has
    /// settings.
    /// </summary>
    public static readonly List<DungeonDecoCategoryType> ALL_DUNGEON_DECO_CATEGORY_TYPES = LangUtil.GetEnumValues<DungeonDecoCategoryType>();

    /// <summary>
    /// Throws for a kind without an entry, so a new kind needs one, even an empty one like that of
    /// NONE.
    /// </summary>
    public static DecoConfig GetDecoConfig(DungeonDecoCategoryType type) => DECO_CONFIGS[type];

    /// <summary>
    /// TournamentDecoOverride stays null for kinds that do not set it, so readers must check it
    /// first.
    /// </summary>
    public sealed class DecoConfig
    {
        /// <summary>In blocks.</summary>
        public int Width { get; init; }
        /// <summary>
        /// Also set on every corner and entrance below. Curbs are walls too, but are not marked as
        /// removable.
        /// </summary>
        public bool IsWall { get; init; }

        /// <summary>Left out where it stands back to back with another wall.</summary>
        public bool IsRemovableWall { get; init; }
        /// <summary>
        /// Set for an opening 2 wide and for the stronghold's, 8 wide; only the first is removable
        /// as well.
        /// </summary>
        public bool IsEntranceWall { get; init; }
        public bool IsCornerWall { get; init; }

        /// <summary>Stands only while a tournament runs.</summary>
        public bool IsTournamentDeco { get; init; }
        /// <summary>
        /// In the table this goes only to pieces 1 wide that are not walls.
        /// </summary>
        public bool CanBeDestroyed { get; init; }

        /// <summary>Percent of the markers that are filled.</summary>
        public int SpawnProbability { get; init; } = 100;

        /// <summary>What takes its place in tournaments.</summary>
        public LootTable<DungeonDecoCategoryType> TournamentDecoOverride { get; init; }
    }
}
