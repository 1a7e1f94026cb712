/*
 * Reads a plan place by place and builds an island from it as a tree of scene objects. Build runs
 * the steps in order: subfloor, exits, blocks, inner corners, edges and things, and then adds the
 * DungeonIsland, which gathers the results. Blocks and decorations are mostly only markers here,
 * while the subfloor gets real colliders. Walls and exits are worked out side by side: EdgeOf and
 * ExitFrom answer for one place and one side, and the steps walk along that side in the direction
 * of side.Next.
 */
using Engine;

namespace GameLogic;

/// <summary>Turns a ground plan into an island: ground, exits, places for blocks, and places for walls and things.</summary>
public sealed class IslandBuilder
{
    /// <summary>The ground below the blocks, so that nobody falls through the joints between them.</summary>
    public const float SubfloorTop = -0.04f;
    const float SubfloorDepth = 1;
    /// <summary>
    /// How far a thing is moved away from each wall beside it.
    /// </summary>
    const float WallMargin = 0.5f;
    const int Exit = 2, StrongholdExit = 8;

    /// <summary>
    /// Read at the first use and then kept. Two plans of the same name make ToDictionary throw.
    /// </summary>
    static readonly Lazy<Dictionary<string, IslandPlan>> s_plans = new(() => IslandPlan.Load("World/Islands.txt").ToDictionary(plan => plan.Name));

    readonly IslandPlan m_plan;
    readonly SceneObject m_root, m_blocks, m_decos;

    IslandBuilder(IslandPlan plan)
    {
        m_plan = plan;
        m_root = new SceneObject(plan.Name);
        m_blocks = new SceneObject("BLOCKS", m_root.Transform);
        m_decos = new SceneObject("DECOS", m_root.Transform);
    }

    static IEnumerable<string> Names => s_plans.Value.Keys;

    [Template("Assets/DungeonIslands/*", Names = nameof(Names))]
    static SceneObject Build(string name) => Build(s_plans.Value[name]);

    public static SceneObject Build(IslandPlan plan)
    {
        var island = new IslandBuilder(plan);
        island.AddSubfloor();
        island.AddExits();
        island.AddBlocks();
        // Corners first: whether one is left out depends on the walls that stand already.
        island.AddInnerCorners();
        island.AddEdges();
        island.AddThings();
        // Has to come last: DungeonIsland collects links, colliders and markers from its children
        // only once, and could miss what is added later.
        return island.m_root.Add<DungeonIsland>().Object;
    }

    /// <summary>Few large boxes; their common bounds are those of the island.</summary>
    void AddSubfloor()
    {
        // Boxes are found greedily: from the first uncovered place as far right as possible, then
        // down as long as the full width is free. With three places in one row and two below them,
        // the first box takes the three and a second one the two.
        var ground = new SceneObject("GROUND", m_root.Transform) { Layer = Layers.GROUND };
        var covered = new bool[m_plan.Rows, m_plan.Columns];
        for (var row = 0; row < m_plan.Rows; row++)
            for (var column = 0; column < m_plan.Columns; column++)
            {
                if (covered[row, column] || !m_plan.IsGround(row, column)) continue;
                var (right, bottom) = (column, row);
                while (IsFree(row, right + 1)) right++;
                while (Enumerable.Range(column, right - column + 1).All(place => IsFree(bottom + 1, place))) bottom++;
                for (var y = row; y <= bottom; y++)
                    for (var x = column; x <= right; x++) covered[y, x] = true;

                var box = ground.Add<BoxCollider>();
                // PointOf takes halves, so the mean of the first and last place is the middle of
                // the box. Its height is -0.04 - 0.5 = -0.54, which puts the top at -0.04.
                box.Center = m_plan.PointOf((row + bottom) / 2f, (column + right) / 2f) with { Y = SubfloorTop - SubfloorDepth / 2 };
                // Rows run along X and columns along Z. Y is 0 in the first vector so that the
                // block size does not scale the depth.
                box.Size = new Vector3(bottom - row + 1, 0, right - column + 1) * IslandPlan.Block + new Vector3(0, SubfloorDepth, 0);
            }

        // The ground is asked first: neighbours may lie outside the plan, where covered has no
        // entry.
        bool IsFree(int row, int column) => m_plan.IsGround(row, column) && !covered[row, column];
    }

