/*
 * Drives coroutines on the main loop. Beginning a routine runs it at once to its first wait, and
 * the scheduler then files it in one of two lists: one that the host runs in each fixed step, one
 * that it runs once a frame after the components' frame callbacks. The routine itself keeps what
 * it awaits and judges from the clocks whether it may go on. A fault in its steps is logged and
 * ends that routine alone.
 */
using System.Collections;

namespace Engine;

/// <summary>What a routine may wait for. Yielding null, or anything unknown, waits for the next frame.</summary>
public abstract class Wait
{
    public static readonly Wait FixedStep = new ForFixedStep();

    /// <summary>Seconds of the world's time.</summary>
    public static Wait Seconds(float seconds) => new ForSeconds(seconds, false);
    public static Wait RealSeconds(float seconds) => new ForSeconds(seconds, true);
    public static Wait Until(Func<bool> condition) => new ForCondition(condition);

    internal sealed class ForFixedStep : Wait;
    /// <summary>
    /// Holds only the length; the due time is kept in the routine, so one instance can be yielded
    /// again or by several routines.
    /// </summary>
    internal sealed class ForSeconds(float seconds, bool real) : Wait
    {
        public float Length => seconds;
        public bool IsReal => real;
    }
    internal sealed class ForCondition(Func<bool> condition) : Wait
    {
        public bool IsMet => condition();
    }
}

/// <summary>Work that spans frames, a coroutine: a plain enumerator that runs on a component until it ends, is stopped, or its object sleeps.</summary>
public sealed class Routine
{
    /// <summary>
    /// Innermost enumerator on top; the ones below are held until it ends.
    /// </summary>
    readonly Stack<IEnumerator> m_steps = new();
    object? m_awaited;
    double m_due;
    int m_yieldFrame;

    internal Routine(Component owner, IEnumerator steps)
    {
        Owner = owner;
        m_steps.Push(steps);
    }

    public Component Owner { get; }
    public bool IsRunning { get; private set; } = true;
    internal bool WaitsForFixedStep => m_awaited is Wait.ForFixedStep;

    /// <summary>
    /// Times and conditions need a later frame than the yield, so a wait of 0 seconds still costs a
    /// frame. A routine or task has no such check and may let this one go on within the same frame.
    /// </summary>
    internal bool IsReady => m_awaited switch
    {
        Wait.ForSeconds wait => Time.Frame > m_yieldFrame && (wait.IsReal ? Time.RealNowExact : Time.Now) >= m_due,
        Wait.ForCondition wait => Time.Frame > m_yieldFrame && IsMet(wait),
        Routine other => !other.IsRunning,
        Task task => task.IsCompleted,
        _ => Time.Frame > m_yieldFrame,
    };

    internal void Stop()
    {
        if (!IsRunning) return;
        IsRunning = false;
        Owner.Routines!.Remove(this);
    }

    /// <summary>Runs to the next wait.</summary>
    internal void Advance()
    {
        // A failed task is logged, yet the routine goes on after it; a cancelled one has no
        // exception and passes silently.
        if (m_awaited is Task { Exception: { } failure }) Report(failure);
        m_awaited = null;
        try
        {
            while (IsRunning)
            {
                var steps = m_steps.Peek();
                if (!steps.MoveNext())
                {
                    m_steps.Pop();
                    if (m_steps.Count > 0) continue;
                    Stop();
                    return;
                }
                // A routine stopped from inside its own step finishes that step and nothing after it.
                if (!IsRunning) return;
                // A nested enumerator starts at once, and when it ends the outer one resumes in
                // the same call, so nesting costs no frame.
                if (steps.Current is IEnumerator nested)
                {
                    m_steps.Push(nested);
                    continue;
                }
                Await(steps.Current);
                return;
            }
        }
        catch (Exception fault)
        {
            Report(fault);
            Stop();
        }
    }

    bool IsMet(Wait.ForCondition wait)
    {
        try { return wait.IsMet; }
        catch (Exception fault)
        {
            Report(fault);
            Stop();
            return false;
        }
    }

    void Report(Exception fault) => Log.Exception(fault, $"A routine of {Owner.Describe()}", Owner.Object);

    void Await(object? awaited)
    {
        m_awaited = awaited;
        m_yieldFrame = Time.Frame;
        // Yielding 0.5 seconds at 2.0 gives a due time of 2.5, on whichever clock the wait names.
        if (awaited is Wait.ForSeconds wait) m_due = (wait.IsReal ? Time.RealNowExact : Time.Now) + wait.Length;
    }
}

static class RoutineScheduler
{
    static readonly List<Routine> s_forFrame = [];
    static readonly List<Routine> s_forFixedStep = [];
    static readonly List<Routine> s_running = [];

    public static void Begin(Routine routine)
    {
        routine.Advance();
        // Filed only after advancing, since the list depends on what the routine now awaits; one
        // that has already ended is dropped.
        File(routine);
    }

    public static void RunFixed()
    {
        // Works on a copy, so routines filed meanwhile wait for the next fixed step and do not
        // disturb the loop.
        s_running.AddRange(s_forFixedStep);
        s_forFixedStep.Clear();
        foreach (var routine in s_running)
        {
            if (routine.IsRunning) routine.Advance();
            File(routine);
        }
        s_running.Clear();
    }

    public static void RunFrame()
    {
        // One that waits for another goes on in the frame in which that one ends, wherever it stands in the list.
        bool anyEnded;
        do
        {
            anyEnded = false;
            // Routines begun during this pass are appended beyond the count; nothing is removed
            // until the pass is over, so indices hold.
            var count = s_forFrame.Count;
            for (var i = 0; i < count; i++)
            {
                var routine = s_forFrame[i];
                if (!routine.IsRunning || !routine.IsReady) continue;
                routine.Advance();
                anyEnded |= !routine.IsRunning;
                if (routine.WaitsForFixedStep) s_forFixedStep.Add(routine);
            }
            s_forFrame.RemoveAll(static r => !r.IsRunning || r.WaitsForFixedStep);
        }
        while (anyEnded);
    }

    static void File(Routine routine)
    {
        if (!routine.IsRunning) return;
        (routine.WaitsForFixedStep ? s_forFixedStep : s_forFrame).Add(routine);
    }
}
