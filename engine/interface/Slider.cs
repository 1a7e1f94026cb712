namespace Engine;

/// <summary>Shows a value from 0 to 1 as the length of a rectangle, and lets the player drag it if it is interactable.</summary>
public sealed class Slider : Component, IPointerDown, IDrag
{
    public event Action<float>? Changed;

    public RectTransform? Fill { get; set { field = value; Show(); } }
    public RectTransform? Handle { get; set { field = value; Show(); } }
    public bool IsVertical { get; set { field = value; Show(); } }
    public bool Interactable { get; set; } = true;

    /// <summary>How far an arrow key moves it; 0 for one that is passed over.</summary>
    public float KeyStep { get; set; }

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