    /// <summary>Two signs of an exit side by side are one exit, as wide as both; eight are that of a stronghold.</summary>
    void AddExits()
    {
        // DungeonIsland finds this object by its name, and the order of its children gives the
        // links their indices.
        var links = new SceneObject("LINKS", m_root.Transform);
        foreach (var side in Sides.All)
            for (var row = 0; row < m_plan.Rows; row++)
                for (var column = 0; column < m_plan.Columns; column++)
                {
                    // Only the first place of an exit returns its width, so each exit gets a
                    // single link.
                    if (ExitFrom(side, row, column) is not (> 0 and var width)) continue;
                    var link = new SceneObject($"Link{side}", links.Transform).Transform;
                    // Half a block outwards to the edge, and along it to the middle of the exit:
                    // half a block for a width of 2, three and a half for 8.
                    link.LocalPosition = m_plan.PointOf(row, column) + (side.Outward + side.Along * (width - 1)) * (IslandPlan.Block / 2);
                    // DungeonIsland reads the direction of a link from this rotation.
                    link.Forward = side.Outward;
                }
    }

    void AddBlocks()
    {
        var covered = new bool[m_plan.Rows, m_plan.Columns];
        for (var row = 0; row < m_plan.Rows; row++)
            for (var column = 0; column < m_plan.Columns; column++)
            {
                if (covered[row, column] || !m_plan.IsGround(row, column)) continue;
                // A big block needs four free places marked as big. In an area two rows high and
                // three columns wide, the first two columns become one big block and the third two
                // small ones.
                var isBig = IsBig(row, column) && IsBig(row, column + 1) && IsBig(row + 1, column) && IsBig(row + 1, column + 1);
                var half = isBig ? 0.5f : 0;
                var block = new SceneObject("Block", m_blocks.Transform).Add<DungeonBlock>();
                // The middle of a big block is the joint of its four places, half a place further
                // in both directions.
                block.Transform.LocalPosition = m_plan.PointOf(row + half, column + half);
                block.BlockType = m_plan.At(row, column).Floor switch
                {
                    IslandPlan.Floor.Bridge => DungeonBlockType.FloorBridge,
                    IslandPlan.Floor.Special => DungeonBlockType.FloorSpecial,
                    _ => isBig ? DungeonBlockType.FloorBig : DungeonBlockType.FloorSmall,
                };
                block.NoObstacles = isBig ? Holds(row, column) || Holds(row, column + 1) || Holds(row + 1, column) || Holds(row + 1, column + 1) : Holds(row, column);
                if (block.BlockType == DungeonBlockType.FloorSpecial) block.Transform.Forward = OuterCorner(row, column).Outward;
                // The place itself is already behind the loop; only the other three could be
                // visited again.
                if (isBig) covered[row, column + 1] = covered[row + 1, column] = covered[row + 1, column + 1] = true;
            }

        bool IsBig(int row, int column) => m_plan.At(row, column).Floor == IslandPlan.Floor.Big && !covered[row, column];
    }

    /// <summary>Four special places make one pond, and each holds a quarter of its bank: from this side to the next.</summary>
    Side OuterCorner(int row, int column)
    {
        // In a pond of two by two, each place has special neighbours on two adjoining sides, which
        // leaves exactly one pair of sides that fits.
        foreach (var side in Sides.All)
            if (!IsSpecial(side) && !IsSpecial(side.Next)) return side;
        // Reached when no two adjoining sides are both free of special places.
        return Side.Far;

        bool IsSpecial(Side side) => m_plan.At(row + side.RowStep(), column + side.ColumnStep()).Floor == IslandPlan.Floor.Special;
    }

    /// <summary>Something stands there, or everybody must pass there.</summary>
    bool Holds(int row, int column) =>
        m_plan.At(row, column).Thing != ' ' || Sides.All.Any(side => !m_plan.IsGround(row + side.RowStep(), column + side.ColumnStep()));

