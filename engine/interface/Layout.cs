namespace Engine;

/// <summary>Says how much room an element wants: 0 is the width, 1 the height. A negative answer leaves it to others.</summary>
public interface ILayoutElement
{
    float Min(int axis);
    float Preferred(int axis);

    /// <summary>The element's share of room that is left over.</summary>
    float Flexible(int axis);
}

/// <summary>Gives sizes and places, to its children or to itself.</summary>
public interface ILayoutController
{
    void Arrange(int axis);
}

/// <summary>
/// Lays the interface out once in each frame, and only where something changed: first all widths, from the top down, then
/// all heights, for texts know their height by their width.
/// </summary>
public static class Layout
{
    const int MostRounds = 8;

    static readonly List<RectTransform> s_touched = [];
    static readonly List<RectTransform> s_running = [];
    static readonly List<LayoutGroup> s_groups = [];

    /// <summary>Lays one part out at once, for those who need its sizes within the frame.</summary>
    public static void Rebuild(RectTransform root)
    {
        Arrange(root, 0);
        Arrange(root, 1);
    }

    /// <summary>Says that an element wants another size, or has other children.</summary>
    internal static void Touch(RectTransform place)
    {
        if (place.IsTouched) return;
        place.IsTouched = true;
        s_touched.Add(place);
    }

    internal static void Add(LayoutGroup group) => s_groups.Add(group);
    internal static void Remove(LayoutGroup group) => s_groups.Remove(group);

    internal static void Run()
    {
        for (var round = 0; round < MostRounds; round++)
        {
            // A group whose own size changed in the last round, or by hand, lays its children out again.
            foreach (var group in s_groups)
                if (group.IsOutgrown) Touch(group.Rect);
            if (s_touched.Count == 0) return;
            foreach (var place in s_touched)
            {
                place.IsTouched = false;
                if (!place.Exists() || ShownFrom(place) is not { } shown || RootOf(shown) is not { IsQueued: false } root) continue;
                root.IsQueued = true;
                s_running.Add(root);
            }
            s_touched.Clear();
            foreach (var root in s_running)
            {
                root.IsQueued = false;
                Rebuild(root);
            }
            s_running.Clear();
        }
    }

    public static float Min(RectTransform place, int axis) => Ask(place, axis, static (element, axis) => element.Min(axis));
    public static float Preferred(RectTransform place, int axis) => MathF.Max(Min(place, axis), Ask(place, axis, static (element, axis) => element.Preferred(axis)));
    public static float Flexible(RectTransform place, int axis) => Ask(place, axis, static (element, axis) => element.Flexible(axis));

    static float Ask(RectTransform place, int axis, Func<ILayoutElement, int, float> question)
    {
        var answer = -1f;
        foreach (var component in place.Object.Components)
        {
            if (component is not ILayoutElement element || !component.Enabled) continue;
            var own = question(element, axis);
            if (own < 0) continue;
            // What a layout element states counts before what others find out.
            if (element is LayoutElement) return own;
            answer = MathF.Max(answer, own);
        }
        return MathF.Max(answer, 0);
    }

    /// <summary>What has just been hidden leaves a gap in what is still there.</summary>
    static RectTransform? ShownFrom(RectTransform? place)
    {
        while (place is { Object.ActiveInHierarchy: false }) place = place.Parent as RectTransform;
        return place;
    }

    /// <summary>The topmost place whose size or children depend on this one.</summary>
    static RectTransform? RootOf(RectTransform place)
    {
        RectTransform? root = IsControlled(place) ? place : null;
        while (place.Parent is RectTransform parent && IsControlled(parent)) root = place = parent;
        return root;
    }

    static bool IsControlled(RectTransform place)
    {
        foreach (var component in place.Object.Components)
            if (component is ILayoutController && component.Enabled) return true;
        return false;
    }

    static void Arrange(RectTransform place, int axis)
    {
        if (!place.Object.ActiveSelf) return;
        // The element's own size comes before the places of its children.
        if (place.Object.Get<SizeFitter>() is { Enabled: true } fitter) fitter.Arrange(axis);
        var isController = false;
        foreach (var component in place.Object.Components)
        {
            if (component is not ILayoutController controller || !component.Enabled) continue;
            if (controller is not SizeFitter) controller.Arrange(axis);
            isController = true;
        }
        if (!isController) return;
        foreach (var child in place.Children)
            if (child is RectTransform rect) Arrange(rect, axis);
    }
}

/// <summary>States how much room an element wants, over what its other parts find out. -1 leaves a value to them.</summary>
public sealed class LayoutElement : Component, ILayoutElement
{
    Vector2 m_min = new(-1), m_preferred = new(-1), m_flexible = new(-1);
    bool m_isIgnored;

    public float MinWidth { get => m_min.X; set => Set(ref m_min.X, value); }
    public float MinHeight { get => m_min.Y; set => Set(ref m_min.Y, value); }
    public float PreferredWidth { get => m_preferred.X; set => Set(ref m_preferred.X, value); }
    public float PreferredHeight { get => m_preferred.Y; set => Set(ref m_preferred.Y, value); }
    public float FlexibleWidth { get => m_flexible.X; set => Set(ref m_flexible.X, value); }
    public float FlexibleHeight { get => m_flexible.Y; set => Set(ref m_flexible.Y, value); }

    /// <summary>Layout groups leave the element where it is.</summary>
    public bool IsIgnored
    {
        get => m_isIgnored;
        set
        {
            m_isIgnored = value;
            Touch();
        }
    }

    float ILayoutElement.Min(int axis) => m_min[axis];
    float ILayoutElement.Preferred(int axis) => m_preferred[axis];
    float ILayoutElement.Flexible(int axis) => m_flexible[axis];

    protected internal override void OnEnable() => Touch();
    protected internal override void OnDisable() => Touch();

    void Set(ref float field, float value)
    {
        if (field == value) return;
        field = value;
        Touch();
    }

    void Touch()
    {
        if (Object != null) Layout.Touch((RectTransform)Transform);
    }
}

public enum Fit { None, Min, Preferred }

/// <summary>Makes an element as large as its content asks for. Disabled, it leaves the size as it is.</summary>
public sealed class SizeFitter : Component, ILayoutController
{
    public Fit Horizontal { get; set { field = value; Touch(); } }
    public Fit Vertical { get; set { field = value; Touch(); } }

    protected internal override void OnEnable() => Touch();

    public void Arrange(int axis)
    {
        var fit = axis == 0 ? Horizontal : Vertical;
        if (fit == Fit.None) return;
        var rect = (RectTransform)Transform;
        // Inside a layout group, that group decides.
        if (Object.Get<LayoutElement>() is not { Enabled: true, IsIgnored: true } && rect.Parent?.Object.Get<LayoutGroup>() is { Enabled: true } group && group.Controls(axis)) return;
        rect.Resize(axis, fit == Fit.Min ? Layout.Min(rect, axis) : Layout.Preferred(rect, axis));
    }

    void Touch()
    {
        if (Object != null) Layout.Touch((RectTransform)Transform);
    }
}
