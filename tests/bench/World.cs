/*
 * Times the engine without drawing: empty frames, physics queries, one long path, and a crowd of
 * walkers. Each measure builds its scene first and returns an action that is repeated on it. Where
 * chance places things, a fixed seed keeps the scene the same from one bench to the next. The
 * constants are layer numbers, and masks need them shifted: 1 << Wall is 8.
 */
using System.Collections;

namespace Bench;

/// <summary>The world without a picture: frames, bodies and paths.</summary>
static class World
{
    const int Ground = 2, Wall = 3, Crowd = 9;

    class Busy : Component
    {
        protected override void OnFrame() { }
        /// <summary>
        /// A million seconds outlast the measure, so this routine only waits, whereas Doze yields
        /// without a delay.
        /// </summary>
        public IEnumerator Sleep() { while (true) yield return Wait.Seconds(1e6f); }
        public IEnumerator Doze() { while (true) yield return null; }
    }

    [Measure("An empty frame: 2,000 objects, 500 callbacks, 200 routines", Unit.Milliseconds, atMost: 0.1)]
    static Action Frame()
    {
        for (var i = 0; i < 2000; i++)
        {
            var thing = new SceneObject();
            // Every fourth object is busy, which makes 500. Of these the first 100 doze, the next
            // 100 sleep, and 300 have the callback alone.
            if (i % 4 != 0) continue;
            var busy = thing.Add<Busy>();
            if (i < 400) busy.StartRoutine(busy.Doze());
            else if (i < 800) busy.StartRoutine(busy.Sleep());
        }
        return () => Host.Step();
    }

    [Measure("1,000 rays, sweeps and overlaps among 600 bodies", Unit.Milliseconds, atMost: 1)]
    static Action Queries()
    {
        var random = new Random(1);
        Vector3 Anywhere() => new(random.NextSingle() * 100 - 50, 1, random.NextSingle() * 100 - 50);
        for (var i = 0; i < 600; i++)
        {
            var thing = new SceneObject { Layer = i % 8 == 0 ? Crowd : Wall };
            (thing.Transform.Position, thing.Transform.Euler) = (Anywhere(), new(0, random.Next(4) * 90, 0));
            // This makes 75 movers, 225 spheres and 300 thin boxes.
            if (i % 8 == 0) thing.Add<Mover>();
            else if (i % 2 == 0) thing.Add<SphereCollider>();
            else thing.Add<BoxCollider>().Size = new(3, 3, 0.5f);
        }
        // Drawn beforehand, so that chance is not timed and every run asks the same questions. Y
        // is cleared before normalizing, which keeps the ways level and of length 1.
        var places = Enumerable.Range(0, 1000).Select(_ => (From: Anywhere(), Way: Vector3.Normalize(Anywhere() with { Y = 0 }))).ToArray();
        var found = new Collider[16];
        return () =>
        {
            for (var i = 0; i < places.Length; i++)
            {
                var (from, way) = places[i];
                if (i % 3 == 0) Physics.Ray(from, way, 12, 1 << Wall);
                else if (i % 3 == 1) Physics.SphereSweep(from, 0.2f, way, 12, 1 << Wall, out _);
                else Physics.SphereOverlap(from, 2, 1 << Wall | 1 << Crowd, found);
            }
        };
    }

    [Measure("A path across a floor of 120 by 120, through crowds", Unit.Milliseconds, atMost: 0.5)]
    static Action Path()
    {
        var random = new Random(2);
        Box(Ground, new(0, -0.5f, 0), new(90, 1, 90));
        for (var i = 0; i < 60; i++) Box(Wall, new(random.Next(-40, 40), 1, random.Next(-40, 40)), i % 2 == 0 ? new(8, 2, 1) : new(1, 2, 8));
        var grid = new SceneObject().Add<PathGrid>();
        (grid.GroundLayers, grid.ObstacleLayers) = (1 << Ground, 1 << Wall);
        grid.Resize(default, 120, 120);
        // The scan needs the boxes, the layers and the size, so it comes after them.
        grid.Scan();
        for (var i = 0; i < 80; i++) grid.SetTag(grid.NearestNode(new(random.Next(-40, 40), 0, random.Next(-40, 40))), 25);
        var agent = new SceneObject().Add<PathAgent>();
        // The index must be the tag set above, or the penalty would not concern those nodes.
        agent.Penalties[25] = 100000;
        return () => agent.Find(grid, new(-43, 0, -43), new(43, 0, 43));
    }

