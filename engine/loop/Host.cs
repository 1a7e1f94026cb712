using System.Collections.Concurrent;
using System.Reflection;

namespace Engine;

/// <summary>Where in a frame other parts of the engine do their share.</summary>
public enum Phase
{
    /// <summary>Devices are read.</summary>
    Input,
    /// <summary>Once per fixed step: bodies move, triggers are told.</summary>
    Physics,
    /// <summary>Clicks and drags reach the interface.</summary>
    Events,
    /// <summary>Clips are evaluated.</summary>
    Animation,
    /// <summary>The interface is laid out.</summary>
    Layout,
    /// <summary>Cameras draw.</summary>
    Drawing,
}

[Flags]
enum Callbacks { None = 0, Start = 1, FixedStep = 2, Frame = 4, AfterFrame = 8 }

/// <summary>The frame loop, or game loop. One call of <see cref="Step"/> is one frame, with or without a picture.</summary>
public static class Host
{
    static readonly Dictionary<Type, Callbacks> s_callbacksOf = [];
    static readonly CallbackList s_starts = new(Callbacks.Start, static c => { if (!c.IsStarted) { c.IsStarted = true; c.OnStart(); } });
    static readonly CallbackList s_fixedSteps = new(Callbacks.FixedStep, static c => c.OnFixedStep());
    static readonly CallbackList s_frames = new(Callbacks.Frame, static c => c.OnFrame());
    static readonly CallbackList s_afterFrames = new(Callbacks.AfterFrame, static c => c.OnAfterFrame());
    static readonly List<Action>[] s_hooks = [.. Enum.GetValues<Phase>().Select(_ => new List<Action>())];
    static readonly ConcurrentQueue<Action> s_posted = new();
    static int s_mainThread = Environment.CurrentManagedThreadId;

    public static bool IsMainThread => Environment.CurrentManagedThreadId == s_mainThread;
    public static IReadOnlyList<SceneObject> Roots => SceneRegistry.Roots;

    /// <summary>Runs an action on the main thread at the start of its next frame.</summary>
    public static void Post(Action action) => s_posted.Enqueue(action);

    /// <summary>Adds a share of work to each frame. Shares of one phase run in the order in which they came.</summary>
    public static void Hook(Phase phase, Action share) => s_hooks[(int)phase].Add(share);
    public static void Unhook(Phase phase, Action share) => s_hooks[(int)phase].Remove(share);

    /// <summary>The first call of every program: makes the calling thread the main thread and brings awaited work back to it.</summary>
    public static void ClaimThread()
    {
        s_mainThread = Environment.CurrentManagedThreadId;
        SynchronizationContext.SetSynchronizationContext(new MainThreadContext());
        Marked.Prepare();
    }

    /// <summary>Advances the world by one frame that took this much real time.</summary>
    public static void Step(float realSeconds = 1f / 60)
    {
        var due = Time.Advance(realSeconds);
        RunPosted();
        Run(Phase.Input);
        for (var i = 0; i < due; i++) StepFixed();
        s_starts.Run();
        Run(Phase.Events);
        s_starts.Run();
        s_frames.Run();
        RoutineScheduler.RunFrame();
        Run(Phase.Animation);
        s_starts.Run();
        s_afterFrames.Run();
        SceneRegistry.DestroyDoomed();
        Run(Phase.Layout);
        Run(Phase.Drawing);
    }

    static void StepFixed()
    {
        Time.InFixedStep = true;
        Time.AdvanceFixed();
        s_starts.Run();
        s_fixedSteps.Run();
        Run(Phase.Physics);
        RoutineScheduler.RunFixed();
        Time.InFixedStep = false;
    }

    /// <summary>Destroys the whole world and sets the clocks to zero, as before the first frame.</summary>
    public static void Reset()
    {
        SceneRegistry.Clear(evenKept: true);
        SceneRegistry.DestroyDoomed();
        s_posted.Clear();
        Time.Reset();
    }

    public static void TellPaused(bool paused) => Tell(c => c.OnPause(paused));
    public static void TellFocused(bool focused) => Tell(c => c.OnFocus(focused));

