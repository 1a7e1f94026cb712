using System.Collections;

namespace View;

/// <summary>A popup in which one screen leads on to the next. The one before waits below; Esc, or closing the new one, leads back to it.</summary>
public sealed class StackedPopupMenu : Menu
{
    const float EntrySeconds = 0.15f, ExitSeconds = 0.11f;

    /// <summary>The last was shown last.</summary>
    readonly List<MenuContent> m_waiting = [];
    MenuContent? m_leaving;
    Action? m_then;

    /// <summary>One screen takes the place of another. Until it has, nothing else can.</summary>
    public bool Animating => m_leaving != null;
    public bool CanPopContent => m_waiting.Count > 0;

    /// <summary>A screen that fails while it opens leaves the one before where it was.</summary>
    public void PushContent(MenuContentType kind, object? parameter = null)
    {
        if (Animating || Binder.MenuSystem.InTransition) return;

        var before = ActiveContentObject!;
        try { PreShow(kind, parameter); }
        catch (Exception fault)
        {
            Log.Exception(fault, $"{kind} failed to open", Object);
            Binder.MenuContentResources.Forget(kind);
            ActiveContentObject = before;
            return;
        }
        m_waiting.Add(before);
        Binder.InputSystem.PushBackNavigationListener(GoBack);
        StartRoutine(ActiveContentObject!.Show(parameter));
        StartRoutine(Change(before));
    }

    /// <summary>Leads back to the screen before, and then does what is asked for.</summary>
    public void PopContent(Action? then = null)
    {
        if (Animating || !CanPopContent) return;

        var leaving = ActiveContentObject!;
        ActiveContentObject = TakeWaiting();
        ActiveContentObject.Object.ActiveSelf = true;
        m_then = then;
        Refresh();
        StartRoutine(Change(leaving));
    }

    public override void Cleanup()
    {
        EndChange();
        base.Cleanup();
        while (CanPopContent) TakeWaiting().Cleanup();
    }

    void GoBack() => PopContent();

    MenuContent TakeWaiting()
    {
        var screen = m_waiting[^1];
        m_waiting.RemoveAt(m_waiting.Count - 1);
        Binder.InputSystem.PopBackNavigationListener(GoBack);
        return screen;
    }

    IEnumerator Change(MenuContent leaving)
    {
        m_leaving = leaving;
        leaving.FadeOut(ExitSeconds);
        ActiveContentObject!.Transform.SetAsLastSibling();
        ActiveContentObject.FadeIn(EntrySeconds);
        yield return Wait.RealSeconds(EntrySeconds);
        EndChange();
    }

    void EndChange()
    {
        if (m_leaving is not { } leaving) return;

        var then = m_then;
        (m_leaving, m_then) = (null, null);
        leaving.Object.ActiveSelf = false;
        leaving.Object.Get<CanvasGroup>()!.Alpha = 1;
        if (!m_waiting.Contains(leaving)) leaving.Cleanup();
        then?.Invoke();
    }
}
