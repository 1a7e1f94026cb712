/*
 * Builds the colliders of each decoration from its name. Names combines every theme with the
 * variant counts below, and adds the tournament pieces under a style of their own. Build takes the
 * category out of such a name and lets AddBodies choose the boxes; the variant number has no
 * influence on them. IslandBuilder places the markers for walls so that these boxes line up, so
 * the origin and direction used here have to agree with its AddWall.
 */
using Engine;

namespace GameLogic;

/// <summary>The bodies of all decorations: what one walks around, and what keeps everybody on the floor.</summary>
static class FloorDecos
{
    /// <summary>
    /// In metres. Depth goes from the origin towards negative X, length along positive Z.
    /// </summary>
    const float WallDepth = 1.125f, WallHeight = 2.4f, CurbDepth = 0.5f, CurbHeight = 0.6f, PostLength = 0.9f;

    /// <summary>Low enough to see and shoot over.</summary>
    const float LowThing = 0.25f;

    /// <summary>
    /// How many numbered variants each category has. The counts add up to 35 names for each theme.
    /// </summary>
    static readonly Dictionary<DungeonDecoCategoryType, int> s_variantsOfThemes = new()
    {
        [DungeonDecoCategoryType.FloorDeco1B] = 2,
        [DungeonDecoCategoryType.FloorDeco2B] = 3,
        [DungeonDecoCategoryType.Pillar1B] = 3,
        [DungeonDecoCategoryType.Obstacle1B] = 5,
        [DungeonDecoCategoryType.ObstacleSpecial1B] = 2,
        [DungeonDecoCategoryType.WallCorner1B] = 1,
        [DungeonDecoCategoryType.WallEntrance2B] = 1,
        [DungeonDecoCategoryType.WallCurb1B] = 2,
        [DungeonDecoCategoryType.WallCurbCorner1B] = 1,
        [DungeonDecoCategoryType.WallCurb2B] = 2,
        [DungeonDecoCategoryType.Wall1B] = 3,
        [DungeonDecoCategoryType.WallT1B] = 2,
        [DungeonDecoCategoryType.WallEnd1B] = 2,
        [DungeonDecoCategoryType.Wall2B] = 4,
        [DungeonDecoCategoryType.WallCornerIn1B] = 1,
        [DungeonDecoCategoryType.StrongholdEntrance8B] = 1,
    };

    static readonly Dictionary<DungeonDecoCategoryType, int> s_variantsOfTournaments = new()
    {
        [DungeonDecoCategoryType.TournamentFlag1B] = 2,
        [DungeonDecoCategoryType.TournamentFlag2B] = 2,
        [DungeonDecoCategoryType.TournamentStand1B] = 2,
        [DungeonDecoCategoryType.TournamentFloorDeco2B] = 2,
    };

    static IEnumerable<string> Names =>
        ConfigThemes.ALL_DUNGEON_THEME_TYPES.SelectMany(theme => NamesOf(theme.ToString(), s_variantsOfThemes)).Concat(NamesOf("Tournament", s_variantsOfTournaments));

    /// <summary>
    /// Numbers begin at 1 and have three digits: a count of 2 for FloorDeco1B gives FloorDeco1B-001
    /// and FloorDeco1B-002.
    /// </summary>
    static IEnumerable<string> NamesOf(string style, Dictionary<DungeonDecoCategoryType, int> variants) =>
        from category in variants
        from number in Enumerable.Range(1, category.Value)
        select $"{style}/{category.Key}/{category.Key}-{number:000}";

    /// <summary>Name after theme and category: "Castle/Wall1B/Wall1B-001".</summary>
    [Template("Assets/DungeonDecos/*", Names = nameof(Names))]
    static SceneObject Build(string name)
    {
        // The middle part of the name is the category. Parse throws on an unknown one, but names
        // from NamesOf are made of enum values.
        var category = Enum.Parse<DungeonDecoCategoryType>(name.Split('/')[1]);
        var deco = new SceneObject(name).Add(new DungeonDeco { DecoCategoryType = category, RandomRotationGranularity = TurnsBy(category) }).Object;
        AddBodies(deco, category);
        if (category == DungeonDecoCategoryType.TournamentStand1B)
            for (var seat = 0; seat < 6; seat++)
            {
                // Two seats to a row, each row further back, higher and a little to the side. Seat
                // 3 is in row 1 and lands at (0.05, 0.89, 0.55).
                var row = seat / 2;
                var place = new SceneObject("Seat", deco.Transform).Add<MarkerSpawnPointSpectator>().Tm;
                (place.LocalPosition, place.LocalEuler) = (new(row * 0.55f - 0.5f, row * 0.54f + 0.35f, seat % 2 * 1.1f + row * 0.25f - 0.8f), new(0, -90, 0));
            }
        return deco;
    }

