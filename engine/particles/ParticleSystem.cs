using System.Buffers;

namespace Engine;

/// <summary>Where particles come from, and which way they fly off. The object's own y axis is up.</summary>
public enum Emitter
{
    Point,
    /// <summary>Anywhere in a ball, outward.</summary>
    Ball,
    /// <summary>The upper half of a ball, outward.</summary>
    Dome,
    /// <summary>A flat disc, outward along the ground.</summary>
    Disc,
    /// <summary>The rim of that disc.</summary>
    Ring,
    /// <summary>A disc, upward within an angle.</summary>
    Cone,
    /// <summary>A disc, inward from its rim.</summary>
    Inward,
    /// <summary>A box, upward.</summary>
    Box,
    /// <summary>A line along the object's forward axis, upward; half of it lies on each side.</summary>
    Line,
}

public enum ParticleLook
{
    /// <summary>Turned to the camera.</summary>
    Facing,
    /// <summary>Drawn out along its flight.</summary>
    Stretched,
    /// <summary>Lying on the ground, turned as the object is.</summary>
    Flat,
    /// <summary>Standing upright, turned to the camera.</summary>
    Upright,
}

/// <summary>One live particle. Places are in the world, or in the emitter's space when particles move with it.</summary>
public struct Particle
{
    public Vector3 Position, Velocity;
    public Color Color;
    public float Size, Turn, Spin, Age, Life;
}

/// <summary>Throws out particles and moves them. What it does in play is set here once, by the recipe of an effect.</summary>
public sealed class ParticleSystem : Renderer
{
    /// <summary>Units a second at which a thing flies that leaves particles on its way.</summary>
    const float FastestEmitter = 15;

    const int FramesUntilRest = 5;

    static readonly List<ParticleSystem> s_live = [];
    static uint s_seeds;
    static readonly Material s_debris = new(Shader.Deco, "Debris");

    /// <summary>Room for the particles of those systems that play; most rest in pools.</summary>
    static readonly ArrayPool<Particle> s_rooms = ArrayPool<Particle>.Create(maxArrayLength: 4096, maxArraysPerBucket: 256);

    Particle[] m_particles = [];
    int m_count;
    float m_time, m_owed;
    int m_nextBurst;
    uint m_random = s_seeds += 0x9e3779b9;
    float m_reach, m_scale = 1, m_around;
    Vector3 m_lastPosition;
    bool m_hasPosition;
    int m_begun;

    static ParticleSystem() => Host.Hook(Phase.Animation, static () =>
    {
        for (var i = 0; i < s_live.Count; i++)
        {
            var system = s_live[i];
            if (system.IsResting) system.m_hasPosition = false;
            else system.Advance(system.UsesRealTime ? Time.RealStep : Time.Step * Time.MotionPace);
        }
    });

    /// <summary>Seconds in which particles come; a loop then begins anew.</summary>
    public float Duration { get; set; } = 1;
    public bool Loop { get; set; } = true;
    public bool PlayOnStart { get; set; } = true;
    /// <summary>Begins as if it had played for a while.</summary>
    public bool StartsWarm { get; set; }
    public float Delay { get; set; }

    /// <summary>Particles a second.</summary>
    public float Rate { get; set; } = 10;
    public float RateMultiplier { get; set; } = 1;
    /// <summary>Particles for each unit that the object moves.</summary>
    public float RateOverDistance { get; set; }
    /// <summary>Particles that come all at once, by their moment in seconds.</summary>
    public (float At, int Count)[] Bursts { get; set; } = [];
    public bool Emits { get; set; } = true;
    public int MaxParticles { get; set; } = 200;

    public Emitter Emitter { get; set; } = Emitter.Point;
    public float ShapeRadius { get; set; } = 0.5f;
    /// <summary>Degrees around the shape from one particle's place to the next; without it they come anywhere.</summary>
    public float ShapeStep { get; set; }
    /// <summary>Of a cone, in degrees away from straight up.</summary>
    public float ShapeAngle { get; set; } = 20;
    public Vector3 ShapeSize { get; set; } = Vector3.One;

