/*
 * Sets up a playable room without a picture and tests how a room finds characters, free spots and
 * ways. The TestRoom constructor starts the game, makes its room the active one in the global
 * Binder, lays the ground and scans the path grid, and only then can characters be added. Add puts
 * a bare character straight into the room's list, while Spawn goes through the game's own command.
 * Time stands still until Steps or Cast moves it. RoomTests places a hero of team 0 at the origin
 * and asks the room about the team 1 characters around it.
 */
using System.Numerics;
using Engine;
using Binder = GameLogic.Binder;

/// <summary>A room with ground, a grid and whoever a test puts there, in a game that runs without a picture.</summary>
public sealed class TestRoom
{
    public TestRoom(float halfSize = 20)
    {
        Game.Start();
        Room.ActiveDungeon = Binder.GameState.ActiveDungeon = new ActiveDungeon
        {
            ActiveDungeonSynced = new() { Node = new DebugDungeonNode(), Floor = 1 },
            ActiveRoom = Room,
            CurrentGameplayState = GameplayState.ACTION,
        };
        // Only those whom a test calls.
        Binder.EncounterSystem.EncountersPaused = true;
        // The box is 1 high with its centre at -0.5, so its top lies at height 0, where AddTo
        // places characters.
        Box(Layers.GROUND, new Vector3(0, -0.5f, 0), new Vector3(halfSize * 2, 1, halfSize * 2));
        Room.Pathfinder = new SceneObject().Add<PathGrid>();
        (Room.Pathfinder.GroundLayers, Room.Pathfinder.ObstacleLayers) = (Layers.GroundLayerMask, Layers.ObstacleLayerMask);
        // The cast rounds down: the default room is 40 wide, and 40 / 0.75 gives 53 cells a side.
        Room.Pathfinder.Resize(Vector3.Zero, (int)(halfSize * 2 / 0.75f), (int)(halfSize * 2 / 0.75f));
        // Comes last, because the scan needs the ground, the layer masks and the size set above.
        Room.Pathfinder.Scan();
    }

    public Room Room { get; } = new();

    public static BoxCollider Box(int layer, Vector3 at, Vector3 size)
    {
        var box = new SceneObject { Layer = layer }.Add<BoxCollider>();
        (box.Transform.Position, box.Size) = (at, size);
        return box;
    }

    /// <param name="id">The player's own hero is "Hero001".</param>
    public Character Add(CharacterType type, float x, float z, int team = 1, float yaw = 0, string id = null) => AddTo(Room, type, x, z, team, yaw, id);

    public static Character AddTo(Room room, CharacterType type, float x, float z, int team = 1, float yaw = 0, string id = null)
    {
        // A type without a case of its own becomes a zombie, so a test that needs another creature
        // has to pass its id.
        id ??= type switch { CharacterType.Hero => "Hero001", CharacterType.Champion => "BatChampion001", _ => "Zombie001" };
        var character = Character.On(new SceneObject().Add<PhysicsBody>());
        (character.CharacterType, character.Team, character.TimeOfSpawn) = (type, team, Engine.Time.FixedNow);
        // The id decides, not the type. Hero001 shares the player's own instance, so what a test
        // changes on one shows on the other; everyone else gets a new instance.
        character.CharacterInstance = id == "Hero001" ? Binder.GameState.Player.Characters.ActiveCharacter : Instance(id);
        (character.PhysicsBody.Tm.Position, character.PhysicsBody.Tm.Euler) = (new Vector3(x, 0, z), new Vector3(0, yaw, 0));
        PathingSystem.SetRules(character);
        character.AssignToDefaultLayer();
        // From here on the room's searches and counts include the character.
        room.ActiveCharacters.Add(character);
        return character;
    }

    /// <summary>Unlike those who are only added, it has a mind of its own.</summary>
    public static Character Spawn(string id, CharacterType type, Vector3 at, Character owner = null) => CmdSpawnCharacter.ExecuteStatic(new()
    {
        CharacterTemplate = App.Binder.StaticConfig.CharacterDatabase.GetEntry(id), SpawnWorldPos = at, SpawnWorldRot = Quaternion.Identity, CharacterType = type,
        CharacterInstance = type == CharacterType.Hero ? Binder.GameState.Player.Characters.ActiveCharacter : null, IsLocalPlayerCharacter = type == CharacterType.Hero,
        Team = type is CharacterType.Hero or CharacterType.Support ? 0 : 1, OwningCharacter = owner,
    });

    static CharacterInstance Instance(string id)
    {
        var instance = new CharacterInstance { CharacterId = id };
        // A bare instance knows only its id. It needs both configurations before anything can be
        // looked up through it.
        instance.Inject(App.Binder.StaticConfig, App.Binder.DynamicConfig);
        return instance;
    }

