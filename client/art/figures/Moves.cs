namespace View;

/// <summary>All movements of one kind of figure. They are worked out when the first such figure appears, then shared.</summary>
sealed class Moves(Body body, Action<Moves> write, string prefix = "")
{
    readonly List<Clip> m_clips = [];

    public Body Body => body;

    public IReadOnlyList<Clip> Clips
    {
        get
        {
            // Two threads may ask at once: one prepares what the other already shows.
            lock (m_clips)
            {
                if (m_clips.Count == 0) write(this);
                return m_clips;
            }
        }
    }

    public void Loop(string name, float length, params (float, Pose)[] keys) => m_clips.Add(Motion.Make(body, prefix + name, length, Wrap.Loop, keys));
    public void Loop(string name, float length, Func<float, Pose> at) => m_clips.Add(Motion.Make(body, prefix + name, length, Wrap.Loop, at));
    public void Once(string name, float length, params (float, Pose)[] keys) => m_clips.Add(Motion.Make(body, prefix + name, length, Wrap.Once, keys));
    public void Once(string name, float length, Func<float, Pose> at) => m_clips.Add(Motion.Make(body, prefix + name, length, Wrap.Once, at));

    /// <summary>Stays in its last pose.</summary>
    public void Hold(string name, float length, params (float, Pose)[] keys) => m_clips.Add(Motion.Make(body, prefix + name, length, Wrap.Hold, keys));
}