    void AddInnerCorners()
    {
        foreach (var side in Sides.All)
            for (var row = 0; row < m_plan.Rows; row++)
                for (var column = 0; column < m_plan.Columns; column++)
                {
                    if (!m_plan.IsGround(row, column)) continue;
                    var (toRow, toColumn) = (row + side.RowStep(), column + side.ColumnStep());
                    var (backRow, backColumn) = (row + side.Previous.RowStep(), column + side.Previous.ColumnStep());
                    // Both neighbours are ground, so only the place diagonally between them can be
                    // missing.
                    if (!m_plan.IsGround(toRow, toColumn) || !m_plan.IsGround(backRow, backColumn)) continue;
                    // Both calls look at that same diagonal place, from one neighbour each. Only
                    // if it shows a wall to both do two walls meet here and leave a gap to fill.
                    if (EdgeOf(side.Previous, toRow, toColumn) == IslandPlan.Edge.Wall && EdgeOf(side, backRow, backColumn) == IslandPlan.Edge.Wall)
                        AddWall(DungeonDecoCategoryType.WallCornerIn1B, side, row, column);
                }
    }

    void AddEdges()
    {
        foreach (var side in Sides.All)
            for (var row = 0; row < m_plan.Rows; row++)
                for (var column = 0; column < m_plan.Columns; column++)
                {
                    // EdgeOf gives null at an exit, hence OuterEdge. It tells whether the exit
                    // lies in a wall or a curb, and the replacement is chosen to match; at an open
                    // edge no entrance is built.
                    if (ExitFrom(side, row, column) is > 0 and var width && OuterEdge(side, row, column) is var edge and not IslandPlan.Edge.Open)
                        AddWall(width == StrongholdExit ? DungeonDecoCategoryType.StrongholdEntrance8B : DungeonDecoCategoryType.WallEntrance2B, side, row, column).ReplacementDeco =
                            edge == IslandPlan.Edge.Wall ? DungeonDecoCategoryType.Wall2B : DungeonDecoCategoryType.WallCurb2B;
                    // Only the first place of a run has a different edge before it, so AddRun is
                    // called once for a run and not for each of its places.
                    if (EdgeOf(side, row, column) is IslandPlan.Edge.Wall or IslandPlan.Edge.Curb
                        && EdgeOf(side, row - StepRow(side), column - StepColumn(side)) != EdgeOf(side, row, column))
                        AddRun(side, row, column);
                }
    }

    /// <summary>A straight row of walls or curbs, from corner to corner.</summary>
    void AddRun(Side side, int row, int column)
    {
        var edge = EdgeOf(side, row, column);
        var isWall = edge == IslandPlan.Edge.Wall;
        // The count ends by itself, since EdgeOf is null beyond the ground.
        var length = 1;
        while (EdgeOf(side, row + StepRow(side) * length, column + StepColumn(side) * length) == edge) length++;
        var (lastRow, lastColumn) = (row + StepRow(side) * (length - 1), column + StepColumn(side) * (length - 1));
        // The places still to be filled, without the last number. Corners and ends take theirs
        // away from either end before the loop fills what is left.
        var (from, to) = (0, length);

        // Where the previous side has the same edge, the first place is a corner of both. A wall
        // that meets another kind of edge gets an end piece instead, if it is longer than one
        // place.
        if (EdgeOf(side.Previous, row, column) == edge) AddAt(from++, isWall ? DungeonDecoCategoryType.WallCorner1B : DungeonDecoCategoryType.WallCurbCorner1B);
        else if (isWall && length > 1 && EdgeOf(side.Previous, row, column) != null) AddAt(from++, DungeonDecoCategoryType.WallEnd1B);

        // The corner at the other end belongs to the next side.
        if (EdgeOf(side.Next, lastRow, lastColumn) == edge) to--;
        else if (isWall && to - from > 1 && EdgeOf(side.Next, lastRow, lastColumn) != null) AddAt(--to, DungeonDecoCategoryType.WallEnd1B);

        // Walls repeat a pattern of three places, a double piece and a T, with a plain single one
        // at the end if needed; curbs use doubles while two places are left. A wall of eight
        // places between two corners has from 1 and to 7: double, T, double, single. The eighth
        // place is the corner of the next side.
        for (var place = from; place < to;)
        {
            var isPair = to - place >= 2 && (!isWall || (place - from) % 3 == 0);
            AddAt(place, (isWall, isPair) switch
            {
                (true, true) => DungeonDecoCategoryType.Wall2B,
                (true, false) => (place - from) % 3 == 2 && place < to - 1 ? DungeonDecoCategoryType.WallT1B : DungeonDecoCategoryType.Wall1B,
                (false, true) => DungeonDecoCategoryType.WallCurb2B,
                _ => DungeonDecoCategoryType.WallCurb1B,
            });
            place += isPair ? 2 : 1;
        }

        void AddAt(int place, DungeonDecoCategoryType category) => AddWall(category, side, row + StepRow(side) * place, column + StepColumn(side) * place);
    }

