/*
 * Builds a floor by trial: a Draft draws island prototypes, finds a pair of facing exits, moves
 * the prototype there and commits a copy if its bounds are free. One of three strategies steers
 * the Draft by layout type, and GenerateDungeon starts over when a strategy gets stuck. Tournament
 * stands are added as markers once the islands are settled. The order of random draws is part of
 * the result, so moving or adding a draw changes the floor that a seed gives. The other public
 * methods measure the finished islands and fit the path grid to them.
 */
using Engine;

namespace GameLogic;

/// <summary>
/// Lays out a floor: takes islands from the pool of its layout and joins them exit to exit. It draws only whole numbers
/// from the room's seeded source, so one seed gives one floor.
/// </summary>
public static class DungeonGenerator
{
    const int Attempts = 10, Tries = 11, BridgeTries = 41;

    /// <summary>How far islands may reach into one another: they do at their joints.</summary>
    const float Slack = 0.51f;

    const float StandRadius = 0.75f, StandDistance = 3, StandDepth = 0.25f, StandGap = 1;

    /// <summary>
    /// Shared by all overlap queries and overwritten by each; just the returned count is read.
    /// </summary>
    static readonly Collider[] s_collisionResult = new Collider[16];

    public static void GenerateDungeon(
        DungeonLayoutType layoutType, DungeonThemeType theme, bool isTournamentActive, int numIslands, Transform layoutRoot,
        List<DungeonIsland> randomGeneratedIslands, IRandom rand)
    {
        // The random source is not rewound between attempts, so each one goes on with new draws
        // and can lay out another floor.
        for (var attempt = 0; attempt < Attempts; attempt++)
        {
            randomGeneratedIslands.Clear();
            var floor = new Draft(layoutType, theme, numIslands, layoutRoot, randomGeneratedIslands, rand);
            var isWhole = layoutType switch
            {
                DungeonLayoutType.Islands => TryRoomsAndBridges(floor),
                DungeonLayoutType.SquareHalls => TryHalls(floor),
                _ => TryDefault(floor),
            };
            if (isWhole) break;
            // The last attempt is kept even when it is too short, so callers may get fewer islands
            // than numIslands. Earlier failures are destroyed here, before Clear at the top of the
            // loop drops the references to them.
            if (attempt == Attempts - 1) Log.Warning($"A floor has {randomGeneratedIslands.Count} of {numIslands} islands: theme {theme}, layout {layoutType}, seed {rand.GetSeed()}.");
            else foreach (var island in randomGeneratedIslands) island.Object.DestroyNow();
        }
        if (isTournamentActive) InsertTournamentStands(randomGeneratedIslands, rand);
    }

    /// <summary>The nodes of the grid lie over all islands.</summary>
    public static void ResetAstarGridGraphToCoverIslands(PathGrid grid, List<DungeonIsland> islands)
    {
        if (!grid.Exists()) return;
        var bounds = CalculateIslandBounds(islands);
        grid.NodeSize = 0.75f;
        // NodeSize has to be set first, as the counts divide by it. The cast drops the fraction:
        // 100 units at 0.75 give 133 nodes.
        grid.Resize(bounds.Center, (int)(bounds.Size.X / grid.NodeSize), (int)(bounds.Size.Z / grid.NodeSize));
    }

    public static Bounds CalculateIslandBounds(List<DungeonIsland> islands)
    {
        var bounds = Bounds.Empty;
        foreach (var island in islands) bounds = bounds.Union(island.Bounds);
        // An empty list gives default bounds instead of Bounds.Empty.
        return islands.Count == 0 ? default : bounds;
    }

    public static bool BoundsIntersectsWithAnIsland(Bounds bounds, List<DungeonIsland> islands)
    {
        foreach (var island in islands)
            if (AreTouching(bounds, island.Bounds)) return true;
        return false;
    }

    /// <summary>Any island after any other.</summary>
    static bool TryDefault(Draft floor)
    {
        while (!floor.IsComplete)
        {
            var isPlaced = false;
            for (var i = 0; i < Tries && !isPlaced; i++)
            {
                var next = floor.Choose(null);
                // The first island has no anchor and is committed untested. Later ones test a
                // single joint per try; a failed try draws another island and another order of
                // exits.
                isPlaced = floor.Anchor == null ? floor.Commit(next) : floor.FindJoint(next, default) is { } joint && floor.TryPlace(next, joint);
            }
            if (!isPlaced) return false;
        }
        return true;
    }

