namespace Engine;

/// <summary>Plays one clip at a time and changes between them by rules over a few named values.</summary>
public sealed class StateMachine : Component
{
    /// <summary>A clip that the machine can be in, and the ways out of it.</summary>
    public sealed class State
    {
        internal readonly List<(string To, Func<StateMachine, bool> When, float Fade)> Ways = [];

        internal State(string name, string clip) => (Name, Clip) = (name, clip);

        public string Name { get; }
        public string Clip { get; }

        /// <summary>Runs each frame while the machine is in this state.</summary>
        public Action<StateMachine>? OnFrame { get; set; }

        public State To(string state, Func<StateMachine, bool> when, float fade = 0.1f)
        {
            Ways.Add((state, when, fade));
            return this;
        }

        /// <summary>Takes this way when the trigger was pulled, and uses it up.</summary>
        public State On(string trigger, string state, float fade = 0.1f) => To(state, m => m.Consume(trigger), fade);

        public State AtEnd(string state, float fade = 0.1f) => To(state, m => m.HasEnded, fade);
    }

    readonly List<State> m_states = [];
    readonly Dictionary<string, float> m_values = [];

    public State? Current { get; private set; }

    ClipPlayer Player => field ??= Object.GetOrAdd<ClipPlayer>();

    /// <summary>The current clip has run through at least once.</summary>
    public bool HasEnded => Current != null && Player[Current.Clip] is not { Enabled: true, NormalizedTime: < 1 };

    /// <summary>Adds a state; the machine begins in the first one.</summary>
    public State Add(string name, string? clip = null)
    {
        var state = new State(name, clip ?? name);
        m_states.Add(state);
        return state;
    }

    public float GetFloat(string name) => m_values.GetValueOrDefault(name);
    public void SetFloat(string name, float value) => m_values[name] = value;
    public bool GetBool(string name) => GetFloat(name) != 0;
    public void SetBool(string name, bool value) => SetFloat(name, value ? 1 : 0);
    public void SetTrigger(string name) => SetBool(name, true);

    /// <summary>Enters a state at once, from its start.</summary>
    public void Play(string state) => Enter(state, 0);

    /// <summary>Forgets all values and begins anew.</summary>
    public void Rebind()
    {
        m_values.Clear();
        if (m_states.Count > 0) Enter(m_states[0].Name, 0);
    }

    protected internal override void OnStart()
    {
        if (Current == null) Rebind();
    }

    protected internal override void OnFrame() => Decide();

    void Decide()
    {
        if (Current == null) return;
        Current.OnFrame?.Invoke(this);
        foreach (var (to, when, fade) in Current.Ways)
        {
            if (!when(this)) continue;
            Enter(to, fade);
            return;
        }
    }

    void Enter(string name, float fade)
    {
        foreach (var state in m_states)
        {
            if (state.Name != name) continue;
            Current = state;
            if (Player[state.Clip] is { } clip) clip.Enabled = false;
            if (fade > 0) Player.CrossFade(state.Clip, fade);
            else Player.Play(state.Clip);
            return;
        }
        Log.Warning($"\"{Object.Name}\" has no state \"{name}\".", Object);
    }

    bool Consume(string trigger) => GetBool(trigger) && m_values.Remove(trigger);
}
