namespace Engine;

/// <summary>Lets a scroll view rest only where one of its content's children is in the middle.</summary>
public sealed class PagedScroller : Component, IBeginDrag, IEndDrag, IScroll
{
    readonly List<RectTransform> m_pages = [];
    int m_target;
    bool m_isMoving;

    public event Action<int>? PageChangeStarted, PageChanged;

    public ScrollView View { get => field ?? Object.Get<ScrollView>() ?? throw new InvalidOperationException($"\"{Object.Name}\" has no scroll view to page."); set; } = null!;
    public int CurrentPage { get; private set; }
    public int PageCount => View.Content == null ? 0 : Pages().Count;

    public void GoTo(int page, bool animated = true)
    {
        View.Stop();
        if (PageCount == 0) return;
        page = Math.Clamp(page, 0, PageCount - 1);
        if (page != CurrentPage || m_isMoving) PageChangeStarted?.Invoke(page);
        m_target = page;
        m_isMoving = true;
        if (animated) return;
        View.Content!.AnchoredPosition += Distance();
        Arrive();
    }

    public void Next() => GoTo(m_target + 1);

    /// <summary>To be called after pages came or went: the current one stays in the middle, and a motion goes on.</summary>
    public void UpdatePages()
    {
        Canvas.ForceUpdate();
        CurrentPage = Math.Clamp(CurrentPage, 0, Math.Max(0, PageCount - 1));
        if (m_isMoving) return;
        m_target = CurrentPage;
        if (PageCount > 0) View.Content!.AnchoredPosition += Distance();
    }

    public void OnBeginDrag(PointerEvent pointer) => m_isMoving = false;

    public void OnEndDrag(PointerEvent pointer)
    {
        // A flick goes to the next page; a slow drag to the one that is nearest.
        var axis = View.IsHorizontal ? 0 : 1;
        var speed = View.Velocity[axis] * (axis == 0 ? -1 : 1);
        var nearest = Nearest();
        if (MathF.Abs(speed) > 300 && nearest == CurrentPage) nearest += MathF.Sign(speed);
        GoTo(nearest);
    }

    /// <summary>Each step of the wheel is a page.</summary>
    public void OnScroll(PointerEvent pointer) => GoTo((m_isMoving ? m_target : CurrentPage) - MathF.Sign(pointer.Wheel.Y + pointer.Wheel.X));

    protected internal override void OnFrame()
    {
        if (View.IsDragged || PageCount == 0) return;
        var distance = Distance();
        // Also where the window got another shape while nobody looked.
        if (!m_isMoving || distance.Length() < 0.5f)
        {
            View.Content!.AnchoredPosition += distance;
            if (m_isMoving) Arrive();
            return;
        }
        View.Content!.AnchoredPosition += distance * (1 - MathF.Exp(-Time.RealStep * 12));
    }

    void Arrive()
    {
        m_isMoving = false;
        if (CurrentPage == m_target) return;
        CurrentPage = m_target;
        PageChanged?.Invoke(CurrentPage);
    }

    List<RectTransform> Pages()
    {
        m_pages.Clear();
        foreach (var child in View.Content!.Children)
            if (child is RectTransform rect && rect.Object.ActiveSelf) m_pages.Add(rect);
        return m_pages;
    }

    Vector2 Distance()
    {
        var pages = Pages();
        m_target = Math.Min(m_target, pages.Count - 1);
        return DistanceTo(pages[m_target]);
    }

    Vector2 DistanceTo(RectTransform page)
    {
        var center = page.LocalPosition + new Vector3(page.Rect.Center, 0) + View.Content!.LocalPosition;
        var way = View.Viewport.Rect.Center - new Vector2(center.X, center.Y);
        return View.IsHorizontal ? way with { Y = 0 } : way with { X = 0 };
    }

    int Nearest()
    {
        var pages = Pages();
        var best = 0;
        for (var i = 1; i < pages.Count; i++)
            if (DistanceTo(pages[i]).LengthSquared() < DistanceTo(pages[best]).LengthSquared()) best = i;
        return best;
    }
}