    /// <summary>Finds its way to a place that moves, three times a second.</summary>
    class Walker : Component
    {
        readonly Action<Route> m_onFound;
        Route? m_route;
        int m_next, m_patience;

        /// <summary>
        /// A failed route leaves him without one, and he stands until the next. Point 0, where the
        /// route starts, is passed over.
        /// </summary>
        public Walker() => m_onFound = route => (m_route, m_next) = (route.IsFailed ? null : route, 1);

        public required PathGrid Grid { get; init; }
        public required Mover Body { get; init; }
        public required PathAgent Agent { get; init; }

        protected override void OnFixedStep()
        {
            // The first step asks at once, and then every eleventh, so 33 steps hold three
            // requests. While the agent is busy the count falls below zero, and he asks as soon as
            // it is free.
            if (--m_patience <= 0 && !Agent.IsBusy)
            {
                m_patience = 11;
                // The goal circles at a radius of 15, once in about 31 seconds. The layer shifts
                // its phase, and as all walkers here are on Crowd, they share one goal.
                var (sin, cos) = MathF.SinCos(Time.FixedNow / 5 + Transform.Object.Layer);
                Agent.Request(Grid, Transform.Position, new(sin * 15, 0, cos * 15), m_onFound);
            }
            if (m_route == null || m_next >= m_route.Points.Count) return;
            var way = (m_route.Points[m_next] - Transform.Position) with { Y = 0 };
            // Closer than 1 he turns to the next point and does not move in this step, so
            // Normalize never gets a zero vector.
            if (way.LengthSquared() < 1) m_next++;
            else Body.Move(Vector3.Normalize(way) * (5 * Time.FixedStep));
        }
    }

    [Measure("A second of 80 walkers who find their way through one another", Unit.Milliseconds, atMost: 5, MayAllocate = true)]
    static Action Walkers()
    {
        Box(Ground, new(0, -0.5f, 0), new(60, 1, 60));
        for (var i = 0; i < 24; i++) Box(Wall, new(i % 6 * 8 - 20, 1, i / 6 * 10 - 15), i % 2 == 0 ? new(4, 2, 1) : new(1, 2, 4));
        Physics.SetBlocking(Crowd, 1 << Wall | 1 << Crowd);
        var grid = new SceneObject().Add<PathGrid>();
        (grid.GroundLayers, grid.ObstacleLayers) = (1 << Ground, 1 << Wall);
        grid.Resize(default, 80, 80);
        grid.Scan();
        for (var i = 0; i < 80; i++)
        {
            var thing = new SceneObject { Layer = Crowd };
            // Rows of ten: walker 37 has column 7 and row 3, which gives 10 and -4 before the grid
            // finds the nearest point.
            thing.Transform.Position = grid.NearestPoint(new(i % 10 * 5 - 25, 0, i / 10 * 6 - 22));
            thing.Add(new Walker { Grid = grid, Body = thing.Add<Mover>(), Agent = thing.Add<PathAgent>() });
        }
        return () =>
        {
            // Each run goes on from where the last one left the walkers.
            for (var step = 0; step < 33; step++) Host.Step(Time.DefaultFixedStep);
        };
    }

    static void Box(int layer, Vector3 at, Vector3 size)
    {
        var box = new SceneObject { Layer = layer }.Add<BoxCollider>();
        (box.Transform.Position, box.Size) = (at, size);
    }
}