    public Spread Life { get; set; } = 1;
    public Spread StartSpeed { get; set; } = 1;
    public Spread StartSize { get; set; } = 0.2f;
    /// <summary>Degrees.</summary>
    public Spread StartRotation { get; set; }
    /// <summary>Degrees a second.</summary>
    public Spread Spin { get; set; }
    public Color StartColor { get; set; } = Color.White;
    /// <summary>Each particle takes one of its colours.</summary>
    public Gradient? StartColors { get; set; }

    public Gradient? ColorOverLife { get; set; }
    public Ramp SizeOverLife { get; set; } = Ramp.One;
    public float SpinFactor { get; set; } = 1;
    /// <summary>Units a second, gained each second.</summary>
    public Vector3 Pull { get; set; }
    /// <summary>Part of its speed that a particle loses each second.</summary>
    public float Drag { get; set; }
    /// <summary>Degrees a second around the emitter's upward axis.</summary>
    public float Orbit { get; set; }
    /// <summary>How strongly they wander off their way.</summary>
    public float Wander { get; set; }
    /// <summary>Height above the emitter's place at which they bounce; none by default.</summary>
    public float Floor { get; set; } = float.NegativeInfinity;

    /// <summary>While it plays, particles come to the middle of their lives and wait there; when it stops, they go on.</summary>
    public bool Sustains { get; set; }

    /// <summary>Particles stay with the object instead of staying behind.</summary>
    public bool MovesWithObject { get; set; }

    public Sprite Sprite { get; set; } = Stamps.Soft;
    public ParticleLook Look { get; set; }
    /// <summary>From 0, which covers what lies behind, to 1, which only adds light to it.</summary>
    public float Additive { get; set; }
    /// <summary>Units by which it is drawn closer to the camera, in front of the body that it touches.</summary>
    public float Closer { get; set; }
    /// <summary>How much of the room's fog lies over it, from 0 to 1.</summary>
    public float Fog { get; set; } = 1;
    /// <summary>Length of a stretched particle for each unit a second that it flies.</summary>
    public float Stretch { get; set; } = 0.1f;
    /// <summary>Draws small things instead of pictures: stones, coins, splinters.</summary>
    public Mesh? Mesh { get; set; }

    /// <summary>Lies on top of all cameras, among the interface: its places are pixels of the screen.</summary>
    public bool IsOnScreen { get; set; }

    /// <summary>It goes on while the game's time stands still.</summary>
    public bool UsesRealTime { get; set; }

    public bool IsPlaying { get; private set; }

    /// <summary>What goes on for ever out of sight can wait until somebody looks.</summary>
    bool IsResting => Loop && IsPlaying && !IsOnScreen && Painter.Frame - Math.Max(LastDrawn, m_begun) > FramesUntilRest;

    /// <summary>Anything to see now or soon.</summary>
    public bool IsAlive => m_count > 0 || IsPlaying;

    /// <summary>The live particles, to read and to change.</summary>
    public Span<Particle> Particles => m_particles.AsSpan(0, m_count);

    public void Play(bool withChildren = true) => Tell(withChildren, static system => system.Begin());

    /// <summary>No new particles come; those that live stay to their end.</summary>
    public void Stop(bool withChildren = true) => Tell(withChildren, static system => system.IsPlaying = false);

    public void Clear(bool withChildren = true) => Tell(withChildren, static system => system.m_count = 0);

    /// <summary>Takes room for all particles that can live at once, so that it seldom grows while it plays.</summary>
    void Reserve()
    {
        var most = (Rate * Life.High + 2) * MathF.Max(1, RateMultiplier);
        foreach (var (_, count) in Bursts) most += count * (Loop ? MathF.Ceiling(Life.High / MathF.Max(0.01f, Duration)) : 1);
        if (RateOverDistance > 0) most += RateOverDistance * Life.High * FastestEmitter;
        Grow((int)MathF.Min(MaxParticles, most));
    }