    /// <summary>Returns when every component has had its say: saves are written here.</summary>
    public static void TellQuit() => Tell(static c => c.OnQuit());

    internal static void Enlist(Component component)
    {
        var wanted = CallbacksOf(component.GetType());
        if (component.IsStarted) wanted &= ~Callbacks.Start;
        wanted &= ~component.ListedFor;
        if (wanted == Callbacks.None) return;
        if (wanted.HasFlag(Callbacks.Start)) s_starts.Add(component);
        if (wanted.HasFlag(Callbacks.FixedStep)) s_fixedSteps.Add(component);
        if (wanted.HasFlag(Callbacks.Frame)) s_frames.Add(component);
        if (wanted.HasFlag(Callbacks.AfterFrame)) s_afterFrames.Add(component);
    }

    static Callbacks CallbacksOf(Type type)
    {
        if (s_callbacksOf.TryGetValue(type, out var known)) return known;
        var found = Callbacks.None;
        if (Overrides(type, nameof(Component.OnStart))) found |= Callbacks.Start;
        if (Overrides(type, nameof(Component.OnFixedStep))) found |= Callbacks.FixedStep;
        if (Overrides(type, nameof(Component.OnFrame))) found |= Callbacks.Frame;
        if (Overrides(type, nameof(Component.OnAfterFrame))) found |= Callbacks.AfterFrame;
        return s_callbacksOf[type] = found;
    }

    static bool Overrides(Type type, string callback) =>
        type.GetMethod(callback, BindingFlags.Instance | BindingFlags.Public | BindingFlags.NonPublic, [])!.DeclaringType != typeof(Component);

    static void Run(Phase phase)
    {
        var shares = s_hooks[(int)phase];
        for (var i = 0; i < shares.Count; i++)
        {
            try { shares[i](); }
            catch (Exception fault) { Log.Exception(fault, phase.ToString()); }
        }
    }

    static void RunPosted()
    {
        // What an action posts waits for the next frame.
        for (var left = s_posted.Count; left > 0 && s_posted.TryDequeue(out var action); left--)
        {
            try { action(); }
            catch (Exception fault) { Log.Exception(fault, "Posted work"); }
        }
    }

    static void Tell(Action<Component> notice)
    {
        var everyone = new List<Component>();
        foreach (var root in SceneRegistry.Roots) root.GetAllInChildren(everyone);
        foreach (var component in everyone)
            if (component.IsLive) component.Call(notice);
    }

    sealed class MainThreadContext : SynchronizationContext
    {
        public override void Post(SendOrPostCallback work, object? state) => Host.Post(() => work(state));
        public override SynchronizationContext CreateCopy() => this;
    }
}

/// <summary>The live components that want one callback, in the order in which they were made.</summary>
sealed class CallbackList(Callbacks kind, Action<Component> callback)
{
    readonly List<Component> m_listed = [];
    readonly List<Component> m_new = [];

    public void Add(Component component)
    {
        component.ListedFor |= kind;
        m_new.Add(component);
    }

    public void Run()
    {
        do
        {
            Tidy();
            for (var i = 0; i < m_listed.Count; i++)
                if (m_listed[i].IsLive) m_listed[i].Call(callback);
        }
        // Who is made in a start starts too before anybody's frame.
        while (kind == Callbacks.Start && m_new.Count > 0);
    }

    bool Wants(Component component) => component.IsLive && !(kind == Callbacks.Start && component.IsStarted);

    void Tidy()
    {
        var kept = 0;
        for (var i = 0; i < m_listed.Count; i++)
        {
            var component = m_listed[i];
            if (Wants(component)) m_listed[kept++] = component;
            else component.ListedFor &= ~kind;
        }
        m_listed.RemoveRange(kept, m_listed.Count - kept);
        if (m_new.Count == 0) return;

        var isSorted = true;
        foreach (var component in m_new)
        {
            if (!Wants(component))
            {
                component.ListedFor &= ~kind;
                continue;
            }
            isSorted &= m_listed.Count == 0 || m_listed[^1].Serial < component.Serial;
            m_listed.Add(component);
        }
        m_new.Clear();
        if (!isSorted) m_listed.Sort(static (a, b) => a.Serial.CompareTo(b.Serial));
    }
}
