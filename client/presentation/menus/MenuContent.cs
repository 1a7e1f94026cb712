using System.Collections;

namespace View;

/// <summary>
/// Every screen, popup, tooltip and ceremony. There is one of each kind: it is made when it is first asked for, hidden
/// between its showings, and told about each of them in the order of the methods below.
/// </summary>
public abstract partial class MenuContent : Component
{
    Exception? m_fault;

    /// <summary>What shows the screen now; null in the tabs of the navigation bar.</summary>
    protected Menu? m_contentMenu;

    public RectTransform RectTm => (RectTransform)Transform;

    /// <summary>The one that has the name of the class.</summary>
    public virtual MenuContentType ContentType => MenuContentResources.KindOf(GetType());

    /// <summary>Some counters share one place in the bar of resources. The topmost screen that wants one has it.</summary>
    public virtual ResourceType WantedCounter => ResourceType.NONE;

    /// <summary>Whether the bar shows the player's shards beside it.</summary>
    public virtual bool WantsShards => false;

    protected static MenuSystem MenuSystem => Binder.MenuSystem;
    protected static Player Player => GameLogic.Binder.GameState.Player;

    /// <summary>Once, when the screen is made.</summary>
    protected virtual void OnAwake() { }

    /// <summary>Before each showing: the place to take in the parameter and to fill the screen.</summary>
    protected virtual void OnPreShow(object? parameter) { }

    /// <summary>While the screen comes. The player can go on after a moment, even when this takes longer.</summary>
    protected virtual IEnumerator OnShow(object? parameter) { yield break; }

    /// <summary>While the screen goes; what takes longer than a moment is cut short.</summary>
    protected virtual IEnumerator OnHide() { yield break; }

    /// <summary>After each showing.</summary>
    protected virtual void OnCleanup() { }

    /// <summary>Neither Esc nor a click beside it closes what the player must answer.</summary>
    protected virtual bool MustBeAnswered => false;

    /// <summary>True when the screen has done something with a click beside it; otherwise it closes.</summary>
    public virtual bool OnBackgroundOverlayClicked() => MustBeAnswered;

    /// <summary>Brings a named entry of a list into view.</summary>
    public virtual void OnScrollToEntity(string entity) { }

    /// <summary>Fills the whole screen anew.</summary>
    public virtual void Reconstruct() { }

    /// <summary>Brings up to date what may have changed while another menu was open.</summary>
    public virtual void Refresh() { }

    /// <summary>Reconstructs once at the end of this frame, however often it was asked for.</summary>
    public void QueueReconstruct() => MenuSystem.Queue(this, reconstruct: true);
    public void QueueRefresh() => MenuSystem.Queue(this, reconstruct: false);

    /// <summary>Closes this screen, and with a popup a tooltip that is still open over it.</summary>
    protected void Close() => Close(null);

    protected void Close(Action? then)
    {
        if (m_contentMenu is StackedPopupMenu { CanPopContent: true } stack) stack.PopContent(then);
        else MenuSystem.ReturnToPreviousMenu(closeTooltipMenu: m_contentMenu is not TooltipMenu, then);
    }

    /// <summary>Runs a command of the player; false when it was refused.</summary>
    protected static bool Execute(BasePlayerCommand command) => GameLogic.Binder.PlayerCommandProcessor.Execute(command).IsOk;

    public void PreShow(Menu? contentMenu, object? parameter)
    {
        if (m_fault != null) throw new InvalidOperationException($"{GetType().Name} could not be made.", m_fault);
        m_contentMenu = contentMenu;
        OnPreShow(parameter);
        if (MustBeAnswered) Binder.InputSystem.PushBackNavigationListener(StayOpen);
    }

    public IEnumerator Show(object? parameter) => OnShow(parameter);
    public IEnumerator Hide() => OnHide();

    public void Cleanup()
    {
        if (MustBeAnswered) Binder.InputSystem.PopBackNavigationListener(StayOpen);
        OnCleanup();
    }

    static void StayOpen() { }

    protected sealed override void OnCreate()
    {
        try { OnAwake(); }
        catch (Exception fault)
        {
            m_fault = fault;
            throw;
        }
    }
}
