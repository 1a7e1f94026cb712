namespace Engine;

/// <summary>Answers a click. How it looks when touched is for those who listen to <see cref="Changed"/>.</summary>
public class Button : Component, IPointerDown, IPointerUp, IPointerEnter, IPointerExit, IPointerClick, ISubmit
{
    bool m_isDown, m_isOver;

    public event Action? Clicked;

    /// <summary>Raised when the button is pressed, released, switched on or off.</summary>
    public event Action? Changed;

    public bool Interactable
    {
        get;
        set
        {
            if (field == value) return;
            field = value;
            Changed?.Invoke();
        }
    } = true;

    /// <summary>Interactable itself, and in all groups that it belongs to.</summary>
    public bool AnswersNow => IsLive && Interactable && Object.GetInParents<CanvasGroup>() is not { InteractableInAll: false };

    public bool IsPressed => m_isDown && m_isOver && Interactable;

    /// <summary>Does what a click does, whether or not the button takes clicks now.</summary>
    public void Click() => Clicked?.Invoke();

    public virtual void OnPointerClick(PointerEvent pointer)
    {
        if (AnswersNow) Click();
    }

    public void OnSubmit()
    {
        if (AnswersNow) Click();
    }

    public void OnPointerDown(PointerEvent pointer) => Set(AnswersNow, true);
    public void OnPointerUp(PointerEvent pointer) => Set(false, m_isOver);
    public void OnPointerEnter(PointerEvent pointer) => Set(m_isDown, true);
    public void OnPointerExit(PointerEvent pointer) => Set(m_isDown, false);

    protected internal override void OnDisable() => Set(false, false);

    void Set(bool down, bool over)
    {
        var before = IsPressed;
        (m_isDown, m_isOver) = (down, over);
        if (IsPressed != before) Changed?.Invoke();
    }
}

/// <summary>A button that stays on until the next click.</summary>
public class Toggle : Button
{
    public event Action<bool>? Switched;

    public bool IsOn
    {
        get;
        set
        {
            if (field == value) return;
            field = value;
            OnSwitched();
            Switched?.Invoke(value);
        }
    }

    protected virtual void OnSwitched() { }

    public override void OnPointerClick(PointerEvent pointer)
    {
        if (AnswersNow) IsOn = !IsOn;
        base.OnPointerClick(pointer);
    }
}

/// <summary>Shows a value from 0 to 1 as the length of a rectangle, and lets the player drag it if it is interactable.</summary>
public sealed class Slider : Component, IPointerDown, IDrag
{
    public event Action<float>? Changed;

    public RectTransform? Fill { get; set { field = value; Show(); } }
    public RectTransform? Handle { get; set { field = value; Show(); } }
    public bool IsVertical { get; set { field = value; Show(); } }
    public bool Interactable { get; set; } = true;

    public float Value
    {
        get;
        set
        {
            value = Math.Clamp(value, 0, 1);
            if (field == value) return;
            field = value;
            Show();
            Changed?.Invoke(value);
        }
    }

    public void OnPointerDown(PointerEvent pointer) => OnDrag(pointer);

    public void OnDrag(PointerEvent pointer)
    {
        var rect = (RectTransform)Transform;
        if (!Interactable || Canvas.Of(Transform) is not { } canvas) return;
        var (origin, direction) = canvas.RayTo(pointer.Position);
        rect.Hit(origin, direction, out var at);
        var axis = IsVertical ? 1 : 0;
        if (rect.Size[axis] > 0) Value = at[axis] / rect.Size[axis] + rect.Pivot[axis];
    }

    void Show()
    {
        var axis = IsVertical ? 1 : 0;
        if (Fill.Exists())
        {
            var max = Fill.AnchorMax;
            max[axis] = Value;
            Fill.AnchorMax = max;
        }
        if (!Handle.Exists()) return;
        var (low, high) = (Handle.AnchorMin, Handle.AnchorMax);
        low[axis] = high[axis] = Value;
        (Handle.AnchorMin, Handle.AnchorMax) = (low, high);
    }
}

/// <summary>Keeps its rectangle within the part of the screen that no notch hides.</summary>
public class SafeAreaPanel : Component
{
    public Rect LastSafeArea { get; private set; }

    protected internal override void OnEnable() => Fit();
    protected internal override void OnAfterFrame() => Fit();

    void Fit()
    {
        var (area, whole) = (Screen.SafeArea, new Vector2(Screen.Width, Screen.Height));
        var rect = (RectTransform)Transform;
        rect.AnchorMin = new Vector2(area.X, area.Y) / whole;
        rect.AnchorMax = new Vector2(area.Right, area.Top) / whole;
        rect.SizeDelta = rect.AnchoredPosition = default;
        LastSafeArea = area;
    }
}