    void AddThings()
    {
        var hasCenter = false;
        for (var row = 0; row < m_plan.Rows; row++)
            for (var column = 0; column < m_plan.Columns; column++)
            {
                var thing = m_plan.At(row, column).Thing;
                // A sign off the ground is passed over, even an unknown one.
                if (thing == ' ' || !m_plan.IsGround(row, column)) continue;
                var spot = m_plan.PointOf(row, column) - AwayFromWalls(row, column);
                // What is two blocks wide lies on the joint of four.
                var wide = m_plan.PointOf(row, column) - new Vector3(IslandPlan.Block / 2, 0, IslandPlan.Block / 2);
                switch (thing)
                {
                    case '@':
                        AddObject("Center", m_root, spot).Add<MarkerIsland>();
                        hasCenter = true;
                        break;
                    case 'l': AddThing(DungeonDecoCategoryType.FloorDeco1B, spot); break;
                    case 'm': AddThing(DungeonDecoCategoryType.FloorDeco2B, wide); break;
                    case 'p': AddThing(DungeonDecoCategoryType.Pillar1B, spot); break;
                    case 'b': AddThing(DungeonDecoCategoryType.Obstacle1B, spot); break;
                    case 's': AddThing(DungeonDecoCategoryType.ObstacleSpecial1B, spot); break;
                    case 'e': Resources.Instantiate("Assets/Dungeon/Emblem", m_root.Transform).Transform.LocalPosition = wide; break;
                    case 'f': AddThing(DungeonDecoCategoryType.TournamentFlag2B, wide); break;
                    case 'T':
                        var trampoline = AddObject("Toy", m_root, spot).Add(new MarkerSpawnPointToy { ToyId = nameof(ToyType.Trampoline) });
                        // Points it towards the longest free way; of equal ones, the first in
                        // Sides.All is taken.
                        trampoline.Tm.Forward = Sides.All.MaxBy(side => FreeWay(side, row, column)).Outward;
                        break;
                    // So wide that its defenders see whoever can shoot at its towers.
                    case 'C': AddObject("ControlPoint", m_root, spot).Add(new MarkerControlPoint { Radius = IslandPlan.Block * 5 }); break;
                    // A mistyped sign stops the build here instead of silently leaving something
                    // out.
                    default: throw new InvalidDataException($"content/World/Islands.txt: {m_plan.Name} has a '{thing}', which stands for nothing.");
                }
            }
        // Without the marker, DungeonIsland would fall back to the island's own origin as its
        // centre.
        if (!hasCenter) throw new InvalidDataException($"content/World/Islands.txt: {m_plan.Name} has no centre: mark it with @.");
    }

    /// <summary>How many places one can fly over before something stands in the way.</summary>
    int FreeWay(Side side, int row, int column)
    {
        // Begins with the neighbour, as the place itself holds the trampoline. The edge of the
        // ground ends the count as well.
        var steps = 0;
        while (IsFree(row + side.RowStep() * (steps + 1), column + side.ColumnStep() * (steps + 1))) steps++;
        return steps;

        // The centre mark and the emblem do not end the way; any other thing does.
        bool IsFree(int toRow, int toColumn) => m_plan.IsGround(toRow, toColumn) && m_plan.At(toRow, toColumn).Thing is ' ' or '@' or 'e';
    }

    /// <summary>Marks the middle of a place for great fights; two standards stand behind it.</summary>
    [Template("Assets/Dungeon/Emblem")]
    static SceneObject Emblem()
    {
        var emblem = new SceneObject("Emblem") { Layer = Layers.DECOS };
        foreach (var side in new[] { -1, 1 })
        {
            var standard = new SceneObject("Standard", emblem.Transform) { Layer = Layers.OBSTACLES };
            // The two stand at the same X and mirrored in Z, 9.2 apart.
            standard.Transform.LocalPosition = new Vector3(6.6f, 0, side * 4.6f);
            var box = standard.Add<BoxCollider>();
            (box.Center, box.Size) = (new Vector3(0, 1, 0), new Vector3(0.7f, 2, 0.7f));
        }
        return emblem;
    }

