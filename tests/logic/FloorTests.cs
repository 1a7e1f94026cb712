/*
 * Loads floors through CmdLoadRoom and checks that they are whole, walkable and repeatable. Load
 * puts a node into a new active dungeon and calls Run, which executes the command and steps frames
 * until its progress is 1. The tests then look at the room: its islands, walls, toys, gates and
 * what can be broken. Whatever the log reports beyond plain entries is gathered in m_faults and
 * fails the next Run. The seed is a static field of the command and must be set before it is
 * executed.
 */
using System.Numerics;
using Engine;
using Binder = GameLogic.Binder;

/// <summary>Floors of every theme and layout, loaded as the game loads them.</summary>
public sealed class FloorTests : IDisposable
{
    readonly List<string> m_faults = [];

    public FloorTests()
    {
        // Subscribed before the start, so that faults of the start itself are gathered as well.
        Log.Written += OnLogged;
        Game.Start();
    }

    /// <summary>
    /// The event is static and would otherwise keep this instance and go on filling its list during
    /// later tests.
    /// </summary>
    public void Dispose() => Log.Written -= OnLogged;

    void OnLogged(LogEntry entry)
    {
        if (entry.Kind != LogKind.Plain) m_faults.Add($"{entry.Text}\n{entry.StackTrace}");
    }

    /// <summary>
    /// A node whose theme, layout and kind are chosen freely, so that a floor can be loaded without
    /// a player or a mode behind it.
    /// </summary>
    sealed class AnyNode(DungeonThemeType theme, DungeonLayoutType layout, DungeonNodeType type = DungeonNodeType.Default) : DungeonNode
    {
        public override DungeonThemeType GetTheme() => theme;
        public override DungeonLayoutType GetDungeonLayout() => layout;
        public override DungeonNodeType GetNodeType() => type;
    }

    /// <summary>Chance may pick any of them on some floor.</summary>
    [Fact]
    public void Tables_name_only_islands_and_blocks_that_there_are()
    {
        // Looks through the default pool of each layout and the pools that single themes put in
        // its place. A missing pool is skipped, and the layout is named with the island so that
        // the failure shows where to look.
        var islands =
            from layout in ConfigDungeons.DUNGEON_LAYOUT_CONFIGS
            from pool in layout.Value.IslandPoolOverrideByTheme.Values.Prepend(layout.Value.IslandPoolDefault)
            where pool != null
            from island in pool.Values.SelectMany(names => names.Entries.ConvertAll(entry => entry.Value))
            where Binder.DungeonIslandResources.GetIslandPrototype(island) == null
            select $"{layout.Key}: {island}";
        var blocks =
            from theme in Enum.GetValues<DungeonThemeType>()
            from block in ConfigThemes.GetThemeConfig(theme).DungeonBlocks.Values.SelectMany(names => names.Keys)
            where !Resources.Exists<Template>(block)
            select block;
        // Both queries run only here. Joined, they show the wrong islands and the wrong blocks in
        // one failure.
        Assert.Empty(islands.Concat(blocks));
    }

    /// <summary>
    /// Replaces the active dungeon, so a room from an earlier call is no longer the active one.
    /// Node, floor and mood must be in place before Run, because the command reads them from there.
    /// </summary>
    Room Load(DungeonNode node, uint seed = 1)
    {
        CmdLoadRoom.DungeonGeneratorRandomSeed = seed;
        var mood = Binder.DungeonMoodResources.GetMood(DungeonMoodType.MoodCastleFrostSea01);
        Binder.GameState.ActiveDungeon = new ActiveDungeon { ActiveDungeonSynced = new ActiveDungeonSynced { Node = node, Floor = 1 }, Mood = mood };
        Run(seamless: false);
        return Binder.GameState.ActiveDungeon.ActiveRoom;
    }

    List<float> Run(bool seamless)
    {
        var progress = new List<float>();
        Binder.CommandProcessor.Execute(new CmdLoadRoom(seamless, progress.Add));
        // Loading is spread over frames, so they are stepped until the last report is 1, at most
        // 200 times. The command must report at least once while it is executed, or there is no
        // last entry to read.
        for (var i = 0; i < 200 && progress[^1] < 1; i++) Host.Step();
        // Checked before the progress, since a fault usually stops the loading and its text says
        // more than a number that is not 1.
        Assert.True(m_faults.Count == 0, string.Join("\n", m_faults));
        Assert.Equal(1, progress[^1]);
        return progress;
    }

