namespace Engine;

/// <summary>What a clip does at its end.</summary>
public enum Wrap { Once, Loop, Hold }

/// <summary>One key of a movement: a moment, as a part of the clip's length, and a value there.</summary>
public readonly record struct Key(float At, float X, float Y, float Z)
{
    internal Vector3 Value => new(X, Y, Z);
    public static implicit operator Key((float At, float X, float Y, float Z) key) => new(key.At, key.X, key.Y, key.Z);
}

/// <summary>
/// A movement of named parts, told as keyframes with soft curves between them. All values are changes from the pose in
/// which the parts rest, so one clip fits figures of any build. A clip that somebody works out gets its movement when it
/// is first played.
/// </summary>
public sealed class Clip(string name, float length, Wrap wrap = Wrap.Loop, Action<Clip>? write = null)
{
    const float FramesPerSecond = 40;

    readonly Dictionary<string, Track> m_tracks = [];

    public string Name => name;
    public float Length => length;
    public Wrap Wrap => wrap;

    internal IReadOnlyDictionary<string, Track> Tracks
    {
        get
        {
            var writing = write;
            write = null;
            writing?.Invoke(this);
            return m_tracks;
        }
    }

    /// <summary>A part has one frame more than this, for both ends of the clip.</summary>
    public int FrameCount { get; } = Math.Clamp((int)(length * FramesPerSecond), 8, 400);

    /// <summary>Moves a part in its parent's space.</summary>
    public Clip Move(string part, params ReadOnlySpan<Key> keys)
    {
        TrackOf(part).Moves = Bake(keys);
        return this;
    }

    /// <summary>Takes a part's movement frame by frame, from whoever worked it out already.</summary>
    public Clip Frames(string part, Quaternion[]? turns, Vector3[]? moves = null, Vector3[]? scales = null)
    {
        if ((turns ?? (Array?)moves ?? scales)?.Length != FrameCount + 1) throw new ArgumentException($"The clip \"{name}\" wants {FrameCount + 1} frames of \"{part}\".");
        var track = TrackOf(part);
        (track.Turns, track.Moves, track.Scales) = (turns, moves, scales);
        return this;
    }

    /// <summary>Gives a number to whatever the caller wants to change with it, such as an opacity: x of each key.</summary>
    public Clip Value(string part, Action<SceneObject, float> apply, params ReadOnlySpan<Key> keys)
    {
        var track = TrackOf(part);
        track.Values = Bake(keys);
        track.Apply = apply;
        return this;
    }

    Track TrackOf(string part)
    {
        if (!m_tracks.TryGetValue(part, out var track)) m_tracks[part] = track = new();
        return track;
    }

    /// <summary>Curves cost time to follow, so they are followed once, into evenly spaced frames.</summary>
    Vector3[] Bake(ReadOnlySpan<Key> keys)
    {
        if (keys.Length == 0) throw new ArgumentException($"A part of the clip \"{name}\" has no keys.");
        var slopes = new Vector3[keys.Length];
        for (var i = 0; i < keys.Length; i++) slopes[i] = Slope(keys, i);
        var frames = new Vector3[FrameCount + 1];
        for (int i = 0, next = 0; i <= FrameCount; i++)
        {
            var at = (float)i / FrameCount;
            while (next < keys.Length && keys[next].At <= at) next++;
            frames[i] = next == 0 ? keys[0].Value : next == keys.Length ? keys[^1].Value : Between(keys[next - 1], keys[next], slopes[next - 1], slopes[next], at);
        }
        return frames;
    }

    Vector3 Slope(ReadOnlySpan<Key> keys, int i)
    {
        // The ends of a loop meet: its last key stands before its first.
        var isRound = wrap == Wrap.Loop && keys.Length > 2 && keys[0].Value == keys[^1].Value;
        if ((i == 0 || i == keys.Length - 1) && !isRound) return default;
        var (here, before, after) = (keys[i], keys[i == 0 ? ^2 : i - 1], keys[i == keys.Length - 1 ? 1 : i + 1]);
        var gapBefore = i == 0 ? 1 - before.At : here.At - before.At;
        var gapAfter = i == keys.Length - 1 ? after.At : after.At - here.At;
        var into = (here.Value - before.Value) / MathF.Max(gapBefore, 1e-4f);
        var outOf = (after.Value - here.Value) / MathF.Max(gapAfter, 1e-4f);
        return new(Gentle(into.X, outOf.X), Gentle(into.Y, outOf.Y), Gentle(into.Z, outOf.Z));
    }

    /// <summary>The harmonic mean rests at turning points and never shoots over a key.</summary>
    static float Gentle(float into, float outOf) => into * outOf <= 0 ? 0 : 2 * into * outOf / (into + outOf);

    static Vector3 Between(Key a, Key b, Vector3 slopeA, Vector3 slopeB, float at)
    {
        var gap = b.At - a.At;
        var t = (at - a.At) / gap;
        var (t2, t3) = (t * t, t * t * t);
        return a.Value * (2 * t3 - 3 * t2 + 1) + slopeA * ((t3 - 2 * t2 + t) * gap) + b.Value * (3 * t2 - 2 * t3) + slopeB * ((t3 - t2) * gap);
    }

    /// <summary>What a clip does to one part, frame by frame.</summary>
    internal sealed class Track
    {
        public Quaternion[]? Turns;
        public Vector3[]? Moves, Scales, Values;
        public Action<SceneObject, float>? Apply;
    }
}