    void Grow(int room)
    {
        if (m_particles.Length >= room) return;
        var larger = s_rooms.Rent(room);
        Particles.CopyTo(larger);
        GiveBack();
        m_particles = larger;
    }

    void GiveBack()
    {
        if (m_particles.Length > 0) s_rooms.Return(m_particles);
        m_particles = [];
    }

    protected internal override bool IsSolid => Mesh != null;
    protected internal override bool IsOnTop => IsOnScreen;

    // The largest particle may reach out by its own size, drawn out by its speed.
    protected internal override Sphere Bounds => new(Transform.Position, (m_reach + StartSize.High * 2 + 1) * (MovesWithObject ? Transform.WorldScale.X : 1));

    protected internal override void OnEnable()
    {
        base.OnEnable();
        s_live.Add(this);
        (m_hasPosition, m_begun) = (false, Painter.Frame);
        if (PlayOnStart) Begin();
    }

    protected internal override void OnDisable()
    {
        base.OnDisable();
        s_live.Remove(this);
        m_count = 0;
        IsPlaying = false;
        GiveBack();
    }

    void Begin()
    {
        if (IsPlaying) return;
        IsPlaying = true;
        m_time = -Delay;
        (m_owed, m_nextBurst) = (0, 0);
        Reserve();
        if (StartsWarm) Run(Life.High);
    }

    void Tell(bool withChildren, Action<ParticleSystem> order)
    {
        order(this);
        if (withChildren) TellChildren(Transform, order);
    }

    static void TellChildren(Transform parent, Action<ParticleSystem> order)
    {
        foreach (var child in parent.Children)
        {
            if (child.Object.Get<ParticleSystem>() is { } system) order(system);
            TellChildren(child, order);
        }
    }

    /// <summary>Long steps are cut, so that an effect looks the same however it is advanced.</summary>
    void Run(float seconds)
    {
        for (; seconds > 0; seconds -= 1 / 30f) Advance(MathF.Min(seconds, 1 / 30f));
    }

    void Advance(float step)
    {
        if (step <= 0) return;
        Move(step);
        if (!IsPlaying) return;
        m_time += step;
        if (m_time < 0) return;
        if (Emits) Emit(step);
        if (m_time < Duration) return;
        IsPlaying = Loop;
        m_time -= Duration;
        m_nextBurst = 0;
    }

    void Move(float step)
    {
        var up = MovesWithObject ? Vector3.UnitY : Transform.Up;
        var center = MovesWithObject ? default : Transform.Position;
        var drag = MathF.Max(0, 1 - Drag * step);
        var turn = Orbit == 0 ? Quaternion.Identity : Rotations.About(up, Orbit * step);
        var (pull, floor) = (Pull * (step * m_scale), center.Y + Floor * m_scale);
        var reach = 0f;
        for (var i = 0; i < m_count; i++)
        {
            ref var one = ref m_particles[i];
            one.Age += step;
            if (Sustains && IsPlaying) one.Age = MathF.Min(one.Age, one.Life / 2);
            if (one.Age >= one.Life)
            {
                // The last one takes its place; the order of particles means nothing.
                m_particles[i--] = m_particles[--m_count];
                continue;
            }
            one.Velocity = (one.Velocity + pull) * drag;
            if (Wander > 0) one.Velocity += new Vector3(Any(-1, 1), Any(-1, 1), Any(-1, 1)) * (Wander * m_scale * MathF.Sqrt(step));
            one.Position += one.Velocity * step;
            one.Turn += one.Spin * SpinFactor * step;
            if (Orbit != 0)
            {
                one.Position = center + Vector3.Transform(one.Position - center, turn);
                one.Velocity = Vector3.Transform(one.Velocity, turn);
            }
            if (one.Position.Y < floor && one.Velocity.Y < 0) Bounce(ref one, floor);
            reach = MathF.Max(reach, Vector3.DistanceSquared(one.Position, center));
        }
        m_reach = MathF.Sqrt(reach);
    }