    /// <summary>
    /// Seeks a way from the middle of the first island to the middle of each island. A way may end
    /// early, so having points is not enough: the last one must lie within 1 of the goal.
    /// </summary>
    static void AssertWalkable(Room room)
    {
        var walker = new SceneObject().Add<PathAgent>();
        foreach (var island in room.Islands)
        {
            var center = island.GetCenterWorldPt();
            var way = walker.Find(room.Pathfinder, room.Islands[0].GetCenterWorldPt(), center).Points;
            Assert.True(way.Count > 0 && Vector3.Distance(way[^1], center) < 1, $"Nobody reaches {island.Object.Name}.");
        }
        // Whoever appears is moved to the nearest point of the grid. If that is half a unit away
        // or more, the spawnpoint stands on no ground.
        foreach (var spawnpoint in room.CharacterSpawnpoints)
            Assert.True(Vector3.Distance(room.AdjustToNearestGridPoint(spawnpoint.WorldPt), spawnpoint.WorldPt) < 0.5f, $"Nobody can stand at {spawnpoint.WorldPt}.");
    }

    /// <summary>What stands where, relative to the first island.</summary>
    static List<string> Describe(Room room)
    {
        // Positions are taken from here, so two floors are equal even if they were built at
        // different places in the world.
        var origin = room.Islands[0].Tm.Position;
        var parts = new List<string>();
        foreach (var island in room.Islands)
        {
            parts.Add($"{island.Object.Name} {island.Tm.Position - origin} {island.OccupiedLinks.Count}");
            // Markers without a decoration are passed over. Turns are written in whole degrees, so
            // tiny differences of rounding do not count.
            foreach (var marker in island.DecoMarkers)
                if (marker.ActiveDeco.Exists()) parts.Add($"{marker.ActiveDeco.DecoAssetId} {marker.ActiveDeco.Tm.Euler.Y:0}");
        }
        foreach (var block in room.DungeonBlocks) parts.Add($"{block.LoadedChildInstance.Name} {block.LoadedChildInstance.Transform.Euler.Y:0}");
        return parts;
    }

    /// <summary>
    /// Pairs each theme with each layout from the enums themselves, so a new value of either is
    /// tested without a change here.
    /// </summary>
    public static TheoryData<DungeonThemeType, DungeonLayoutType> Floors => new(
        from theme in Enum.GetValues<DungeonThemeType>()
        from layout in Enum.GetValues<DungeonLayoutType>()
        select (theme, layout));

    [Theory]
    [MemberData(nameof(Floors))]
    public void A_generated_floor_is_whole_and_can_be_walked_to_its_end(DungeonThemeType theme, DungeonLayoutType layout)
    {
        // Two seeds, since one lucky floor says little about a generator.
        for (uint seed = 1; seed <= 2; seed++)
        {
            var room = Load(new AnyNode(theme, layout), seed);
            Assert.Equal(ConfigDungeons.GetDungeonLayoutConfig(layout).IslandCount, room.Islands.Count);
            AssertWalkable(room);
        }
    }

    /// <summary>
    /// Needs no player, but has to be injected before a floor can be loaded from it.
    /// </summary>
    static TutorialDungeonNode Tutorial()
    {
        var node = new TutorialDungeonNode { NodeId = "T_N1" };
        node.Inject(null, new DynamicConfiguration(), "v1");
        return node;
    }

    /// <summary>
    /// These floors are not generated but come from a scene with a fixed name, which stands beside
    /// each node. The last two nodes choose theirs by their kind, whatever their theme and layout.
    /// </summary>
    public static TheoryData<DungeonNode, string> FixedFloors => new()
    {
        { new DebugDungeonNode(), "Debug" },
        { Tutorial(), "TutorialFloor1" },
        { new RumbleDungeonNode(), "RumbleArena" },
        { new ChallengeDungeonNode(), "RumbleArena" },
        { new AnyNode(DungeonThemeType.Forge, DungeonLayoutType.Islands, DungeonNodeType.TowerSurvival), "TowerSurvival" },
        { new AnyNode(DungeonThemeType.Jungle, DungeonLayoutType.Islands, DungeonNodeType.BossSurvival), "BossSurvival" },
    };

