namespace Engine;

/// <summary>One clip of a player, with its own clock. Whoever sets weights each frame blends by hand.</summary>
public sealed class ClipState
{
    internal readonly Clip Clip;
    /// <summary>What the clip does to each part of its player; null until it is first played.</summary>
    internal Clip.Track?[]? Tracks;
    internal float FadeTo, FadeSpeed;

    internal ClipState(Clip clip, string name) => (Clip, Name, Wrap) = (clip, name, clip.Wrap);

    public string Name { get; }
    public float Length => Clip.Length;
    public Wrap Wrap { get; set; }

    /// <summary>A clip that is not enabled adds nothing; with none enabled the last pose holds.</summary>
    public bool Enabled { get; set; }
    public float Weight { get; set; }
    public float Speed { get; set; } = 1;

    /// <summary>Seconds since the clip's start; rises beyond the length while it loops.</summary>
    public float Time { get; set; }

    public float NormalizedTime { get => Time / Length; set => Time = value * Length; }
    /// <summary>Whole clips a second.</summary>
    public float NormalizedSpeed { get => Speed / Length; set => Speed = value * Length; }

    internal void FadeTowards(float weight, float seconds)
    {
        FadeTo = weight;
        FadeSpeed = seconds > 0 ? 1 / seconds : 0;
        if (seconds > 0) return;
        Weight = weight;
        Enabled = weight > 0;
    }

    internal void Advance(float step)
    {
        if (FadeSpeed > 0)
        {
            Weight = Weight < FadeTo ? MathF.Min(FadeTo, Weight + FadeSpeed * step) : MathF.Max(FadeTo, Weight - FadeSpeed * step);
            if (Weight == FadeTo)
            {
                FadeSpeed = 0;
                if (Weight == 0) Enabled = false;
            }
        }
        Time += step * Speed;
        if (Time < Length || Wrap == Wrap.Loop) return;
        if (Wrap == Wrap.Hold) Time = Length;
    }

    /// <summary>Where in the baked frames the clip stands: a frame, and the way from it to the next.</summary>
    internal (int Frame, float Part) Place()
    {
        var at = Time / Length;
        at = Wrap == Wrap.Loop ? at - MathF.Floor(at) : Math.Clamp(at, 0, 1);
        var exact = at * Clip.FrameCount;
        var frame = Math.Min((int)exact, Clip.FrameCount - 1);
        return (frame, exact - frame);
    }
}

/// <summary>Moves the parts below its object by clips, several at once, each with its weight.</summary>
public sealed class ClipPlayer : Component
{
    struct Part
    {
        public Transform Place;
        public Vector3 Position, Scale;
        public Quaternion Rotation;
        public bool IsTurned, IsMoved, IsSized;
    }

    static readonly List<ClipPlayer> s_live = [];

    readonly List<ClipState> m_states = [];
    readonly List<(ClipState State, float Seconds)> m_queue = [];
    readonly List<Renderer> m_renderers = [];
    Part[] m_parts = [];
    ClipState[] m_active = [];
    (int Frame, float Part)[] m_places = [];

    static ClipPlayer() => Host.Hook(Phase.Animation, StepAll);

    /// <summary>All clips, in the order in which they were added.</summary>
    public ListView<ClipState> States => new(m_states);

    /// <summary>Runs on real time, whatever the world's clock does.</summary>
    public bool UsesRealTime { get; set; }

    /// <summary>Leaves the pose as it is while no camera sees any renderer below; the clocks run on.</summary>
    public bool RestsUnseen { get; set; }

    /// <summary>The clip of that name; null when there is none.</summary>
    public ClipState? this[string name]
    {
        get
        {
            foreach (var state in m_states)
                if (state.Name == name) return state;
            return null;
        }
    }

    public bool IsPlaying
    {
        get
        {
            foreach (var state in m_states)
                if (state.Enabled) return true;
            return false;
        }
    }

    public ClipState Add(Clip clip, string? name = null)
    {
        var state = new ClipState(clip, name ?? clip.Name);
        m_states.Add(state);
        if (m_active.Length < m_states.Count) (m_active, m_places) = (new ClipState[m_states.Count * 2], new (int, float)[m_states.Count * 2]);
        return state;
    }

    /// <summary>Plays one clip alone. One that runs already goes on where it is.</summary>
    public void Play(string name)
    {
        if (Want(name) is not { } wanted) return;
        m_queue.Clear();
        foreach (var state in m_states)
        {
            state.FadeSpeed = 0;
            if (state != wanted) state.Enabled = false;
        }
        Begin(wanted);
        wanted.Weight = 1;
    }

    public void CrossFade(string name, float seconds = 0.3f)
    {
        if (Want(name) is not { } wanted) return;
        m_queue.Clear();
        FadeTo(wanted, seconds);
    }

    /// <summary>Fades to a clip when those that run now come to their end.</summary>
    public void CrossFadeQueued(string name, float seconds = 0.3f)
    {
        if (Want(name) is { } wanted) m_queue.Add((wanted, seconds));
    }

    /// <summary>Takes the pose that the clips give now, without waiting for the next frame.</summary>
    public void Sample()
    {
        var (count, total) = (0, 0f);
        foreach (var state in m_states)
        {
            if (!state.Enabled || state.Weight <= 0) continue;
            if (state.Tracks == null) Bind(state);
            m_places[count] = state.Place();
            m_active[count++] = state;
            total += state.Weight;
        }
        if (count == 0) return;
        var scale = 1 / MathF.Min(total, 1);
        for (var i = 0; i < m_parts.Length; i++) Pose(ref m_parts[i], i, count, scale);
    }

