using Engine;

/// <summary>
/// Plays motions (tweens) of its object one after another: each moves, turns and scales it from where it then stands. A motion in
/// the row belongs to whoever added it, and can be stopped by its number.
/// </summary>
public sealed class TransformAnimation : Component
{
    readonly Dictionary<int, TransformAnimationTask> m_tasks = [];
    readonly Queue<int> m_queue = [];
    int m_lastId;
    bool m_paused;

    public Transform Tm => Transform;
    public RectTransform RectTm => Transform as RectTransform;

    /// <summary>Moves in the steps of the simulation, not in those of the picture.</summary>
    public bool UseFixedUpdate { get; set; }
    public bool HasTasks => m_queue.Count > 0;
    public TransformAnimationTask ActiveOrNextAnimationTask => m_tasks.GetValueOrDefault(PeekNext());

    public int AddTask(TransformAnimationTask task)
    {
        m_tasks.Add(++m_lastId, task);
        m_queue.Enqueue(m_lastId);
        return m_lastId;
    }

    public void StopAll()
    {
        foreach (var (id, task) in m_tasks) task.CancelCallback?.Invoke(id);
        m_tasks.Clear();
        m_queue.Clear();
    }

    public void StopTask(int id)
    {
        if (m_tasks.Remove(id, out var task)) task.CancelCallback?.Invoke(id);
    }

    public void StopTask(TransformAnimationTask task)
    {
        foreach (var (id, known) in m_tasks)
        {
            if (known != task) continue;

            StopTask(id);
            return;
        }
    }

    public void Pause() => m_paused = true;
    public void Play() => m_paused = false;

    /// <summary>The number of the motion whose turn it is, or -1.</summary>
    public int PeekNext()
    {
        while (m_queue.TryPeek(out var id))
        {
            if (m_tasks.ContainsKey(id)) return id;
            m_queue.Dequeue();
        }
        return -1;
    }

    /// <summary>Moves one step on. A motion without length is best done at once, by a call right after it was added.</summary>
    public void Tick()
    {
        if (m_paused) return;

        var id = PeekNext();
        if (id < 0) return;

        var task = m_tasks[id];
        var wasStarted = task.IsStarted;
        task.Apply();
        if (!wasStarted && task.IsStarted) task.StartCallback?.Invoke(this);
        if (!task.Completed) return;

        m_tasks.Remove(id);
        if (m_queue.TryPeek(out var first) && first == id) m_queue.Dequeue();
        task.EndCallback?.Invoke(this);
    }

    protected override void OnFrame()
    {
        if (!UseFixedUpdate) Tick();
    }

    protected override void OnFixedStep()
    {
        if (UseFixedUpdate) Tick();
    }

    protected override void OnDisable()
    {
        m_paused = false;
        StopAll();
    }
}