    static void Bounce(ref Particle one, float floor)
    {
        one.Position.Y = floor;
        one.Velocity = new Vector3(one.Velocity.X * 0.6f, -one.Velocity.Y * 0.4f, one.Velocity.Z * 0.6f);
        one.Spin *= 0.5f;
    }

    void Emit(float step)
    {
        var position = Transform.Position;
        var way = m_hasPosition ? position - m_lastPosition : default;
        (m_lastPosition, m_hasPosition) = (position, true);
        m_owed += step * Rate * RateMultiplier + way.Length() * RateOverDistance;
        var count = (int)m_owed;
        m_owed -= count;
        // Along the way since the last frame, not all at its end.
        for (var i = 0; i < count; i++) Throw(MovesWithObject ? default : -way * (i / (float)count));
        while (m_nextBurst < Bursts.Length && Bursts[m_nextBurst].At <= m_time)
            for (var left = Bursts[m_nextBurst++].Count; left > 0; left--) Throw(default);
    }

    /// <summary>Throws out that many particles at once.</summary>
    public void Emit(int count)
    {
        for (; count > 0; count--) Throw(default);
    }

    void Throw(Vector3 offset)
    {
        if (m_count >= MaxParticles) return;
        if (m_count == m_particles.Length) Grow(Math.Max(16, m_count * 2));
        var (place, way) = Start();
        var size = Any(StartSize);
        if (!MovesWithObject)
        {
            m_scale = Transform.WorldScale.X;
            place = Transform.Point(place) + offset;
            way = Transform.Direction(way) * m_scale;
            size *= m_scale;
        }
        m_particles[m_count++] = new()
        {
            Position = place, Velocity = way * Any(StartSpeed), Size = size, Life = MathF.Max(0.01f, Any(Life)),
            Color = StartColors == null ? StartColor : StartColors.At(Any(0, 1)) * StartColor,
            Turn = Any(StartRotation) * (MathF.PI / 180), Spin = Any(Spin) * (MathF.PI / 180),
        };
    }

    /// <summary>A place in the emitter's shape and the way on which a particle leaves it.</summary>
    (Vector3 Place, Vector3 Way) Start()
    {
        var (sin, cos) = MathF.SinCos(ShapeStep == 0 ? Any(0, MathF.Tau) : m_around += ShapeStep * (MathF.PI / 180));
        var outward = new Vector3(cos, 0, sin);
        switch (Emitter)
        {
            case Emitter.Ball or Emitter.Dome:
                var height = Any(Emitter == Emitter.Dome ? 0 : -1, 1);
                var way = outward * MathF.Sqrt(1 - height * height) + new Vector3(0, height, 0);
                return (way * (ShapeRadius * MathF.Cbrt(Any(0, 1))), way);
            case Emitter.Disc: return (outward * (ShapeRadius * MathF.Sqrt(Any(0, 1))), outward);
            case Emitter.Ring: return (outward * ShapeRadius, outward);
            case Emitter.Inward: return (outward * ShapeRadius, -outward);
            case Emitter.Cone:
                var from = MathF.Sqrt(Any(0, 1));
                var (lean, up) = MathF.SinCos(ShapeAngle * from * (MathF.PI / 180));
                return (outward * (ShapeRadius * from), outward * lean + new Vector3(0, up, 0));
            case Emitter.Box: return (new Vector3(Any(-0.5f, 0.5f), Any(-0.5f, 0.5f), Any(-0.5f, 0.5f)) * ShapeSize, Vector3.UnitY);
            case Emitter.Line: return (new(0, 0, Any(-ShapeRadius, ShapeRadius)), Vector3.UnitY);
            default: return (default, Vector3.UnitY);
        }
    }

