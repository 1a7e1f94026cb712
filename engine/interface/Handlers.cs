namespace Engine;

/// <summary>What a pointer does. One is kept for each pointer and used again.</summary>
public sealed class PointerEvent
{
    /// <summary>-1 is the mouse; others are fingers.</summary>
    public int PointerId { get; set; } = -1;

    /// <summary>In pixels from the lower left.</summary>
    public Vector2 Position { get; set; }
    public Vector2 Delta { get; set; }
    public Vector2 PressPosition { get; set; }
    public Vector2 Wheel { get; set; }

    /// <summary>What lies under the pointer now.</summary>
    public PointerHit? Hit { get; set; }
    public SceneObject? Pressed { get; internal set; }
    public SceneObject? Dragged { get; set; }
    public bool IsDragging { get; internal set; }

    internal SceneObject? Clicked { get; set; }
}

public interface IPointerDown { void OnPointerDown(PointerEvent pointer); }
public interface IPointerUp { void OnPointerUp(PointerEvent pointer); }
public interface IPointerEnter { void OnPointerEnter(PointerEvent pointer); }
public interface IPointerExit { void OnPointerExit(PointerEvent pointer); }
public interface IPointerClick { void OnPointerClick(PointerEvent pointer); }

/// <summary>Told at the press, before it is known whether a drag follows.</summary>
public interface IReadyDrag { void OnReadyDrag(PointerEvent pointer); }
public interface IBeginDrag { void OnBeginDrag(PointerEvent pointer); }
public interface IDrag { void OnDrag(PointerEvent pointer); }
public interface IEndDrag { void OnEndDrag(PointerEvent pointer); }
public interface IDrop { void OnDrop(PointerEvent pointer); }
public interface IScroll { void OnScroll(PointerEvent pointer); }
public interface ISelect { void OnSelect(); void OnDeselect(); }
public interface ISubmit { void OnSubmit(); }

/// <summary>On the object of a canvas: switched off, nothing of that canvas can be hit.</summary>
public sealed class Raycaster : Component;
