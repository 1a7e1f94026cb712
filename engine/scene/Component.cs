using System.Collections;
using System.Diagnostics.CodeAnalysis;

namespace Engine;

/// <summary>
/// A behaviour or a look of a scene object. Callbacks come in this order: created (once, when first active), enabled,
/// started (once, before the first step or frame), then steps and frames while enabled and active; disabled, destroyed.
/// </summary>
public abstract class Component
{
    static long s_serials;

    bool m_enabled = true;
    bool m_created, m_isLeaving;
    List<(Event Event, Delegate Handler)>? m_heard;

    public SceneObject Object { get; private set; } = null!;
    public Transform Transform => Object.Transform;
    public bool IsDestroyed { get; private set; }

    /// <summary>Enabled, on an active object: exactly while this is true, the component gets its steps and frames.</summary>
    public bool IsLive { get; private set; }

    public bool Enabled
    {
        get => m_enabled;
        set
        {
            if (m_enabled == value) return;
            m_enabled = value;
            if (Object != null) Refresh();
        }
    }

    /// <summary>Rises with each component made; callbacks of one phase run in this order.</summary>
    internal long Serial { get; private set; }
    internal bool IsStarted { get; set; }
    internal Callbacks ListedFor { get; set; }
    internal List<Routine>? Routines { get; private set; }

    protected internal virtual void OnCreate() { }
    protected internal virtual void OnEnable() { }
    protected internal virtual void OnStart() { }
    protected internal virtual void OnFixedStep() { }
    protected internal virtual void OnFrame() { }
    protected internal virtual void OnAfterFrame() { }
    protected internal virtual void OnDisable() { }
    protected internal virtual void OnDestroy() { }
    protected internal virtual void OnParentChanged() { }
    protected internal virtual void OnPause(bool paused) { }
    protected internal virtual void OnFocus(bool focused) { }
    protected internal virtual void OnQuit() { }

    /// <summary>Runs a routine to its first wait at once; gives no handle when it ended there.</summary>
    public Routine? StartRoutine(IEnumerator steps)
    {
        if (!this.Exists() || !Object.ActiveInHierarchy)
        {
            Log.Error($"A routine cannot start on {Describe()}, which is not active.", Object);
            return null;
        }
        var routine = new Routine(this, steps);
        (Routines ??= []).Add(routine);
        RoutineScheduler.Begin(routine);
        return routine.IsRunning ? routine : null;
    }

    public void StopRoutine(Routine? routine)
    {
        if (routine?.Owner == this) routine.Stop();
    }

    public void StopAllRoutines()
    {
        if (Routines == null) return;
        for (var i = Routines.Count - 1; i >= 0; i--)
            if (i < Routines.Count) Routines[i].Stop();
    }

    /// <summary>Calls the handler each time this happens, until the component is disabled.</summary>
    protected void Hear<T>(Event<T> happening, T handler) where T : Delegate
    {
        happening.Add(handler);
        (m_heard ??= []).Add((happening, handler));
    }

    /// <summary>The same for a handler that only wants to know that any of these happened.</summary>
    protected void Hear(Action handler, params ReadOnlySpan<Event> happenings)
    {
        m_heard ??= [];
        foreach (var happening in happenings) m_heard.Add((happening, happening.Add(handler)));
    }

    void EndHearing()
    {
        if (m_heard == null) return;
        foreach (var (happening, handler) in m_heard) happening.Remove(handler);
        m_heard.Clear();
    }

    /// <summary>Removes this component alone at the end of the frame.</summary>
    public void Remove() => SceneRegistry.DestroyLater(this);

    public void RemoveNow()
    {
        Release();
        Object.Remove(this);
    }

    internal void Attach(SceneObject owner)
    {
        if (Object != null) throw new InvalidOperationException($"{Describe()} already has an object.");
        Object = owner;
        Serial = ++s_serials;
    }

    /// <summary>Brings the component's callbacks up to what its flags say. Callbacks may change those flags again.</summary>
    internal void Refresh()
    {
        if (!Object.ActiveInHierarchy) StopAllRoutines();
        if (!m_created)
        {
            if (!Object.ActiveInHierarchy || m_isLeaving) return;
            m_created = true;
            Call(static c => c.OnCreate());
        }
        var live = m_enabled && !m_isLeaving && Object.ActiveInHierarchy;
        if (live == IsLive) return;
        IsLive = live;
        if (live)
        {
            Host.Enlist(this);
            Call(static c => c.OnEnable());
        }
        else
        {
            EndHearing();
            Call(static c => c.OnDisable());
        }
    }

    /// <summary>Its last callbacks may ask for its end again, or try to wake it: both change nothing.</summary>
    internal void Release()
    {
        if (m_isLeaving) return;
        m_isLeaving = true;
        Refresh();
        if (m_created) Call(static c => c.OnDestroy());
        EndHearing();
        IsDestroyed = true;
        StopAllRoutines();
    }

    internal void TellParentChanged()
    {
        if (m_created && !m_isLeaving) Call(static c => c.OnParentChanged());
    }

    /// <summary>A fault in one callback is logged with its place, and the loop goes on.</summary>
    internal void Call(Action<Component> callback)
    {
        try { callback(this); }
        catch (Exception fault) { Log.Exception(fault, Describe(), Object); }
    }

    internal string Describe() => $"{GetType().Name} of \"{Object?.Name}\"";
}

public static class Existence
{
    /// <summary>False for null and for what was destroyed. Use this, not a null test, for anything that may have been.</summary>
    public static bool Exists([NotNullWhen(true)] this SceneObject? thing) => thing is { IsDestroyed: false };
    public static bool Exists([NotNullWhen(true)] this Component? thing) => thing is { IsDestroyed: false };
    public static bool Exists([NotNullWhen(true)] this Transform? thing) => thing is { Object.IsDestroyed: false };
}
