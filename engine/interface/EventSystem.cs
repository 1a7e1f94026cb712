/*
 * Turns the pointer changes of a frame into calls on handler components. In the events phase the
 * hook runs the current system, which takes the changes in order: it finds the element hit, tells
 * who was entered or left, then presses, moves, releases or scrolls. One PointerEvent holds the
 * state from press to release and is handed to the pointer handlers. Handler looks up the parents
 * for a target, and Send tells that one object only. Release ends whatever Press began, so a new
 * press and a disabling both go through it.
 */
namespace Engine;

/// <summary>Carries the pointer to the elements under it. While it is disabled, the interface takes no input.</summary>
public sealed class EventSystem : Component
{
    static readonly List<Canvas> s_canvases = [];
    /// <summary>
    /// Canvases without a camera come first, then greater camera depth, then greater order, then
    /// greater serial. On one camera, orders 5 and 2 compare as 2 to 5, which is negative, so 5
    /// stands first.
    /// </summary>
    static readonly Comparison<Canvas> s_topmostFirst = static (a, b) =>
    {
        var (first, second) = (a.Root.WorldCamera, b.Root.WorldCamera);
        if (first == null != (second == null)) return first == null ? -1 : 1;
        if (first != second && first!.Depth != second!.Depth) return second.Depth.CompareTo(first.Depth);
        return a.Order != b.Order ? b.Order.CompareTo(a.Order) : b.Serial.CompareTo(a.Serial);
    };

    readonly PointerEvent m_pointer = new();
    readonly List<PointerHit> m_hits = [];
    SceneObject? m_entered;

    /// <summary>
    /// Hooked once for the type; it reads Current at each run, so another system can take over
    /// without a new hook.
    /// </summary>
    static EventSystem() => Host.Hook(Phase.Events, static () => { if (Current is { IsLive: true } system) system.Run(); });

    public static EventSystem? Current { get; private set; }

    /// <summary>Pixels that a pressed pointer moves before it drags.</summary>
    public int DragThreshold { get; set; } = 10;

    /// <summary>What keys go to.</summary>
    public SceneObject? Selected { get; private set; }

    /// <summary>
    /// The system enabled last takes over. A disabled one stays here, and the hook passes over it
    /// while it is not live.
    /// </summary>
    protected internal override void OnEnable() => Current = this;

    protected internal override void OnDisable()
    {
        // A press that was under way ends without a click.
        Release(false);
        Enter(null);
    }

    /// <summary>Adds all elements under a point to a list, topmost first.</summary>
    public static void HitAll(Vector2 screenPoint, List<PointerHit> hits)
    {
        s_canvases.Clear();
        // A canvas without a Raycaster can be hit; only one that is present and disabled takes it
        // out.
        foreach (var canvas in Canvas.Live)
            if (canvas.IsDrawnAlone && canvas.IsShown && canvas.Object.Get<Raycaster>() is not { Enabled: false }) s_canvases.Add(canvas);
        s_canvases.Sort(s_topmostFirst);
        foreach (var canvas in s_canvases) canvas.HitTest(screenPoint, hits);
    }

    /// <summary>The nearest object, from this one up, that handles such an event.</summary>
    public static SceneObject? Handler<T>(SceneObject? from) where T : class
    {
        for (var place = from.Exists() ? from.Transform : null; place != null; place = place.Parent)
            if (Handles<T>(place.Object)) return place.Object;
        return null;
    }

    /// <summary>Tells all such handlers of one object, if it is active.</summary>
    public static bool Send<T>(SceneObject? target, Action<T, PointerEvent> tell, PointerEvent pointer) where T : class
    {
        if (!target.Exists() || !target.ActiveInHierarchy) return false;
        var told = false;
        var components = target.Components;
        // Counts anew each round and tests each component just before its call, since a handler
        // may change or disable others.
        for (var i = 0; i < components.Count; i++)
        {
            if (components[i] is not T handler || !components[i].IsLive) continue;
            told = true;
            // A handler that throws is logged and still counts as told, so the other handlers and
            // the caller's remaining steps go on.
            try { tell(handler, pointer); }
            catch (Exception fault) { Log.Exception(fault, $"{typeof(T).Name} of \"{target.Name}\"", target); }
        }
        return told;
    }

    public void Select(SceneObject? target)
    {
        if (target == Selected) return;
        var before = Selected;
        // Set before anyone is told, so handlers already read the new selection.
        Selected = target;
        Send<ISelect>(before, static (handler, _) => handler.OnDeselect(), m_pointer);
        Send<ISelect>(target, static (handler, _) => handler.OnSelect(), m_pointer);
    }

    static bool Handles<T>(SceneObject target) where T : class
    {
        if (!target.ActiveInHierarchy) return false;
        foreach (var component in target.Components)
            if (component is T && component.IsLive) return true;
        return false;
    }

    void Run()
    {
        var changes = Input.Changes;
        // A handler may disable this system; the remaining changes are then dropped.
        for (var i = 0; i < changes.Count && IsLive; i++) Take(changes[i]);
        if (Selected != null && Input.WentDown(Keys.Enter)) Send<ISubmit>(Selected, static (handler, _) => handler.OnSubmit(), m_pointer);
    }