    [Theory]
    [MemberData(nameof(FixedFloors))]
    public void A_fixed_floor_has_the_places_that_its_mode_needs(DungeonNode node, string scene)
    {
        var room = Load(node);
        Assert.Equal(scene, Scenes.Current);
        AssertWalkable(room);
        Assert.True(room.CharacterSpawnpoints.Count >= 2);
        // Only the tower mode has a point to defend, and only the arena has gates, two of them.
        // Elsewhere ArenaGates is null and not empty.
        Assert.Equal(scene == "TowerSurvival", room.ControlPoint != null);
        Assert.Equal(scene == "RumbleArena" ? 2 : null, room.ArenaGates?.Length);
        if (room.ControlPoint is not { } keep) return;

        // A hero who defends it sees whoever can shoot at a tower.
        var characters = App.Binder.StaticConfig.CharacterDatabase;
        // The longest reach among all champions, so the rule below holds for whoever is sent.
        var reach = characters.GetAllChampionCharacters().Max(id => characters.GetEntry(id).BaseStatsFloat[BaseStatType.AttackRange]);
        // The first two spawnpoints are no towers. A tower 12 away from the middle with a reach of
        // 8 needs a keep with a radius of 20 or more.
        Assert.All(room.CharacterSpawnpoints.Skip(2), tower => Assert.InRange(Vector3.Distance(tower.WorldPt, keep.GetCenterWorldPt()) + reach, 0, keep.GetRadius()));
    }

    /// <summary>What the run does when the rivals meet.</summary>
    [Fact]
    public void Nobody_goes_back_into_the_tunnels_of_an_arena()
    {
        var room = Load(new RumbleDungeonNode());
        // Points a little beside and above the middle of each tunnel, so that the question is
        // whether ground lies beneath them.
        var tunnels = room.Islands.Where(island => island.Object.Name.Contains("Tunnel")).Select(island => island.GetCenterWorldPt() + new Vector3(0.5f, 0.5f, 0.5f)).ToList();
        Assert.Equal((2, true), (tunnels.Count, tunnels.TrueForAll(PhysicsUtil.IsAboveGround)));

        // Closing takes away the ground of the tunnels and their part of the grid. Somebody who is
        // late is therefore moved to a point that still has ground, and the arena itself keeps its
        // own.
        room.CloseArena();
        Assert.DoesNotContain(tunnels, PhysicsUtil.IsAboveGround);
        Assert.All(tunnels, late => Assert.True(PhysicsUtil.IsAboveGround(room.AdjustToNearestGridPoint(late) + Vector3.UnitY)));
        Assert.True(PhysicsUtil.IsAboveGround(room.Islands.First(island => island.Object.Name.Contains("Arena/")).GetCenterWorldPt() + Vector3.UnitY));
    }

    [Fact]
    public void No_toy_stands_inside_another()
    {
        var room = Load(new AnyNode(DungeonThemeType.Castle, DungeonLayoutType.SquareHalls));
        Binder.ToySpawningSystem.RespawnAllToys(room.ActiveDungeon);
        // Without this the test would also pass in a room that has no toys.
        Assert.Contains(room.ActiveToys, toy => toy.Properties.Type == ToyType.Trampoline);
        // The search finds the toy itself and must find nothing else. The radius is a little
        // smaller, so toys may touch.
        Assert.All(room.ActiveToys, toy => Assert.Equal([toy], room.GetToysWithinRadius(toy.Tm.Position, toy.Radius - 0.1f)));
    }

    [Fact]
    public void One_seed_gives_one_floor()
    {
        var node = new AnyNode(DungeonThemeType.Jungle, DungeonLayoutType.SquareHalls);
        // Described at once, because the next Load replaces the room.
        var first = Describe(Load(node, 7));
        Assert.Equal(first, Describe(Load(node, 7)));
        Assert.NotEqual(first, Describe(Load(node, 8)));
    }

    [Fact]
    public void A_floor_that_cannot_be_built_says_which_it_is()
    {
        CmdLoadRoom.DungeonGeneratorRandomSeed = 5;
        // 99 is no theme, so the floor cannot be built. Load is not used here, since it would fail
        // on the very fault that is expected.
        Binder.GameState.ActiveDungeon = new ActiveDungeon { ActiveDungeonSynced = new ActiveDungeonSynced { Node = new AnyNode((DungeonThemeType)99, DungeonLayoutType.Arena) } };
        var load = new CmdLoadRoom(false, null);
        Binder.CommandProcessor.Execute(load);
        for (var i = 0; i < 20; i++) Host.Step();
        Assert.NotNull(load.Fault);
        // Exactly one fault is reported, and it names the theme, layout and seed with which the
        // floor can be built again.
        Assert.Contains("theme 99, layout Arena, seed 5", Assert.Single(Faults.Take()));
    }