    protected internal override void OnEnable()
    {
        s_live.Add(this);
        m_renderers.Clear();
    }

    protected internal override void OnDisable() => s_live.Remove(this);

    static void StepAll()
    {
        for (var i = 0; i < s_live.Count; i++) s_live[i].Step(s_live[i].UsesRealTime ? Time.RealStep : Time.Step * Time.MotionPace);
    }

    internal void Step(float seconds)
    {
        foreach (var state in m_states)
            if (state.Enabled) state.Advance(seconds);
        if (!RestsUnseen || IsSeen()) Sample();
        // One that ended shows its last frame once before it lets go.
        foreach (var state in m_states)
            if (state.Enabled && state.Wrap == Wrap.Once && state.Time >= state.Length) (state.Enabled, state.Time) = (false, 0);
        StartQueued();
    }

    void StartQueued()
    {
        if (m_queue.Count == 0) return;
        var (next, seconds) = m_queue[0];
        foreach (var state in m_states)
            if (state.Enabled && (state.FadeSpeed == 0 || state.FadeTo > 0) && (state.Wrap == Wrap.Loop || state.Time + seconds * state.Speed < state.Length)) return;
        m_queue.RemoveAt(0);
        FadeTo(next, seconds);
    }

    void FadeTo(ClipState wanted, float seconds)
    {
        foreach (var state in m_states)
            if (state.Enabled && state != wanted) state.FadeTowards(0, seconds);
        Begin(wanted);
        wanted.FadeTowards(1, seconds);
    }

    static void Begin(ClipState state)
    {
        if (state.Enabled && (state.Wrap == Wrap.Loop || state.Time < state.Length)) return;
        (state.Enabled, state.Time, state.Weight) = (true, 0, 0);
    }

    ClipState? Want(string name)
    {
        var state = this[name];
        if (state == null) Log.Warning($"\"{Object.Name}\" has no clip \"{name}\".", Object);
        return state;
    }

    bool IsSeen()
    {
        if (m_renderers.Count == 0) Object.GetAllInChildren(m_renderers, Search.All);
        foreach (var renderer in m_renderers)
            if (renderer.IsVisible) return true;
        return m_renderers.Count == 0;
    }

    /// <summary>Finds the parts that a clip names, and keeps the pose in which they rest.</summary>
    void Bind(ClipState state)
    {
        var tracks = new List<Clip.Track?>(new Clip.Track?[m_parts.Length]);
        var parts = new List<Part>(m_parts);
        foreach (var (name, track) in state.Clip.Tracks)
        {
            var place = name == "" ? Transform : name.Contains('/') ? Transform.Find(name) : Transform.FindDeep(name);
            if (place == null) continue;
            var index = parts.FindIndex(part => part.Place == place);
            if (index >= 0)
            {
                tracks[index] = track;
                continue;
            }
            parts.Add(new() { Place = place, Position = place.LocalPosition, Rotation = place.LocalRotation, Scale = place.LocalScale });
            tracks.Add(track);
        }
        state.Tracks = [.. tracks];
        m_parts = [.. parts];
        foreach (var other in m_states)
            if (other.Tracks != null) Array.Resize(ref other.Tracks, m_parts.Length);
    }

    void Pose(ref Part part, int index, int count, float scale)
    {
        Vector3 move = default, size = default;
        Quaternion turn = default;
        float moved = 0, sized = 0, turned = 0;
        for (var i = 0; i < count; i++)
        {
            if (m_active[i].Tracks![index] is not { } track) continue;
            var (frame, between) = m_places[i];
            var weight = m_active[i].Weight * scale;
            if (track.Turns is { } turns)
            {
                turn = Add(turn, Add(turns[frame] * (1 - between), turns[frame + 1] * between), weight);
                turned += weight;
            }
            if (track.Moves is { } moves)
            {
                move += Vector3.Lerp(moves[frame], moves[frame + 1], between) * weight;
                moved += weight;
            }
            if (track.Scales is { } scales)
            {
                size += Vector3.Lerp(scales[frame], scales[frame + 1], between) * weight;
                sized += weight;
            }
            if (track.Apply != null) track.Apply(part.Place.Object, track.Values![frame].X + (track.Values[frame + 1].X - track.Values[frame].X) * between);
        }
        // What the clips leave open belongs to the pose of rest, so a part fades in and out with the clip that moves it,
        // and goes back to rest when that clip ends between two frames.
        if (turned > 0 || part.IsTurned) part.Place.LocalRotation = part.Rotation * Quaternion.Normalize(Add(turn, Quaternion.Identity, MathF.Max(0, 1 - turned)));
        if (moved > 0 || part.IsMoved) part.Place.LocalPosition = part.Position + move / MathF.Max(1, moved);
        if (sized > 0 || part.IsSized) part.Place.LocalScale = part.Scale * (size + Vector3.One * MathF.Max(0, 1 - sized)) / MathF.Max(1, sized);
        (part.IsTurned, part.IsMoved, part.IsSized) = (turned > 0, moved > 0, sized > 0);
    }

    static Quaternion Add(Quaternion sum, Quaternion turn, float weight = 1) =>
        Quaternion.Dot(sum, turn) < 0 ? sum - turn * weight : sum + turn * weight;
}
