/*
 * Times loading a dungeon floor, putting spatial questions to it and drawing it. Each measurement
 * starts the game and goes through Load, which puts a new dungeon into the shared Binder.GameState
 * and steps the host until the room is ready. Ready times its loads itself and returns a number,
 * while the other two return an action for the bench to repeat.
 */
using System.Diagnostics;
using Binder = GameLogic.Binder;

namespace Bench;

/// <summary>Floors: made, asked and drawn.</summary>
static class Floors
{
    sealed class AnyNode(DungeonThemeType theme, DungeonLayoutType layout) : DungeonNode
    {
        public override DungeonThemeType GetTheme() => theme;
        public override DungeonLayoutType GetDungeonLayout() => layout;
    }

    [Measure("A floor, generated, furnished and ready: the slowest of all layouts", Unit.Milliseconds, atMost: 300)]
    static double Ready()
    {
        Game.Start();
        // This load is not timed, so work done only on the first load stays out of the figures.
        Load(DungeonThemeType.Castle, DungeonLayoutType.Islands, 1);
        var slowest = 0.0;
        // Five seeds for each layout, and the worst single load is the result, not the mean.
        foreach (var layout in Enum.GetValues<DungeonLayoutType>())
            for (uint seed = 2; seed < 7; seed++)
            {
                var watch = Stopwatch.StartNew();
                Load(DungeonThemeType.Castle, layout, seed);
                slowest = Math.Max(slowest, watch.Elapsed.TotalMilliseconds);
            }
        return slowest;
    }

    [Measure("500 questions about the ground of a floor", Unit.Milliseconds, atMost: 1)]
    static Action Queries()
    {
        Game.Start();
        var room = Load(DungeonThemeType.Castle, DungeonLayoutType.Islands, 1);
        var island = room.Islands[4];
        return () =>
        {
            for (var i = 0; i < 100; i++)
            {
                // Covers a grid of 10 by 10 points one unit apart, from -5 to 4 around the centre:
                // i = 37 gives x +2, z -2. Five questions at each point make the 500.
                var point = island.GetCenterWorldPt() + new Vector3(i % 10 - 5, 0, i / 10 - 5);
                room.GetClosestIsland(point);
                room.AdjustToNearestGridPoint(point);
                room.GetClosestDungeonPathPoint(point, out _, out _);
                room.TravelAlongDungeonPath(point, 20);
                Physics.SphereOverlap(point, 2, Layers.DecoLayerMask);
            }
        };
    }

    [Measure("A floor with all its decorations, drawn", Unit.Milliseconds, atMost: 1)]
    static Action Drawn()
    {
        Crowd.OpenWindow();
        Game.Start();
        var room = Load(DungeonThemeType.Castle, DungeonLayoutType.Islands, 1);
        var camera = Resources.Instantiate<RoomCamera>("Assets/RoomCamera");
        camera.Show(room.ActiveDungeon.Mood);
        camera.LookAt(room.Islands[4].GetCenterWorldPt());
        return () => Host.Step();
    }

    static Room Load(DungeonThemeType theme, DungeonLayoutType layout, uint seed)
    {
        // The seed and the active dungeon must be set before the command runs; the same seed is
        // meant to give a comparable floor.
        CmdLoadRoom.DungeonGeneratorRandomSeed = seed;
        var synced = new ActiveDungeonSynced { Node = new AnyNode(theme, layout), Floor = 1 };
        Binder.GameState.ActiveDungeon = new ActiveDungeon { ActiveDungeonSynced = synced, Mood = Binder.DungeonMoodResources.GetMood(DungeonMoodType.MoodCastle001) };
        var progress = 0f;
        // The callback only stores the progress; the loop below steps the host until it reaches 1.
        Binder.CommandProcessor.Execute(new CmdLoadRoom(false, share => progress = share));
        while (progress < 1) Host.Step();
        return Binder.GameState.ActiveDungeon.ActiveRoom;
    }
}