    /// <summary>Rooms, each joined to the next by a bridge. The way turns more often than it goes straight on.</summary>
    static bool TryRoomsAndBridges(Draft floor)
    {
        var type = DungeonIslandType.RoomSmall;
        var travel = Direction.UNSPECIFIED;
        DungeonIsland fallback = null;
        while (!floor.IsComplete)
        {
            var isPlaced = false;
            // The room before the bridge while a room is being placed; setting it to null below
            // allows the step back just once per island.
            var beforeBridge = fallback;
            for (var i = 1; i <= BridgeTries && !isPlaced; i++)
            {
                var next = floor.Choose(type);
                if (floor.Anchor == null) isPlaced = floor.Commit(next);
                else if (floor.FindJoint(next, travel) is { } joint)
                {
                    isPlaced = floor.TryPlace(next, joint);
                    // TryPlace has made the new room the anchor, so joint.Link is read from that
                    // room. Its joined exit faces back along the way: an exit facing South means
                    // the way went North.
                    if (isPlaced && type != DungeonIslandType.Bridge) travel = DirectionUtils.FlipDirection(DirectionUtils.GetDirectionFromRotation(floor.Anchor.GetLink(joint.Link)));
                    if (isPlaced || type == DungeonIslandType.Bridge || beforeBridge == null) continue;

                    // There is no room behind the bridge: it ends in the air, and the way goes on from the room before it.
                    (floor.Anchor, beforeBridge, i) = (beforeBridge, null, 1);
                }
            }
            if (!isPlaced) return false;
            // Just rooms are remembered, so fallback is still the room before the bridge when the
            // next room is due.
            if (type != DungeonIslandType.Bridge) fallback = floor.Anchor;
            type = type == DungeonIslandType.RoomSmall ? DungeonIslandType.Bridge : DungeonIslandType.RoomSmall;
        }
        return true;
    }

    /// <summary>Rows of halls, to and fro.</summary>
    static bool TryHalls(Draft floor)
    {
        var goEast = MathUtil.Proc0100(50, floor.Rand);
        var goSouth = MathUtil.Proc0100(50, floor.Rand);
        var inRow = 0;
        while (!floor.IsComplete)
        {
            // Rolled anew for each island, so the row's end can shift while it is being laid. If 4
            // comes up each time, inRow 0 to 3 lie along the row, inRow 4 steps sideways, and then
            // the count restarts in the opposite direction.
            var length = floor.Rand.Range(4, 6);
            var isInRow = inRow < length;
            var primary = isInRow ? goEast ? Direction.East : Direction.West : goSouth ? Direction.South : Direction.North;
            var isPlaced = false;
            for (var i = 0; i < Tries * 2 && !isPlaced; i++)
            {
                var next = floor.Choose(null);
                // The first 11 tries accept just the primary direction; the next 11 allow the
                // other three as well, so that a blocked row can bend instead of failing the
                // floor.
                if (floor.Anchor == null) isPlaced = floor.Commit(next);
                else isPlaced = TryDirections(floor, next, primary, isRelaxed: i >= Tries);
            }
            if (!isPlaced) return false;

            if (++inRow <= length) continue;
            inRow = 0;
            goEast ^= MathUtil.Proc0100(100, floor.Rand);
        }
        return true;
    }

    /// <summary>
    /// Unlike FindJoint, this tests each fitting exit of the anchor until one leaves room for the
    /// island.
    /// </summary>
    static bool TryDirections(Draft floor, DungeonIsland next, Direction primary, bool isRelaxed)
    {
        var directions = ListPool<Direction>.Get();
        var links = ListPool<int>.Get();
        directions.Add(primary);
        if (isRelaxed)
        {
            var (first, second) = primary is Direction.East or Direction.West ? (Direction.North, Direction.South) : (Direction.East, Direction.West);
            // The two sideways directions swap places by chance, so that neither is always listed
            // first; the way back is added last.
            if (!MathUtil.Proc0100(50, floor.Rand)) (first, second) = (second, first);
            directions.Add(first);
            directions.Add(second);
            directions.Add(DirectionUtils.FlipDirection(primary));
        }
        floor.Anchor.GetFreeLinkIndicesInRandomOrder(directions, floor.Rand, links);
        var isPlaced = false;
        foreach (var anchorLink in links)
        {
            var link = next.GetRandomFreeLinkIndex(floor.FacingAnchor(anchorLink), floor.Rand);
            isPlaced = link >= 0 && floor.TryPlace(next, new(anchorLink, link));
            // Must stop here: a successful TryPlace has replaced the anchor, and the remaining
            // indices belong to the old one. Breaking rather than returning also lets both lists
            // go back to their pools.
            if (isPlaced) break;
        }
        ListPool<int>.Return(links);
        ListPool<Direction>.Return(directions);
        return isPlaced;
    }