    /// <summary>
    /// Walls, curbs and whatever else is not named get 0. The boxes of walls and curbs lie on one
    /// side of the origin, so a turn about it would swing them off their edge.
    /// </summary>
    static int TurnsBy(DungeonDecoCategoryType category) => category switch
    {
        DungeonDecoCategoryType.Obstacle1B or DungeonDecoCategoryType.ObstacleSpecial1B => 45,
        DungeonDecoCategoryType.FloorDeco2B or DungeonDecoCategoryType.Pillar1B => 90,
        _ => 0,
    };

    static void AddBodies(SceneObject deco, DungeonDecoCategoryType category)
    {
        const float block = DungeonBlock.SNAP_RESOLUTION_METERS;
        // Categories without a case, such as FloorDeco2B and TournamentFlag2B, get no body and
        // block nobody.
        switch (category)
        {
            case DungeonDecoCategoryType.Wall1B or DungeonDecoCategoryType.WallEnd1B: Wall(0, block); break;
            case DungeonDecoCategoryType.Wall2B: Wall(0, 2 * block); break;
            case DungeonDecoCategoryType.WallT1B:
                Wall(0, block);
                // A buttress in front of the wall: 0.4 deeper, and one metre long.
                Add(new(-WallDepth - 0.4f, 0, 1), new(-WallDepth, WallHeight, 2));
                break;
            case DungeonDecoCategoryType.WallCorner1B:
                Wall(0, block);
                // The second arm, along the edge of the previous side. It begins where the depth
                // of the first ends, so the two boxes touch without overlapping.
                Add(new(-block, 0, 0), new(-WallDepth, WallHeight, WallDepth));
                break;
            // A square post of 1.125 by 1.125 that fills the gap where two walls meet around a
            // missing place.
            case DungeonDecoCategoryType.WallCornerIn1B: Wall(0, WallDepth); break;
            case DungeonDecoCategoryType.WallEntrance2B: Posts(2 * block, PostLength); break;
            // Three blocks of wall at each end leave two of the eight open.
            case DungeonDecoCategoryType.StrongholdEntrance8B: Posts(8 * block, 3 * block); break;
            case DungeonDecoCategoryType.WallCurb1B: Curb(block); break;
            case DungeonDecoCategoryType.WallCurb2B: Curb(2 * block); break;
            case DungeonDecoCategoryType.WallCurbCorner1B:
                Curb(block);
                Add(new(-block, 0, 0), new(-CurbDepth, CurbHeight, CurbDepth));
                break;
            case DungeonDecoCategoryType.Pillar1B: Around(0.6f, WallHeight); break;
            case DungeonDecoCategoryType.FloorDeco1B: Around(0.25f, LowThing); break;
            case DungeonDecoCategoryType.Obstacle1B or DungeonDecoCategoryType.ObstacleSpecial1B: Around(0.45f, LowThing); break;
            case DungeonDecoCategoryType.TournamentFlag1B: Around(0.2f, LowThing); break;
        }

        void Wall(float from, float to) => Add(new(-WallDepth, 0, from), new(0, WallHeight, to));
        void Curb(float length) => Add(new(-CurbDepth, 0, 0), new(0, CurbHeight, length));
        void Around(float half, float height) => Add(new(-half, 0, -half), new(half, height, half));

        // Closes both ends of a stretch and leaves the middle open: with a post of 0.9 the gap is
        // the length less 1.8.
        void Posts(float length, float post)
        {
            Wall(0, post);
            Wall(length - post, length);
        }

        // Takes two opposite corners, the lower one first on every axis, or the size would turn
        // negative. All boxes of a decoration share one Body, which the first call makes.
        void Add(Vector3 low, Vector3 high)
        {
            // The decoration itself is on a layer of its own.
            var body = deco.Transform.Find("Body")?.Object ?? new SceneObject("Body", deco.Transform) { Layer = Layers.OBSTACLES };
            var box = body.Add<BoxCollider>();
            (box.Center, box.Size) = ((low + high) / 2, high - low);
        }
    }
}
