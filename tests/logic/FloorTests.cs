using System.Numerics;
using Engine;
using Binder = GameLogic.Binder;

/// <summary>Floors of every theme and layout, loaded as the game loads them.</summary>
public sealed class FloorTests : IDisposable
{
    readonly GameLogicContext m_context = new SceneObject("GameLogic").Add<GameLogicContext>();

    readonly List<string> m_faults = [];

    public FloorTests()
    {
        Log.Written += OnLogged;
        m_context.PreInitialize();
        for (var steps = m_context.Initialize(); steps.MoveNext();) { }
    }

    public void Dispose()
    {
        Log.Written -= OnLogged;
        CmdLoadRoom.DungeonGeneratorRandomSeed = 0;
        m_context.Object.DestroyNow();
        m_context.Cleanup();
        Host.Reset();
    }

    void OnLogged(LogEntry entry)
    {
        if (entry.Kind != LogKind.Plain) m_faults.Add($"{entry.Text}\n{entry.StackTrace}");
    }

    sealed class AnyNode(DungeonThemeType theme, DungeonLayoutType layout) : DungeonNode
    {
        public override DungeonThemeType GetTheme() => theme;
        public override DungeonLayoutType GetDungeonLayout() => layout;
    }

    Room Load(DungeonNode node, uint seed)
    {
        CmdLoadRoom.DungeonGeneratorRandomSeed = seed;
        var dungeon = new ActiveDungeon { ActiveDungeonSynced = new ActiveDungeonSynced { Node = node, Floor = 1 }, Mood = Binder.DungeonMoodResources.GetMood(DungeonMoodType.MoodCastle001) };
        Binder.GameState.ActiveDungeon = dungeon;
        var progress = 0f;
        Binder.CommandProcessor.Execute(new CmdLoadRoom(false, share => progress = share));
        for (var i = 0; i < 200 && progress < 1; i++) Host.Step();
        Assert.True(m_faults.Count == 0, string.Join("\n", m_faults));
        Assert.Equal(1, progress);
        return dungeon.ActiveRoom;
    }

    public static TheoryData<DungeonThemeType, DungeonLayoutType> Floors => new(
        from theme in Enum.GetValues<DungeonThemeType>()
        from layout in Enum.GetValues<DungeonLayoutType>()
        select (theme, layout));

    [Theory]
    [MemberData(nameof(Floors))]
    public void A_floor_can_be_walked_from_its_first_island_to_its_last(DungeonThemeType theme, DungeonLayoutType layout)
    {
        for (uint seed = 1; seed <= 2; seed++)
        {
            var room = Load(new AnyNode(theme, layout), seed);
            Assert.Equal(ConfigDungeons.GetDungeonLayoutConfig(layout).IslandCount, room.Islands.Count);
            var walker = new SceneObject().Add<PathAgent>();
            foreach (var island in room.Islands)
                Assert.False(walker.Find(room.Pathfinder, room.Islands[0].GetCenterWorldPt(), island.GetCenterWorldPt()).IsFailed, $"{island.Object.Name} of seed {seed}");
        }
    }
}