    [Fact]
    public void Halls_share_one_wall_and_close_the_entrances_that_lead_nowhere()
    {
        var room = Load(new AnyNode(DungeonThemeType.Castle, DungeonLayoutType.SquareHalls), 3);
        var decos = room.Islands.SelectMany(island => island.DecoMarkers).Where(marker => marker.ActiveDeco.Exists()).ToList();
        var entrances = decos.Where(marker => marker.ActiveDeco.DecoAssetId.Contains("/WallEntrance2B/")).ToList();
        // Places that the plan meant for an entrance but that got a plain wall, because no hall
        // lies behind them.
        var closed = decos.Where(marker => marker.IsEntranceWall && marker.ActiveDeco.DecoAssetId.Contains("/Wall2B/"));

        // One between each two halls, however many entrances their plans have.
        Assert.Equal(room.Islands.Count - 1, entrances.Count);
        Assert.NotEmpty(closed);
        // A point 3 in front of a wall's marker is taken as its edge. Two walls that face each
        // other and share this edge would stand in the same place, so one of them has to be
        // missing.
        foreach (var one in decos.Where(marker => marker.IsWall))
            Assert.DoesNotContain(decos, other => other != one && other.IsWall && other.Direction == DirectionUtils.FlipDirection(one.Direction)
                && other.ActiveDeco.DecoAssetId.Contains("/Wall2B/") && one.ActiveDeco.DecoAssetId.Contains("/Wall2B/")
                && Vector3.Distance(one.Tm.Position + one.Tm.Forward * 3, other.Tm.Position + other.Tm.Forward * 3) < 0.1f);
    }

    [Fact]
    public void The_next_floor_of_a_run_keeps_the_room()
    {
        var room = Load(new AnyNode(DungeonThemeType.Castle, DungeonLayoutType.Arena));
        var (islands, generator, sea) = (room.Islands.ToList(), room.DungeonGeneratorRandom, room.DungeonBackgroundEffect);
        // Set so that it can be seen to be cleared by the next floor.
        room.LastIslandReached = true;
        // Run executes the command in the same room. Exactly these five steps are reported, fewer
        // than a full loading would need if it built the islands again.
        Assert.Equal([0, 0.1f, 0.2f, 0.3f, 1], Run(seamless: true));
        Assert.Same(room, Binder.GameState.ActiveDungeon.ActiveRoom);
        Assert.Equal((islands.Count, generator, sea, false), (room.Islands.Count, room.DungeonGeneratorRandom, room.DungeonBackgroundEffect, room.LastIslandReached));
    }

    [Fact]
    public void A_projectile_can_hit_what_breaks()
    {
        var room = Load(new AnyNode(DungeonThemeType.Castle, DungeonLayoutType.Islands));
        // An obstacle of this category is what can be broken, and the floor must have at least
        // one.
        var box = room.Islands.SelectMany(island => island.DecoMarkers).First(marker => marker.DecoCategoryType == DungeonDecoCategoryType.Obstacle1B).ActiveDeco;
        // The search fills this array and returns how many it found. Only that many entries are
        // valid, so the rest is cut off below.
        var found = new Collider[4];
        var count = Physics.SphereOverlap(box.Tm.Position, 0.1f, Layers.DecoLayerMask, found);
        Assert.Contains(found.Take(count), body => body.Object.Get<DungeonDeco>() == box);
        Assert.False(box.IsBroken);
        box.CurrentHp = 0;
        Assert.True(box.IsBroken);
    }

    [Fact]
    public void What_was_broken_stays_away_when_its_island_is_seen_again()
    {
        var room = Load(new AnyNode(DungeonThemeType.Castle, DungeonLayoutType.Islands), 1);
        var hero = BeginFight(room);
        var boxes = room.Islands[0].DecoMarkers.Where(marker => marker.DecoCategoryType == DungeonDecoCategoryType.Obstacle1B).Select(marker => marker.ActiveDeco).ToList();
        // Breaks one box and leaves the others whole. The test needs at least two on the first
        // island, which seed 1 provides.
        boxes[0].CurrentHp = 0;
        // 500 away the island is out of sight, and the boxes on it are switched off, broken or
        // not. On the way back only the whole ones may return.
        GoTo(hero.PhysicsBody.Tm.Position + new Vector3(500, 0, 0));
        Assert.All(boxes, box => Assert.False(box.Object.ActiveSelf));
        GoTo(room.Islands[0].GetCenterWorldPt());
        Assert.False(boxes[0].Object.ActiveSelf);
        Assert.True(boxes[1].Object.ActiveSelf);

        void GoTo(Vector3 place)
        {
            hero.PhysicsBody.Tm.Position = place;
            // Moving the body is not enough: what is seen is worked out in the frames, so 20 of
            // them, 0.6 seconds, have to pass.
            for (var i = 0; i < 20; i++) Host.Step(0.03f);
        }
    }