    /// <summary>Places for spectators outside of straight walls, where there is neither ground nor anything else.</summary>
    static void InsertTournamentStands(List<DungeonIsland> islands, IRandom rand)
    {
        var chance = ConfigDecos.GetDecoConfig(DungeonDecoCategoryType.TournamentStand1B).SpawnProbability;
        foreach (var island in islands)
            for (var i = 0; i < island.DecoMarkers.Count; i++)
            {
                var wall = island.DecoMarkers[i];
                if (wall.DecoCategoryType is not (DungeonDecoCategoryType.Wall1B or DungeonDecoCategoryType.WallCurb1B) || !MathUtil.Proc0100(chance, rand)) continue;
                if (FindStandSpot(wall, islands) is not { } spot) continue;

                var stand = new SceneObject("TournamentStand", island.DecoMarkers[0].Tm.Parent ?? island.Tm);
                // The facing set next is square to the offset from the wall: an offset of (3,
                // -0.25, 0) gives a forward of (0, 0, 3).
                stand.Transform.Position = spot;
                // Who sits there looks over the wall.
                stand.Transform.Rotation = Rotations.Look(Vector3.Cross(spot - wall.Tm.Position, Vector3.UnitY) with { Y = 0 });
                island.DecoMarkers.Add(stand.Add(new MarkerSpawnPointDeco { DecoCategoryType = DungeonDecoCategoryType.TournamentStand1B }));
            }
    }

    static Vector3? FindStandSpot(MarkerSpawnPointDeco wall, List<DungeonIsland> islands)
    {
        // The right side first, then the left. For a wall at (10, 0, 4) whose right is (1, 0, 0),
        // the spots are (13, -0.25, 4) and (7, -0.25, 4); null when neither is free.
        for (var side = 1; side >= -1; side -= 2)
        {
            var spot = wall.Tm.Position + wall.Tm.Right * (StandDistance * side) - new Vector3(0, StandDepth, 0);
            if (Physics.SphereOverlap(spot, StandRadius, Layers.GroundLayerMask, s_collisionResult) == 0 && !IsNearDeco(spot, islands)) return spot;
        }
        return null;
    }

    static bool IsNearDeco(Vector3 spot, List<DungeonIsland> islands)
    {
        foreach (var island in islands)
            foreach (var marker in island.DecoMarkers)
                if (Vector3.Distance(marker.Tm.Position, spot) < StandGap) return true;
        return false;
    }

    static bool AreTouching(Bounds a, Bounds b)
    {
        // Shrinks just the first box, by 0.255 at each face. If it ends at X 10, it is tested as
        // ending at 9.745: a neighbour starting at 9.8 passes, one starting at 9.7 touches. The
        // boxes must meet on all three axes to count.
        var half = new Vector3(Slack / 2);
        var (min, max) = (a.Min + half, a.Max - half);
        return min.X <= b.Max.X && max.X >= b.Min.X && min.Y <= b.Max.Y && max.Y >= b.Min.Y && min.Z <= b.Max.Z && max.Z >= b.Min.Z;
    }

    /// <summary>One exit of the last island and one of the next, facing each other.</summary>
    readonly record struct Joint(int AnchorLink, int Link);

