/*
 * Checks sweeps, overlaps, movers and triggers of the physics world. Make places an object on a
 * layer and gives it a collider; the tests then query directly or, for triggers, step the world.
 * Layers decide who meets whom: queries take a bit mask, movers go by the blocking table that the
 * constructor fills, and triggers have their own sensed layers. Expected distances follow from
 * boxes one unit wide and movers with a radius of 0.45.
 */
using System.Numerics;
using Engine;

public class PhysicsTests
{
    const int Wall = 3, Hero = 8, Ghost = 10;

    /// <summary>
    /// A hero is stopped by walls and other heroes; Ghost is left out, so a hero passes through it.
    /// </summary>
    public PhysicsTests() => Physics.SetBlocking(Hero, 1 << Wall | 1 << Hero);

    static T Make<T>(Vector3 at, int layer = Wall, float yaw = 0) where T : Collider, new()
    {
        var thing = new SceneObject { Layer = layer };
        (thing.Transform.Position, thing.Transform.Euler) = (at, new Vector3(0, yaw, 0));
        return thing.Add<T>();
    }

    /// <summary>
    /// The centre is 5 away. A box takes off 0.5, turned by 45 degrees its half diagonal of 0.707,
    /// a walker 0.45; a swept ball takes off its own radius as well, so 4.5 becomes 4.3.
    /// </summary>
    [Theory]
    [InlineData("box", 0, 4.5f)]
    [InlineData("turned box", 0, 4.293f)]
    [InlineData("ball", 0, 4.5f)]
    [InlineData("walker", 0, 4.55f)]
    [InlineData("box", 0.2f, 4.3f)]
    [InlineData("turned box", 0.2f, 4.093f)]
    [InlineData("ball", 0.2f, 4.3f)]
    [InlineData("walker", 0.2f, 4.35f)]
    public void A_ray_or_ball_stops_at_the_surface_and_passes_beside_it(string shape, float radius, float expected)
    {
        var ahead = new Vector3(3, 1, 5);
        Collider target = shape switch
        {
            "box" => Make<BoxCollider>(ahead),
            "turned box" => Make<BoxCollider>(ahead, yaw: 45),
            "ball" => Make<SphereCollider>(ahead),
            _ => Make<Mover>(ahead),
        };

        Assert.True(Physics.SphereSweep(ahead - new Vector3(0, 0, 5), radius, Vector3.UnitZ, float.MaxValue, 1 << Wall, out var contact));
        Assert.Same(target, contact.Collider);
        Assert.Equal(expected, contact.Distance, 0.002f);
        // Three misses follow: 3 units to the side, on a layer not asked for, and from within the
        // target, which a sweep does not report.
        Assert.False(Physics.SphereSweep(ahead - new Vector3(3, 0, 5), radius, Vector3.UnitZ, 100, 1 << Wall, out _));
        Assert.False(Physics.SphereSweep(ahead - new Vector3(0, 0, 5), radius, Vector3.UnitZ, 100, 1 << Hero, out _));
        Assert.False(Physics.SphereSweep(ahead, radius, Vector3.UnitZ, 100, 1 << Wall, out _));
    }

    /// <summary>Whatever the way in which bodies are filed, searches find what trying all of them finds.</summary>
    [Fact]
    public void Searches_miss_nothing()
    {
        // The fixed seed makes a failure repeatable.
        var random = new Random(5);
        Vector3 Anywhere(float reach) => new((random.NextSingle() - 0.5f) * reach, random.NextSingle() * 3, (random.NextSingle() - 0.5f) * reach);
        var all = new List<Collider>();
        for (var i = 0; i < 400; i++)
            all.Add(i % 3 == 0 ? Make<SphereCollider>(Anywhere(300)) : Make<BoxCollider>(Anywhere(300), yaw: random.Next(360)));
        ((BoxCollider)all[1]).Size = new Vector3(200, 1, 3);

        // Room for all bodies, so the array never cuts the count short.
        var contacts = new Contact[400];
        for (var i = 0; i < 300; i++)
        {
            // Moves a body now and then, so that searches must also find what has left its first
            // place.
            if (i % 10 == 0) all[random.Next(all.Count)].Transform.Position = Anywhere(300);
            var (from, way, radius) = (Anywhere(320), Vector3.Normalize(Anywhere(2) - new Vector3(0, 1.5f, 0)), random.NextSingle() * 3);
            // Every fifth sweep has no limit, which must work as well as a short one.
            var length = i % 5 == 0 ? float.MaxValue : random.NextSingle() * 200;

            // SphereSweepAll also counts what the ball touches at its start, so the slow count
            // joins both checks.
            var expected = all.Count(c => c.Touches(from, radius) || c.Sweep(from, way, radius, length, out _));
            Assert.Equal(expected, Physics.SphereSweepAll(from, radius, way, length, -1, contacts));
            var nearest = all.Select(c => c.Sweep(from, way, radius, length, out var d) ? d : float.MaxValue).Min();
            // On both sides float.MaxValue stands for no hit, so finding nothing is compared too.
            Assert.Equal(nearest, Physics.SphereSweep(from, radius, way, length, -1, out var first) ? first.Distance : float.MaxValue, 0.001f);
            Assert.Equal(all.Any(c => c.Touches(from, radius)), Physics.SphereOverlap(from, radius, -1));
        }
    }