    /// <summary>Lets time pass, one fixed step a frame.</summary>
    public static void Steps(int count)
    {
        for (var i = 0; i < count; i++) Host.Step(Time.DefaultFixedStep);
    }

    /// <summary>From its beginning to its end.</summary>
    public static void Cast(Character caster, SkillType skill)
    {
        Binder.SkillSystem.ActivateSkill(caster, new() { SkillType = skill, BuildupTimeOverride = 0 });
        // The limit of 300 steps turns a skill that never ends into a failed assertion instead of
        // a test that hangs.
        for (var i = 0; i < 300 && caster.IsExecutingSkill(); i++) Steps(1);
        Assert.False(caster.IsExecutingSkill());
    }
}

public sealed class RoomTests
{
    readonly TestRoom m_test = new();
    readonly Character m_hero;

    /// <summary>
    /// Add uses team 1 unless told otherwise, so everyone a test adds without a team is the hero's
    /// enemy.
    /// </summary>
    public RoomTests() => m_hero = m_test.Add(CharacterType.Hero, 0, 0, team: 0);

    Room Room => m_test.Room;
    [Fact]
    public void The_dead_the_hidden_and_the_charmed_count_where_they_should()
    {
        m_hero.IsLocalPlayerCharacter = true;
        var near = m_test.Add(CharacterType.Minion, 0, 3);
        var far = m_test.Add(CharacterType.Champion, 0, 6);
        var ghost = m_test.Add(CharacterType.Minion, 1, 0);
        var corpse = m_test.Add(CharacterType.Minion, 0, 1);
        (ghost.SkillRoutines[SkillType.Vanish], corpse.IsDead) = (new(), true);

        // The vanished ghost still counts as alive, which makes three enemies with near and far.
        // The corpse does not count, nor does the hero as an ally of its own.
        Assert.Equal((3, 1, 0), (Room.CountEnemiesAlive(m_hero), Room.CountChampionCharactersAlive(), Room.CountAlliesAlive(m_hero)));
        Assert.Equal([near, far], Room.GetEnemyCharactersWithinRadius(Vector3.Zero, 10, lineOfSight: false, m_hero));
        // The ghost is closer, at distance 1, but a search passes over the hidden.
        Assert.Same(near, Room.GetClosestEnemyCharacter(m_hero, lineOfSight: true));
        Assert.Same(far, Room.GetFarthestEnemyCharacter(m_hero, lineOfSight: false));
        Assert.Same(m_hero, Room.PlayerCharacter);

        // Charmed, one fights beside its enemies; confused, beside nobody.
        m_hero.Charmed.ActiveCount = 1;
        Assert.Equal((0, 3), (Room.CountEnemiesAlive(m_hero), Room.CountAlliesAlive(m_hero)));
        m_hero.Confused.ActiveCount = 1;
        // The charm is still active here, so this also shows that confusion outweighs it.
        Assert.Equal((3, 0), (Room.CountEnemiesAlive(m_hero), Room.CountAlliesAlive(m_hero)));
        Assert.True(m_hero.IsFriendlyTowards(m_hero));
    }

    [Fact]
    public void Of_equals_the_eldest_is_chosen_unless_chance_decides()
    {
        // Both stand 3 away and no step passes between them, so only the order in which they were
        // added tells them apart.
        var (elder, younger) = (m_test.Add(CharacterType.Minion, -3, 0), m_test.Add(CharacterType.Minion, 3, 0));
        Assert.Same(elder, Room.GetClosestEnemyCharacter(m_hero, lineOfSight: false));
        // With two candidates, fifty draws make it all but certain that each is chosen at least
        // once.
        var chosen = Enumerable.Range(0, 50).Select(_ => Room.GetEnemyCharacterWithHighestThreat(m_hero, lineOfSight: false)).ToHashSet();
        Assert.Equal([elder, younger], chosen);

        // The elder is now someone's target, and an exclusive search leaves such characters out.
        younger.TargetCharacter = elder;
        Assert.Same(younger, Room.GetClosestEnemyCharacter(m_hero, lineOfSight: false, exclusiveTarget: true));
        // The wall stands between the hero and the younger. The elder is in plain view but already
        // a target, so nobody is left.
        TestRoom.Box(Layers.OBSTACLES, new Vector3(1.5f, 1, 0), new Vector3(0.5f, 2, 4));
        Assert.Null(Room.GetClosestEnemyCharacter(m_hero, lineOfSight: true, exclusiveTarget: true));
    }