    /// <summary>
    /// Turns a loaded room into a running fight with a local hero on the first island. He is in
    /// place before the event is sent, so whoever listens to it finds him there.
    /// </summary>
    static Character BeginFight(Room room)
    {
        var hero = TestRoom.AddTo(room, CharacterType.Hero, 0, 0, team: 0);
        hero.IsLocalPlayerCharacter = true;
        hero.PhysicsBody.Tm.Position = room.Islands[0].GetCenterWorldPt();
        room.ActiveDungeon.CurrentGameplayState = GameplayState.ACTION;
        Binder.EventBus.GameplayStarted(room.ActiveDungeon);
        return hero;
    }

    [Fact]
    public void Nobody_seeks_his_way_through_a_wall_because_it_is_out_of_sight()
    {
        var room = Load(new AnyNode(DungeonThemeType.Castle, DungeonLayoutType.Islands), 3);
        BeginFight(room);
        var grid = room.Pathfinder;
        // Draws the grid as text with a dot for each node that has ground. A node without it has
        // NaN as its height.
        string Ground() => string.Concat(Enumerable.Range(0, grid.Width * grid.Depth).Select(node => float.IsNaN(grid.PositionOf(node).Y) ? ' ' : '.'));
        var before = Ground();
        TestRoom.Steps(100);
        // The hero stays where he is for 100 steps, so whatever is hidden far from him must not
        // open or close a single node.
        Assert.Equal(before, Ground());
    }

    [Fact]
    public void A_weak_device_fills_a_floor_in_several_frames()
    {
        ConfigApp.CheatSimulateDeviceQuality = DeviceQualityType.Low;
        var places = Enumerable.Range(0, 300).Select(_ => new SceneObject().Add<DungeonBlock>()).ToList();
        var waits = 0;
        // Runs the loading by hand without the game. Each MoveNext that returns true is a point at
        // which it would wait for the next frame, so 300 places take three waits.
        for (var load = CmdLoadRoom.RefreshDungeonBlocks(places, DungeonThemeType.Castle, new SynchronizedRandom(1)); load.MoveNext();) waits++;
        Assert.Equal(3, waits);
    }

    [Fact]
    public void A_gate_stays_open_for_the_last_one_inside()
    {
        var gate = Resources.Instantiate("Assets/Dungeon/ArenaGate").GetInChildren<GateWidget>();
        var guests = new[] { Guest(), Guest() };
        foreach (var guest in guests) guest.Transform.Position = new(1, 0.5f, 0);
        Step(1);
        // An open gate has sunk by its whole MoveDistance, so its local height is negative.
        // Closed, it is back at 0.
        Assert.Equal((true, -gate.MoveDistance), (gate.IsOpen, gate.Gate.LocalPosition.Y));
        guests[0].Transform.Position = new(50, 0, 0);
        // Twice the delay passes with one guest still inside, so the delay must not begin when the
        // first one leaves.
        Step(gate.CloseDelay * 2);
        Assert.True(gate.IsOpen);
        guests[1].Transform.Position = new(50, 0, 0);
        // Half of the delay is too short to close it. The next step goes well beyond the rest,
        // which leaves time for the movement too.
        Step(gate.CloseDelay / 2);
        Assert.True(gate.IsOpen);
        Step(gate.CloseDelay * 2);
        Assert.Equal((false, 0), (gate.IsOpen, gate.Gate.LocalPosition.Y));
        gate.CloseAndDisable();
        // Only the widget is switched off. The gate and its collider stay active, so the way
        // remains shut.
        Assert.Equal((false, true), (gate.Object.ActiveSelf, gate.Gate.Object.ActiveInHierarchy && gate.GateCollider.ActiveInHierarchy));

        static SphereCollider Guest() => new SceneObject { Layer = Layers.CHARACTERS }.Add<SphereCollider>();
        static void Step(float seconds)
        {
            // Goes on in frames of 0.03 and may run a little over: one second takes 34 of them.
            for (var time = 0f; time < seconds; time += 0.03f) Host.Step(0.03f);
        }
    }

    /// <summary>
    /// A turn goes to the nearest quarter: 44.4 is still North, and 314.4 is nearer to 270 than to
    /// 360, so it is East. At 90 degrees forward is the x axis, which is West here.
    /// </summary>
    [Theory]
    [InlineData(0, Direction.North)]
    [InlineData(44.4f, Direction.North)]
    [InlineData(90, Direction.West)]
    [InlineData(180, Direction.South)]
    [InlineData(270, Direction.East)]
    [InlineData(314.4f, Direction.East)]
    public void The_worlds_x_axis_points_west(float yaw, Direction direction) =>
        Assert.Equal(direction, DirectionUtils.GetDirectionFromRotation(new SceneObject { Transform = { Euler = new(0, yaw, 0) } }.Transform));
}
