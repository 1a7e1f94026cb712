namespace Engine;

/// <summary>Runs the searches that agents asked for beside the main thread, between one fixed step and the next.</summary>
static class PathSearches
{
    sealed class Helper : IThreadPoolWorkItem
    {
        public void Execute() => Work();
    }

    static readonly int s_helpers = Math.Clamp(Environment.ProcessorCount - 1, 1, 4);
    static readonly Helper s_helper = new();
    static readonly Lock s_lock = new();
    static readonly List<PathAgent> s_wanted = [];
    static readonly List<PathAgent?> s_running = [];
    static readonly List<PathAgent?> s_answered = [];
    static int s_next, s_done;

    /// <summary>The room that a search needs is large, and threads come and go.</summary>
    static readonly PathSearch?[] s_idle = new PathSearch?[s_helpers + 1];

    static PathSearches() => Host.Hook(Phase.Physics, Step);

    public static void Add(PathAgent agent) => s_wanted.Add(agent);

    public static void Remove(PathAgent agent)
    {
        if (s_wanted.Remove(agent)) return;
        Finish();
        Forget(s_running, agent);
        Forget(s_answered, agent);
    }

    public static void RunNow(PathAgent agent)
    {
        s_wanted.Remove(agent);
        var search = Take();
        search.Run(agent);
        Leave(search);
        agent.Answer();
    }

    /// <summary>Waits until no search reads the grids any more; the main thread helps with what is left.</summary>
    public static void Finish()
    {
        if (Volatile.Read(ref s_done) == s_running.Count) return;
        Work();
        var spin = new SpinWait();
        while (Volatile.Read(ref s_done) < s_running.Count) spin.SpinOnce(sleep1Threshold: -1); // A sleep lasts longer than all searches.
    }

    /// <summary>Gives back the room for the last grid, which can be far larger than the next one needs.</summary>
    public static void Release()
    {
        Finish();
        Array.Clear(s_idle);
    }

    static void Step()
    {
        Finish();
        s_answered.AddRange(s_running);
        lock (s_lock)
        {
            s_running.Clear();
            (s_next, s_done) = (0, 0);
        }
        // An answer may ask anew or cancel others.
        for (var i = 0; i < s_answered.Count; i++) s_answered[i]?.Answer();
        s_answered.Clear();
        if (s_wanted.Count == 0) return;

        lock (s_lock) s_running.AddRange(s_wanted);
        s_wanted.Clear();
        for (var i = Math.Min(s_helpers, s_running.Count); i > 0; i--) ThreadPool.UnsafeQueueUserWorkItem(s_helper, preferLocal: false);
    }

    static void Work()
    {
        PathSearch? search = null;
        while (Next() is { } agent)
        {
            search ??= Take();
            try { search.Run(agent); }
            catch (Exception fault)
            {
                agent.Wanted.IsFailed = true;
                Log.Exception(fault, "A search for a path");
            }
            Interlocked.Increment(ref s_done);
        }
        if (search != null) Leave(search);
    }

    static PathSearch Take()
    {
        for (var i = 0; i < s_idle.Length; i++)
            if (Interlocked.Exchange(ref s_idle[i], null) is { } search) return search;
        return new();
    }

    static void Leave(PathSearch search)
    {
        for (var i = 0; i < s_idle.Length; i++)
            if (Interlocked.CompareExchange(ref s_idle[i], search, null) == null) return;
    }

    // A helper may wake when its round is long over, so taking and changing the round share a lock.
    static PathAgent? Next()
    {
        lock (s_lock) return s_next < s_running.Count ? s_running[s_next++] : null;
    }

    static void Forget(List<PathAgent?> agents, PathAgent agent)
    {
        var place = agents.IndexOf(agent);
        if (place >= 0) agents[place] = null;
    }
}
