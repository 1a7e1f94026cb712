namespace View;

/// <summary>
/// Moves a figure by clips: one state goes on and on, and one action at a time takes its place. It blends from each to the
/// next by its own weights, and stretches an action over the time that it should take. What a kind of figure can do, and
/// what it does when, stands in its <see cref="Repertoire"/>.
/// </summary>
public partial class ClipAnimator(Repertoire repertoire) : Performer
{
    /// <summary>The clips of a state or an action, by their places among all clips of the figure.</summary>
    sealed record Clips(int[] Places, float Fade, float End = 1, Playback Playback = Playback.Random, bool IsLocked = false, float RandomDelay = 0)
    {
        public int Last { get; set; } = -1;
    }

    const float ShortestAction = 0.01f, PoseTime = 0.3f;

    readonly Clips?[] m_states = new Clips?[Enum.GetValues<State>().Length];
    readonly Clips?[] m_actions = new Clips?[Enum.GetValues<Action>().Length];
    readonly List<ClipState> m_clips = [];
    float[] m_from = [], m_to = [];
    float m_fadeTime, m_fade, m_hold;
    State m_state;
    float m_stateSpeed = -1;
    float m_actionTime, m_actionDuration;
    (float Delay, Action Action, float Duration, int Clip, bool OverrideSelf, float Frame) m_delayed;

    protected internal Repertoire Repertoire => repertoire;
    public ClipPlayer Player { get; private set; } = null!;
    public Action CurrentAction { get; private set; }
    public State TargetState => m_state;
    public bool IsRunning => CurrentAction == Action.NONE && m_state is >= State.RUN and <= State.RUN_STAFF_FEMALE or State.RUN_MONKEY;

    /// <summary>While its state is not NONE, it wins over every other choice.</summary>
    public (State State, float Speed) OverrideAnimationState { get; set; }

    /// <summary>Menus go on while the game stands.</summary>
    public bool UseUnscaledTime
    {
        get => Player.UsesRealTime;
        set => Player.UsesRealTime = value;
    }

    public event System.Action<State>? OnAnimationStateChanged;
    public event System.Action<Action>? OnAnimationActionTriggered;

    public bool HasState(State state) => m_states[(int)state] != null;
    public bool HasAction(Action action) => m_actions[(int)action] != null;

    protected override void OnCreate()
    {
        Player = Object.GetInChildren<ClipPlayer>(Search.All) ?? Object.Add<ClipPlayer>();
        foreach (var (state, fade, names) in repertoire.States)
            if (Register(names, Wrap.Loop) is { Length: > 0 } places) m_states[(int)state] = new(places, fade);
        m_states[(int)State.NONE] ??= m_states[(int)State.IDLE];
        foreach (var row in repertoire.Actions)
            if (Register(row.Names, Wrap.Hold) is { Length: > 0 } places) m_actions[(int)row.Action] = new(places, row.Fade, row.End, row.Playback, row.IsLocked, row.RandomDelay);
        (m_from, m_to) = (new float[m_clips.Count], new float[m_clips.Count]);
    }

    /// <summary>Figures that lack a clip do without it.</summary>
    int[] Register(string[] names, Wrap wrap)
    {
        var places = new List<int>(names.Length);
        foreach (var name in names)
        {
            if (Player[repertoire.Prefix + name] is not { } clip) continue;
            clip.Wrap = wrap;
            if (!m_clips.Contains(clip)) m_clips.Add(clip);
            places.Add(m_clips.IndexOf(clip));
        }
        return [.. places];
    }

    protected override void OnEnable()
    {
        (m_state, m_hold) = (State.NONE, 0);
        StopAction();
        Player.Enabled = true;
        SetPose(GetActiveIdleState());
    }

    protected override void OnDisable() => (m_hold, Player.Enabled) = (0, false);

    /// <summary>Plays an action once over so many seconds. One that is unknown or may not begin now is passed over.</summary>
    /// <param name="clip">Of those that the figure has; beyond them the last one, and -1 leaves the choice open.</param>
    /// <param name="frame">From 0 to 1: over its time it comes to this moment of the clip, and stays in it.</param>
    public void StartAction(Action action, float duration, int clip = -1, bool overrideSelf = true, float frame = -1)
    {
        if (m_actions[(int)action] is { RandomDelay: > 0 } late) m_delayed = (Chance.Value * late.RandomDelay, action, duration, clip, overrideSelf, frame);
        else Start(action, duration, clip, overrideSelf, frame);
    }

    void Start(Action action, float duration, int clip, bool overrideSelf, float frame)
    {
        if (m_actions[(int)action] is not { } clips || action == CurrentAction && !overrideSelf) return;
        if (CurrentAction != Action.NONE && m_actions[(int)CurrentAction]!.IsLocked) return;

        var place = clips.Places[clip >= 0 ? Math.Min(clip, clips.Places.Length - 1) : Next(clips)];
        CurrentAction = action;
        m_actionDuration = MathF.Max(duration, ShortestAction);
        (m_actionTime, m_state) = (0, State.NONE);
        FadeFromHere(frame < 0 ? clips.Fade : m_actionDuration);
        Begin(place, MathF.Max(0, frame) * m_clips[place].Length, frame < 0 ? m_clips[place].Length / m_actionDuration : 0);
        OnAnimationActionTriggered?.Invoke(action);
    }