    void Take(PointerChange change)
    {
        // Needs the old position, so it comes before the next line.
        m_pointer.Delta = change.Position - m_pointer.Position;
        m_pointer.Position = change.Position;
        m_hits.Clear();
        HitAll(change.Position, m_hits);
        m_pointer.Hit = m_hits.Count > 0 ? m_hits[0] : null;
        Enter(m_pointer.Hit?.Object);
        switch (change.Action)
        {
            case PointerAction.Down: Press(); break;
            case PointerAction.Move: Move(); break;
            case PointerAction.Up: Release(true); break;
            case PointerAction.Wheel:
                m_pointer.Wheel = change.Wheel;
                Send<IScroll>(Handler<IScroll>(m_pointer.Hit?.Object), static (handler, pointer) => handler.OnScroll(pointer), m_pointer);
                break;
        }
    }

    void Press()
    {
        // The last press may never have come to its end, as when another window took the pointer.
        Release(false);
        var hit = m_pointer.Hit?.Object;
        m_pointer.PressPosition = m_pointer.Position;
        m_pointer.IsDragging = false;
        // A press where nothing handles selection gives null here, and so deselects.
        Select(Handler<ISelect>(hit));
        m_pointer.Clicked = Handler<IPointerClick>(hit);
        // Without a handler for the press, the click target stands in, so that it still hears of
        // the release.
        m_pointer.Pressed = Handler<IPointerDown>(hit) ?? m_pointer.Clicked;
        m_pointer.Dragged = Handler<IDrag>(hit);
        Send<IReadyDrag>(m_pointer.Dragged, static (handler, pointer) => handler.OnReadyDrag(pointer), m_pointer);
        Send<IPointerDown>(m_pointer.Pressed, static (handler, pointer) => handler.OnPointerDown(pointer), m_pointer);
    }

    void Move()
    {
        if (m_pointer.Dragged == null) return;
        if (!m_pointer.IsDragging)
        {
            // Measured straight from the press, not along the path. With a threshold of 10, a move
            // by (6, 7) is about 9.2 and waits; (6, 8) is exactly 10 and drags.
            if (Vector2.Distance(m_pointer.Position, m_pointer.PressPosition) < DragThreshold) return;
            m_pointer.IsDragging = true;
            // What lies in a scroll view loses the press to it.
            if (m_pointer.Pressed != m_pointer.Dragged) LetGo();
            // Once a drag began, the release is no click, even over the same object.
            m_pointer.Clicked = null;
            Send<IBeginDrag>(m_pointer.Dragged, static (handler, pointer) => handler.OnBeginDrag(pointer), m_pointer);
        }
        Send<IDrag>(m_pointer.Dragged, static (handler, pointer) => handler.OnDrag(pointer), m_pointer);
    }

    void Release(bool canClick)
    {
        var hit = m_pointer.Hit?.Object;
        var clicked = m_pointer.Clicked;
        m_pointer.Clicked = null;
        LetGo();
        // Compares handlers, not elements hit: pressing a button's label and releasing on its icon
        // still clicks.
        if (canClick && clicked != null && clicked == Handler<IPointerClick>(hit))
            Send<IPointerClick>(clicked, static (handler, pointer) => handler.OnPointerClick(pointer), m_pointer);
        if (m_pointer.IsDragging)
        {
            if (canClick) Send<IDrop>(Handler<IDrop>(hit), static (handler, pointer) => handler.OnDrop(pointer), m_pointer);
            // Sent after the drop and also when the press is broken off, while IsDragging and
            // Dragged are still set for the handlers to read.
            Send<IEndDrag>(m_pointer.Dragged, static (handler, pointer) => handler.OnEndDrag(pointer), m_pointer);
        }
        m_pointer.IsDragging = false;
        m_pointer.Dragged = null;
    }

    void LetGo()
    {
        var pressed = m_pointer.Pressed;
        // Cleared before the call, so a release from within the handler does not tell it twice.
        m_pointer.Pressed = null;
        Send<IPointerUp>(pressed, static (handler, pointer) => handler.OnPointerUp(pointer), m_pointer);
    }

    /// <summary>Tells everything between the old and the new element that the pointer left or came.</summary>
    void Enter(SceneObject? target)
    {
        if (target == m_entered) return;
        var before = m_entered;
        m_entered = target;
        // Goes up only to the first parent shared with the new element. From one button to another
        // in the same panel, the first is left and the second entered, but the panel hears
        // nothing.
        for (var place = before.Exists() ? before.Transform : null; place != null && !IsAbove(place, target); place = place.Parent)
            Send<IPointerExit>(place.Object, static (handler, pointer) => handler.OnPointerExit(pointer), m_pointer);
        for (var place = target?.Transform; place != null && !IsAbove(place, before); place = place.Parent)
            Send<IPointerEnter>(place.Object, static (handler, pointer) => handler.OnPointerEnter(pointer), m_pointer);
    }

    static bool IsAbove(Transform place, SceneObject? below)
    {
        // Starts at the object itself, so a place counts as above itself. Null or destroyed gives
        // false, which lets Enter go up to the root.
        for (var at = below.Exists() ? below.Transform : null; at != null; at = at.Parent)
            if (at == place) return true;
        return false;
    }
}