    protected internal override void Draw(Batch batch)
    {
        if (m_count == 0) return;
        var tint = SharedMaterial?.Color ?? Color.White;
        var (world, scale) = MovesWithObject ? (Transform.World, Transform.WorldScale.X) : (Matrix4x4.Identity, 1);
        if (Mesh != null)
        {
            foreach (ref readonly var one in Particles) DrawMesh(batch, one, world, scale);
            return;
        }
        batch.Use(Sprite.Texture);
        var look = FlatLook.Of(additive: Additive, fog: batch.Camera == null ? 0 : Fog);
        var corners = batch.Quads(m_count);
        var (low, high) = (Sprite.UvLow, Sprite.UvHigh);
        var plane = Look switch
        {
            ParticleLook.Flat => (Transform.Right, Transform.Forward),
            ParticleLook.Upright => (batch.Right, Vector3.UnitY),
            _ => (batch.Right, batch.Up),
        };
        var at = 0;
        foreach (ref readonly var one in Particles)
        {
            var age = one.Age / one.Life;
            var color = one.Color * tint;
            if (ColorOverLife != null) color *= ColorOverLife.At(age);
            var half = one.Size * SizeOverLife.At(age) * scale / 2;
            var (x, y) = Axes(batch, one, half, world, plane);
            var place = MovesWithObject ? Vector3.Transform(one.Position, world) : one.Position;
            var nearer = batch.Nearer(place, Closer + (Look == ParticleLook.Flat ? 0.06f : half + 0.06f));
            (place, x, y) = (batch.Eye + (place - batch.Eye) * nearer, x * nearer, y * nearer);
            var packed = color.Packed;
            corners[at++] = new(place - x - y, new(low.X, high.Y), packed, look);
            corners[at++] = new(place - x + y, low, packed, look);
            corners[at++] = new(place + x + y, new(high.X, low.Y), packed, look);
            corners[at++] = new(place + x - y, high, packed, look);
        }
    }

    (Vector3 X, Vector3 Y) Axes(Batch batch, in Particle one, float half, in Matrix4x4 world, (Vector3 Right, Vector3 Up) plane)
    {
        if (Look == ParticleLook.Stretched)
        {
            var flight = MovesWithObject ? Vector3.TransformNormal(one.Velocity, world) : one.Velocity;
            var speed = flight.Length();
            if (speed > 0.001f)
            {
                var along = flight / speed;
                var side = Vector3.Cross(along, batch.Forward);
                return (along * (half + speed * Stretch / 2), side / MathF.Max(0.001f, side.Length()) * half);
            }
        }
        var (sin, cos) = MathF.SinCos(one.Turn);
        return ((plane.Right * cos + plane.Up * sin) * half, (plane.Up * cos - plane.Right * sin) * half);
    }

    void DrawMesh(Batch batch, in Particle one, in Matrix4x4 world, float scale)
    {
        var size = one.Size * SizeOverLife.At(one.Age / one.Life) * scale;
        // Each tumbles about an axis of its own, or leans a little its own way, which its length of life tells.
        var axis = Vector3.Normalize(new(MathF.Sin(one.Life * 91), Look == ParticleLook.Upright ? 4 : 0.4f, MathF.Cos(one.Life * 57)));
        var place = Matrix4x4.CreateScale(size) * Matrix4x4.CreateFromAxisAngle(axis, one.Turn);
        place.Translation = MovesWithObject ? Vector3.Transform(one.Position, world) : one.Position;
        batch.Mesh(Mesh!, SharedMaterial ?? s_debris, place);
    }

    float Any(Spread spread) => spread.Low == spread.High ? spread.Low : Any(spread.Low, spread.High);

    float Any(float low, float high)
    {
        m_random ^= m_random << 13;
        m_random ^= m_random >> 17;
        m_random ^= m_random << 5;
        return low + (high - low) * (m_random >> 8) * (1f / (1 << 24));
    }
}