    /// <summary>
    /// Leaves LockRotation alone, unlike AddWall, whose pieces have to keep to their edge.
    /// </summary>
    void AddThing(DungeonDecoCategoryType category, Vector3 spot) => AddObject(category.ToString(), m_decos, spot).Add(new MarkerSpawnPointDeco { DecoCategoryType = category });

    /// <summary>Walls take a part of the places that they stand on.</summary>
    Vector3 AwayFromWalls(int row, int column)
    {
        // One wall gives half a metre, a corner half a metre on both axes, and walls on opposite
        // sides cancel out. Curbs do not count. The caller subtracts the result.
        var outward = Vector3.Zero;
        foreach (var side in Sides.All)
            if (EdgeOf(side, row, column) == IslandPlan.Edge.Wall) outward += side.Outward;
        return outward * WallMargin;
    }

    MarkerSpawnPointDeco AddWall(DungeonDecoCategoryType category, Side side, int row, int column)
    {
        // The outer corner where the place begins on this side. Facing along the side, a piece of
        // several blocks covers the places that follow, which is how the boxes in FloorDecos are
        // laid out.
        var wall = AddObject(category.ToString(), m_decos, m_plan.PointOf(row, column) + (side.Outward - side.Along) * (IslandPlan.Block / 2));
        wall.Transform.Forward = side.Along;
        return wall.Add(new MarkerSpawnPointDeco { DecoCategoryType = category, LockRotation = true });
    }

    static SceneObject AddObject(string name, SceneObject parent, Vector3 spot)
    {
        var added = new SceneObject(name, parent.Transform);
        added.Transform.LocalPosition = spot;
        return added;
    }

    /// <summary>How a place of the ground ends on a side; null where it goes on or an exit is.</summary>
    IslandPlan.Edge? EdgeOf(Side side, int row, int column)
    {
        var (toRow, toColumn) = (row + side.RowStep(), column + side.ColumnStep());
        // Null also for a place that is no ground itself, so callers may ask beyond the ends of a
        // run.
        if (!m_plan.IsGround(row, column) || m_plan.IsGround(toRow, toColumn) || m_plan.IsExit(toRow, toColumn)) return null;
        return OuterEdge(side, row, column);
    }

    /// <summary>
    /// Does not check for ground or exits; that is left to the caller.
    /// </summary>
    IslandPlan.Edge OuterEdge(Side side, int row, int column) => m_plan.EdgeTowards(side, row + side.RowStep(), column + side.ColumnStep());

    /// <summary>The width in blocks of the exit that begins at a place; 0 where none does.</summary>
    int ExitFrom(Side side, int row, int column)
    {
        if (!IsWayOut(0)) return 0;
        // Neighbouring exit places before this one, and those from this one on, itself included.
        var (before, after) = (0, 1);
        while (IsWayOut(-before - 1)) before++;
        while (IsWayOut(after)) after++;
        // Eight in a row are one exit, which belongs to the first of them; the other seven return
        // 0.
        if (before + after == StrongholdExit) return before == 0 ? StrongholdExit : 0;
        // Otherwise they are taken in pairs from the start of the row. Four in a row begin an exit
        // at the first and the third; of three, the last is left over and begins none.
        return before % 2 == 0 && after > 1 ? Exit : 0;

        bool IsWayOut(int steps)
        {
            var (toRow, toColumn) = (row + StepRow(side) * steps, column + StepColumn(side) * steps);
            return m_plan.IsGround(toRow, toColumn) && m_plan.IsExit(toRow + side.RowStep(), toColumn + side.ColumnStep());
        }
    }

    /// <summary>
    /// One step along a side, towards the next one; runs, exits and wall pieces all go this way.
    /// </summary>
    static int StepRow(Side side) => side.Next.RowStep();
    static int StepColumn(Side side) => side.Next.ColumnStep();
}
