namespace View;

/// <summary>
/// Pieces that come and go all the time. They stay where they were made and are only unseen meanwhile, so that their canvas
/// need not put its elements in order again.
/// </summary>
sealed class HudPool<T>(Transform place, Func<T> make) where T : Component, IPoolable
{
    readonly List<T> m_idle = [];

    /// <summary>Those that are in use, the oldest first.</summary>
    public List<T> Shown { get; } = [];

    /// <summary>Makes some before they are needed.</summary>
    public void Prepare(int count)
    {
        while (m_idle.Count + Shown.Count < count) m_idle.Add(Make());
    }

    public T Take()
    {
        var piece = m_idle.Count > 0 ? m_idle[^1] : Make();
        if (m_idle.Count > 0) m_idle.RemoveAt(m_idle.Count - 1);
        Shown.Add(piece);
        return piece;
    }

    public void Return(T piece)
    {
        if (!Shown.Remove(piece)) return;

        piece.CleanUpForReuse();
        m_idle.Add(piece);
    }

    public void ReturnAll()
    {
        for (var i = Shown.Count - 1; i >= 0; i--) Return(Shown[i]);
    }

    T Make()
    {
        var piece = Ui.Add(place, make);
        piece.CleanUpForReuse();
        return piece;
    }
}