    /// <summary>A floor while it is laid out. New islands join the anchor: as a rule, the last one.</summary>
    sealed class Draft(
        DungeonLayoutType layout, DungeonThemeType theme, int numIslands, Transform root, List<DungeonIsland> islands, IRandom rand)
    {
        readonly Dictionary<DungeonIslandType, LootTable<string>> m_pool = ConfigDungeons.GetDungeonLayoutConfig(layout).GetIslandPool(theme);

        public IRandom Rand => rand;
        public DungeonIsland Anchor { get; set; }
        /// <summary>
        /// The list is the caller's own, and Commit adds to it, which is what ends the strategies'
        /// loops.
        /// </summary>
        public bool IsComplete => islands.Count >= numIslands;

        /// <summary>One of a type, or of any type.</summary>
        public DungeonIsland Choose(DungeonIslandType? type)
        {
            // The pool must hold each type a strategy asks for: rooms and bridges need RoomSmall
            // and Bridge. A missing type or prototype throws out of GenerateDungeon and is not
            // retried.
            var table = m_pool[type ?? LangUtil.GetRandomKeyFromDict(m_pool, rand)];
            var id = table.Roll(rand)?.Value;
            return Binder.DungeonIslandResources.GetIslandPrototype(id)
                ?? throw new InvalidDataException($"content/World/DungeonLayouts.json wants the island {id} for {layout}, which Islands.txt does not have.");
        }

        /// <summary>
        /// The direction an exit must have to meet this one: an anchor exit facing East needs one
        /// facing West.
        /// </summary>
        public Direction FacingAnchor(int anchorLink) => DirectionUtils.FlipDirection(DirectionUtils.GetDirectionFromRotation(Anchor.GetLink(anchorLink)));

        /// <summary>The first exit of the anchor that the island can join. Exits in the direction of travel are mostly passed over.</summary>
        public Joint? FindJoint(DungeonIsland next, Direction travel)
        {
            var links = ListPool<int>.Get();
            Anchor.GetFreeLinkIndicesInRandomOrder(rand, links);
            Joint? found = null;
            foreach (var anchorLink in links)
            {
                var facing = FacingAnchor(anchorLink);
                // The roll comes last, so it is drawn just for an exit that leads straight on;
                // testing it earlier would change the floors of existing seeds.
                if (travel != Direction.UNSPECIFIED && facing == DirectionUtils.FlipDirection(travel) && MathUtil.Proc0100(75, rand)) continue;
                // A negative index means that the island has no free exit facing that way.
                if (next.GetRandomFreeLinkIndex(facing, rand) is not (>= 0 and var link)) continue;
                found = new(anchorLink, link);
                break;
            }
            ListPool<int>.Return(links);
            return found;
        }

        public bool TryPlace(DungeonIsland next, Joint joint)
        {
            // Tries the spot with the shared prototype itself, so nothing has to be created for a
            // failed try. It is reset first because the shift is measured from the origin: an
            // anchor exit at (12, 0, 6) and an own exit at (-3, 0, 0) move it by (15, 0, 6).
            // Height is left out, which keeps islands level.
            next.Tm.Rotation = Quaternion.Identity;
            next.Tm.Position = Vector3.Zero;
            next.Tm.TranslateInWorld((Anchor.GetLink(joint.AnchorLink).Position - next.GetLink(joint.Link).Position) with { Y = 0 });
            // The bounds are measured while the prototype is active; it is inactive again before
            // the next trial.
            next.Object.ActiveSelf = true;
            next.RefreshBounds();
            next.Object.ActiveSelf = false;
            return !BoundsIntersectsWithAnIsland(next.Bounds, islands) && Commit(next, joint);
        }

        /// <summary>
        /// Always true, so that TryPlace and the strategies can use it as their result. Without a
        /// joint, as for the first island, no exits are occupied.
        /// </summary>
        public bool Commit(DungeonIsland prototype, Joint? joint = null)
        {
            // Loaded by the prototype's object name, which must therefore match its asset name.
            var island = Resources.Instantiate<DungeonIsland>($"{DungeonIslandResources.Folder}/{prototype.Object.Name}", root);
            (island.Tm.Position, island.Tm.Rotation) = (prototype.Tm.Position, prototype.Tm.Rotation);
            island.TryInitialize();
            island.Object.Name = $"{prototype.Object.Name}_{islands.Count}";
            island.Type = prototype.Type;
            island.RefreshBounds();
            if (joint is { } joined)
            {
                // Done before Anchor moves on to the new island. Occupying both ends keeps later
                // searches from using these exits again.
                Anchor.OccupyLink(joined.AnchorLink);
                island.OccupyLink(joined.Link);
            }
            islands.Add(island);
            Anchor = island;
            return true;
        }
    }
}