    static int Next(Clips clips) => clips.Playback == Playback.Random
        ? Binder.EngineRandom.Range(0, clips.Places.Length)
        : clips.Last = (clips.Last + 1) % clips.Places.Length;

    public void StopAction()
    {
        if (m_actions[(int)CurrentAction] is { Playback: Playback.All } clips) clips.Last = -1;
        CurrentAction = Action.NONE;
    }

    void EndAction(Clips clips)
    {
        var action = CurrentAction;
        if (clips.Playback != Playback.All || clips.Last == clips.Places.Length - 1)
        {
            StopAction();
            return;
        }
        CurrentAction = Action.NONE;
        StartAction(action, m_actionDuration);
    }

    /// <summary>Takes a state's pose at once.</summary>
    public void SetPose(State state)
    {
        if (m_states[(int)state] is not { } clips) return;

        FadeFromHere(0);
        Begin(clips.Places[0], PoseTime * m_clips[clips.Places[0]].Length, 1);
        Blend();
    }

    /// <summary>Holds the pose as it is.</summary>
    public void Freeze()
    {
        foreach (var clip in m_clips) clip.Enabled = false;
    }

    /// <summary>Stands still for a moment, as if the blow had met something.</summary>
    public void Hold(float seconds)
    {
        if (Player.IsLive) (m_hold, Player.Enabled) = (seconds, false);
    }

    protected override void OnFrame()
    {
        if (m_hold > 0 && (m_hold -= Time.Step) <= 0) Player.Enabled = true;
        if (!Player.IsLive) return;

        var step = UseUnscaledTime ? Time.RealStep : Time.Step;
        StartDelayed(step);
        if (CurrentAction == Action.NONE) FollowState();
        else if (m_fadeTime >= m_fade)
        {
            var clips = m_actions[(int)CurrentAction]!;
            if (m_actionTime > m_actionDuration * clips.End) EndAction(clips);
            m_actionTime += step;
        }
        Blend();
        m_fadeTime += step;
        OnUpdate(step);
    }

    void StartDelayed(float step)
    {
        if (m_delayed.Action == Action.NONE || (m_delayed.Delay -= step) > 0) return;

        Start(m_delayed.Action, m_delayed.Duration, m_delayed.Clip, m_delayed.OverrideSelf, m_delayed.Frame);
        m_delayed = default;
    }

    void FollowState()
    {
        var mayChange = TryChooseState(out var state, out var speed);
        if (m_states[(int)state] is not { } clips) return;

        if (mayChange && state != m_state)
        {
            (m_state, m_stateSpeed) = (state, speed);
            FadeFromHere(clips.Fade);
            var phase = FirstPhase;
            foreach (var place in clips.Places) Begin(place, phase * m_clips[place].Length, speed);
            OnAnimationStateChanged?.Invoke(state);
        }
        if (speed == m_stateSpeed) return;

        m_stateSpeed = speed;
        foreach (var place in clips.Places) m_clips[place].Speed = speed;
    }

    bool TryChooseState(out State state, out float speed)
    {
        (state, speed) = OverrideAnimationState;
        if (state != State.NONE) return true;

        (state, speed) = (GetActiveIdleState(), 1);
        if (View.IsMenuView || Character is not { } character || GameLogic.Binder.GameState.ActiveDungeon == null) return true;
        return !character.IsDead && !character.Stunned.IsActive && TryChooseState(character, ref state, ref speed);
    }

    /// <summary>Where a state begins, from 0 to 1: else a crowd would move as one.</summary>
    protected virtual float FirstPhase => Chance.Value;

    void FadeFromHere(float seconds)
    {
        (m_fadeTime, m_fade) = (0, seconds);
        for (var i = 0; i < m_clips.Count; i++) (m_from[i], m_to[i]) = (m_clips[i].Weight, 0);
    }

    void Begin(int place, float time, float speed)
    {
        m_to[place] = 1;
        (m_clips[place].Enabled, m_clips[place].Time, m_clips[place].Speed) = (true, time, speed);
    }

    void Blend()
    {
        var share = m_fade <= 0 ? 1 : Math.Clamp(m_fadeTime / m_fade, 0, 1);
        for (var i = 0; i < m_clips.Count; i++)
        {
            var weight = m_from[i] + (m_to[i] - m_from[i]) * share;
            m_clips[i].Weight = weight;
            if (weight == 0 && m_to[i] == 0) m_clips[i].Enabled = false;
        }
    }

    // While somebody is stunned, nothing moves; afterwards he begins again whatever he does.
    public override void OnConditionPushed(CharacterConditionType condition)
    {
        if (condition == CharacterConditionType.Stun && Character!.Stunned.ActiveCount == 1) Freeze();
    }

    public override void OnConditionPopped(CharacterConditionType condition)
    {
        if (condition == CharacterConditionType.Stun && !Character!.Stunned.IsActive) m_state = State.NONE;
    }

    protected virtual void OnUpdate(float step) { }
}