    /// <summary>
    /// An arc of 180 ends at 90 degrees to either side. One of 90 does not end at 45 but reaches to
    /// about 60, which the cases 59 and 61 pin down.
    /// </summary>
    [Theory]
    [InlineData(180, 90, true)]
    [InlineData(180, 91, false)]
    [InlineData(90, 59, true)]
    [InlineData(90, 61, false)]
    [InlineData(360, 90, true)]
    public void A_frontal_arc_holds_what_is_before_the_character(float arc, float angle, bool isIn)
    {
        var (sin, cos) = MathF.SinCos(angle * MathF.PI / 180);
        // The angle is measured from +Z, where a hero with yaw 0 looks. At 90 degrees the cosine
        // rounds to just below zero, so a tiny step forward keeps the minion from falling behind
        // the border.
        m_test.Add(CharacterType.Minion, 5 * sin, 5 * cos + (angle == 90 ? 1e-4f : 0));
        Assert.Equal(isIn ? 1 : 0, Room.GetEnemyCharactersInFrontalArc(m_hero, arc).Count);
    }

    [Fact]
    public void The_nearest_empty_spot_is_free_walkable_and_the_point_itself_when_all_is_full()
    {
        for (var i = 0; i < 3; i++)
        {
            var spot = Room.CalculateNearestEmptySpot(Vector3.Zero);
            Assert.False(Physics.SphereOverlap(spot, 1, Layers.EmptySpotLayerMask));
            // What was placed a moment ago is seen at once.
            m_test.Add(CharacterType.Minion, spot.X, spot.Z);
        }
        // The box is 60 wide and covers the whole ground of 40, so no free spot is left. Asking
        // from One and not Zero tells the returned point from a default vector.
        TestRoom.Box(Layers.OBSTACLES, Vector3.Zero, new Vector3(60, 2, 60));
        Assert.Equal(Vector3.One, Room.CalculateNearestEmptySpot(Vector3.One));
    }

    [Fact]
    public void The_way_through_the_floor_leads_from_island_to_island()
    {
        DungeonIsland Island(float x, DungeonIslandType type)
        {
            var island = new SceneObject().Add<DungeonIsland>();
            island.Tm.Position = new Vector3(x, 0, 0);
            island.Type = type;
            Room.Islands.Add(island);
            return island;
        }
        var agent = new SceneObject().Add<PathAgent>();
        var (first, _, last) = (Island(-15, DungeonIslandType.RoomSmall), Island(0, DungeonIslandType.Bridge), Island(15, DungeonIslandType.RoomSmall));
        // Only the first island carries a path, and it runs across the bridge to the last.
        first.PathToNextIsland = agent.Find(Room.Pathfinder, first.GetCenterWorldPt(), last.GetCenterWorldPt());

        // A point beside the path is first drawn onto it, here to its start at -15, even when the
        // distance is 0.
        Assert.Equal(-15, Room.TravelAlongDungeonPath(new Vector3(-18, 0, 2), 0).X, 0.1f);
        Assert.Equal(-5, Room.TravelAlongDungeonPath(new Vector3(-15, 0, 0), 10).X, 0.5f);
        // The path is 30 long. A distance of 100 stops at its end instead of running past it.
        Assert.Equal(15, Room.TravelAlongDungeonPath(new Vector3(-15, 0, 0), 100).X, 0.1f);
        // Index 1 is the bridge, so the search goes on to the last island. An index of -1 finds
        // nothing.
        Assert.Same(last, Room.GetNextNonBridgeIsland(1));
        Assert.Null(Room.GetNextNonBridgeIsland(-1));
    }

    [Fact]
    public void Searches_in_a_fight_allocate_nothing()
    {
        // Fills a block from -3 to 3 in x and from -3 to 2 in z around the hero, so that searches
        // have plenty to sort and compare.
        for (var i = 0; i < 40; i++) m_test.Add(CharacterType.Minion, i % 7 - 3, i / 7 - 3);
        var found = new List<Character>(64);
        void Search()
        {
            found.Clear();
            Room.GetEnemyCharactersWithinRadiusSortedByDistance(Vector3.Zero, 5, lineOfSight: true, m_hero, found);
            Room.GetClosestEnemyCharacter(m_hero, lineOfSight: true, exclusiveTarget: true);
            Room.GetEnemyCharacterWithHighestThreat(m_hero, lineOfSight: true);
            Room.CountEnemiesWithCondition(CharacterConditionType.Frozen, m_hero);
            Room.GetCharactersAlongLineSegment(Vector3.Zero, Vector3.UnitX, 5, found);
            Room.CalculateNearestEmptySpot(Vector3.Zero);
        }
        // The first rounds may allocate, for instance while lists grow and statics are set up.
        // Only a later round shows what a search costs in a running fight.
        for (var i = 0; i < 3; i++) Search();
        var before = GC.GetAllocatedBytesForCurrentThread();
        Search();
        Assert.Equal(0, GC.GetAllocatedBytesForCurrentThread() - before);
    }
}