    [Fact]
    public void A_query_sees_what_changed_just_before_it()
    {
        var wall = Make<BoxCollider>(new Vector3(0, 0, 0));
        // No Host.Step comes between a change and the question: a query has to take in pending
        // changes itself.
        bool IsThere(float x) => Physics.SphereOverlap(new Vector3(x, 0, 0), 0.1f, 1 << Wall);
        Assert.True(IsThere(0));
        var parent = new SceneObject();
        wall.Transform.SetParent(parent.Transform);
        // The wall hangs on this parent and has to move with it, though nothing touched its own
        // transform.
        parent.Transform.Position = new Vector3(50, 0, 0);
        Assert.True(IsThere(50) && !IsThere(0));
        wall.Size = new Vector3(9, 1, 1);
        // 9 wide around x 50 it reaches to 54.5; before, it ended at 50.5.
        Assert.True(IsThere(54));
        wall.Object.Layer = Hero;
        Assert.False(IsThere(50));
        wall.Object.Layer = Wall;
        parent.ActiveSelf = false;
        Assert.False(IsThere(50));
        Assert.True(wall.Bounds.IsEmpty);
        parent.ActiveSelf = true;
        Assert.True(IsThere(50));
        parent.DestroyNow();
        Assert.False(IsThere(50));
    }

    [Fact]
    public void A_mover_slides_along_walls_stops_in_corners_and_passes_who_does_not_block_it()
    {
        Make<BoxCollider>(new Vector3(0, 0, 3)).Size = new Vector3(20, 4, 1);
        Make<BoxCollider>(new Vector3(5, 0, 0)).Size = new Vector3(1, 4, 20);
        Make<Mover>(new Vector3(0, 0, 1), Ghost);
        var hero = Make<Mover>(Vector3.Zero, Hero);

        hero.Move(new Vector3(2, 0, 10));
        // The wall's face is at z 2.5, less the radius of 0.45. The way sideways is kept, so x
        // still becomes 2, and the ghost at z 1 held nobody up.
        Assert.Equal(2.05f, hero.Transform.Position.Z, 0.01f);
        Assert.Equal(2, hero.Transform.Position.X, 0.05f);
        for (var i = 0; i < 20; i++) hero.Move(new Vector3(0.3f, 0, 0.3f));
        // 20 times 0.3 would lead well past both walls; he must rest in the corner without
        // creeping or trembling through.
        Assert.True(Vector3.Distance(new Vector3(4.05f, 0, 2.05f), hero.Transform.Position) < 0.02f, $"{hero.Transform.Position}");

        var other = Make<Mover>(new Vector3(-3, 0, 0), Hero);
        Make<Mover>(new Vector3(0, 0, 0), Hero);
        other.Move(new Vector3(3, 0, 0));
        // Two radii of 0.45 keep the centres 0.9 apart.
        Assert.Equal(-0.9f, other.Transform.Position.X, 0.01f);
    }

    class Gate : Component, ITriggerEnter, ITriggerStay, ITriggerExit
    {
        public readonly List<string> Heard = [];
        public void OnTriggerEnter(Collider other) => Heard.Add("enter");
        public void OnTriggerStay(Collider other) => Heard.Add("stay");
        public void OnTriggerExit(Collider other) => Heard.Add("exit");
    }

    [Fact]
    public void A_trigger_tells_who_comes_stays_and_leaves_or_vanishes()
    {
        var box = Make<BoxCollider>(Vector3.Zero);
        (box.IsTrigger, box.SensedLayers) = (true, 1 << Hero);
        var gate = box.Object.Add<Gate>();
        var hero = Make<Mover>(new Vector3(-2, 0, 0), Hero);
        // Stands in the trigger all the time, but on a layer that it does not sense, so it must
        // add no entry.
        Make<Mover>(Vector3.Zero, Ghost);
        var flight = hero.Object.Add<Body>();
        // One unit in each fixed step: the hero is at -1, 0, 1, 2, 3. He touches within 0.95 of
        // the centre, so only at 0, which gives enter and exit without a stay.
        flight.Velocity = new Vector3(1 / Time.FixedStep, 0, 0);

        for (var i = 0; i < 5; i++) Host.Step(Time.DefaultFixedStep);
        Assert.Equal(["enter", "exit"], gate.Heard);

        // From here his velocity no longer carries him: he remains at 0.8, still within reach, for
        // enter and then stay.
        flight.IsKinematic = true;
        hero.Transform.Position = new Vector3(0.8f, 0, 0);
        for (var i = 0; i < 2; i++) Host.Step(Time.DefaultFixedStep);
        // A collider that is switched off counts as leaving, told in the next step.
        hero.Enabled = false;
        Host.Step(Time.DefaultFixedStep);
        Assert.Equal(["enter", "stay", "exit"], gate.Heard[2..]);
    }
}
