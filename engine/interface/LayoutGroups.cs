/*
 * Places children in rows, columns, stacks and grids, and tells Layout how much room they need.
 * Layout's questions for least and preferred size go through Ask to Measure, which leaves out the
 * padding that Ask then adds. Its orders go through Arrange to Place, first for the width and then
 * for the height, and Place writes each child's rect with Put. Both paths refill the shared list
 * Items beforehand, so Measure and Place count on it being current. Enabled groups are registered
 * with Layout, which lays them out again when their size no longer matches the one last arranged.
 */
namespace Engine;

/// <summary>Places the children of an element. Disabled, it leaves them where they are.</summary>
public abstract class LayoutGroup : Component, ILayoutElement, ILayoutController
{
    protected readonly List<RectTransform> Items = [];
    /// <summary>
    /// Filled in one axis at a time by Arrange. It starts at -1, which differs from any ordinary
    /// size, so a new group counts as outgrown until both axes have been arranged.
    /// </summary>
    Vector2 m_arrangedSize = new(-1);

    public RectTransform Rect => (RectTransform)Transform;
    public Border Padding { get; set => Set(ref field, value); }
    public Align ChildAlign { get; set => Set(ref field, value); }

    internal bool IsOutgrown => m_arrangedSize != Rect.Size;

    /// <summary>Whether the group decides about the size of its children.</summary>
    protected internal abstract bool Controls(int axis);
    protected abstract float Measure(int axis, bool isMin);
    protected abstract void Place(int axis);

    float ILayoutElement.Min(int axis) => Ask(axis, true);
    float ILayoutElement.Preferred(int axis) => Ask(axis, false);
    public virtual float Flexible(int axis) => -1;

    public void Arrange(int axis)
    {
        TakeItems();
        m_arrangedSize[axis] = Rect.Size[axis];
        Place(axis);
    }

    protected internal override void OnEnable()
    {
        Layout.Add(this);
        Layout.Touch(Rect);
    }

    protected internal override void OnDisable()
    {
        Layout.Remove(this);
        // Hiding the element closes or opens room among its neighbours, so they need a new layout.
        // Switching off the group alone moves nothing, so no touch is made then.
        if (!Object.ActiveSelf) Layout.Touch(Rect);
    }

    protected void Set<T>(ref T field, T value)
    {
        if (EqualityComparer<T>.Default.Equals(field, value)) return;
        field = value;
        // Without an Object there is no rect to touch yet. The value is kept, and OnEnable asks
        // for the layout later.
        if (Object != null) Layout.Touch(Rect);
    }

    protected float PaddingBefore(int axis) => axis == 0 ? Padding.Left : Padding.Top;
    protected float PaddingOf(int axis) => axis == 0 ? Padding.Left + Padding.Right : Padding.Bottom + Padding.Top;

    /// <summary>Gives a child its place along one axis, counted from the left or from the top.</summary>
    protected static void Put(RectTransform child, int axis, float at, float length)
    {
        var (anchorMin, anchorMax, size, position) = (child.AnchorMin, child.AnchorMax, child.SizeDelta, child.AnchoredPosition);
        // Both anchors go to the left edge (0) on the x axis and to the top edge (1) on the y
        // axis. They coincide, so SizeDelta is the length itself and not an addition to the
        // parent's.
        anchorMin[axis] = anchorMax[axis] = axis;
        size[axis] = length;
        // The position is that of the pivot, and y grows upwards. With at 10, length 40 and a
        // pivot in the middle, x becomes 30 and y becomes -30.
        position[axis] = axis == 0 ? at + length * child.Pivot.X : -at - length * (1 - child.Pivot.Y);
        (child.AnchorMin, child.AnchorMax, child.SizeDelta, child.AnchoredPosition) = (anchorMin, anchorMax, size, position);
    }

    /// <summary>
    /// Inactive children and those with an enabled, ignored LayoutElement are left out, so they
    /// take up neither room nor spacing.
    /// </summary>
    protected void TakeItems()
    {
        Items.Clear();
        foreach (var child in Transform.Children)
            if (child is RectTransform rect && rect.Object.ActiveSelf && rect.Object.Get<LayoutElement>() is not { Enabled: true, IsIgnored: true }) Items.Add(rect);
    }

    /// <summary>The share of free room that lies before the children.</summary>
    protected float ShareBefore(int axis) => axis == 0 ? ChildAlign.Point().X : 1 - ChildAlign.Point().Y;

    float Ask(int axis, bool isMin)
    {
        TakeItems();
        return Measure(axis, isMin) + PaddingOf(axis);
    }
}

/// <summary>A row or a column.</summary>
public sealed class LinearLayout : LayoutGroup
{
    readonly List<Wish> m_wishes = [];

    readonly record struct Wish(float Min, float Preferred, float Flexible);

    public bool IsVertical { get; set => Set(ref field, value); }
    public float Spacing { get; set => Set(ref field, value); }

    /// <summary>Whether children get the size they ask for, or keep their own.</summary>
    public bool ControlsWidth { get; set => Set(ref field, value); } = true;
    public bool ControlsHeight { get; set => Set(ref field, value); } = true;

    /// <summary>Whether children share the room that is left over, even those that ask for none.</summary>
    public bool ExpandsWidth { get; set => Set(ref field, value); }
    public bool ExpandsHeight { get; set => Set(ref field, value); }

    /// <summary>So much of the padding at each end gives way before the children do.</summary>
    public float SparePadding { get; set => Set(ref field, value); }

    int Along => IsVertical ? 1 : 0;

    protected internal override bool Controls(int axis) => axis == 0 ? ControlsWidth : ControlsHeight;
    bool Expands(int axis) => axis == 0 ? ExpandsWidth : ExpandsHeight;

    /// <summary>
    /// Adds up the children's shares along the line and takes the largest across it. A sum of 0
    /// becomes -1, so that Layout.Ask passes over this group's answer. The Expands settings are not
    /// reported upwards; they count only when this group places its own children.
    /// </summary>
    public override float Flexible(int axis)
    {
        TakeItems();
        var total = 0f;
        foreach (var item in Items)
        {
            var own = Layout.Flexible(item, axis);
            total = axis == Along ? total + own : MathF.Max(total, own);
        }
        return total > 0 ? total : -1;
    }

    protected override float Measure(int axis, bool isMin)
    {
        var total = 0f;
        foreach (var item in Items)
        {
            // On an axis the group does not control, a child's present size serves as both its
            // least and its preferred size.
            var own = !Controls(axis) ? item.Size[axis] : isMin ? Layout.Min(item, axis) : Layout.Preferred(item, axis);
            total = axis == Along ? total + own : MathF.Max(total, own);
        }
        return total + (axis == Along ? Spacing * Math.Max(0, Items.Count - 1) : 0);
    }

    protected override void Place(int axis)
    {
        var room = Rect.Size[axis] - PaddingOf(axis);
        // Half of what is lacking is taken from the padding at each end, up to SparePadding. If
        // the children prefer 220 and have 200, a SparePadding of 15 gives 10 at each end, and the
        // room becomes 220.
        var given = SparePadding > 0 ? Math.Clamp((Measure(axis, false) - room) / 2, 0, SparePadding) : 0;
        var start = PaddingBefore(axis) - given;
        room += given * 2;
        if (axis == Along) PlaceAlong(axis, start, room);
        else PlaceAcross(axis, start, room);
    }

    void PlaceAcross(int axis, float start, float room)
    {
        foreach (var item in Items)
        {
            var length = item.Size[axis];
            // Children that do not grow are cut to the room. The inner Max keeps the upper bound
            // from falling below 0, for which Math.Clamp would throw.
            if (Controls(axis)) length = Expands(axis) || Layout.Flexible(item, axis) > 0 ? room : Math.Clamp(Layout.Preferred(item, axis), 0, MathF.Max(room, 0));
            Put(item, axis, start + (room - length) * ShareBefore(axis), length);
        }
    }

    void PlaceAlong(int axis, float start, float room)
    {
        room -= Spacing * Math.Max(0, Items.Count - 1);
        m_wishes.Clear();
        float min = 0, preferred = 0, flexible = 0;
        foreach (var item in Items)
        {
            var wish = Controls(axis) ? new Wish(Layout.Min(item, axis), Layout.Preferred(item, axis), FlexibleOf(item, axis)) : new(item.Size[axis], item.Size[axis], 0);
            m_wishes.Add(wish);
            min += wish.Min;
            preferred += wish.Preferred;
            flexible += wish.Flexible;
        }
        // Where not all fits, everyone gives in by the same share of what is more than its least size.
        var given = preferred > min ? Math.Clamp((room - min) / (preferred - min), 0, 1) : 1;
        // Growth starts only once everyone has the preferred length, so given is 1 whenever share
        // is above 0. In a room of 250, children with least and preferred sizes of 100 to 200 and
        // 100 to 100 get a given of 0.5 and become 150 and 100 long.
        var share = flexible > 0 && room > preferred ? LengthOfShare(room) : 0;
        // Without growing children, the room left over is split by the alignment. If even the
        // least sizes do not fit, the difference is negative, and a centred row sticks out equally
        // at both ends.
        var at = start + (flexible > 0 ? 0 : (room - MathF.Min(preferred, MathF.Max(room, min))) * ShareBefore(axis));
        for (var i = 0; i < Items.Count; i++)
        {
            var length = MathF.Max(m_wishes[i].Min + (m_wishes[i].Preferred - m_wishes[i].Min) * given, m_wishes[i].Flexible * share);
            Put(Items[i], axis, at, length);
            at += length + Spacing;
        }
    }

    /// <summary>Those who grow become equally long, but for whoever needs more.</summary>
    float LengthOfShare(float room)
    {
        for (var share = float.PositiveInfinity; ;)
        {
            float left = room, shares = 0;
            foreach (var wish in m_wishes)
                if (wish.Flexible > 0 && wish.Preferred <= wish.Flexible * share) shares += wish.Flexible;
                else left -= wish.Preferred;
            // Where all just fit, rounding can leave nobody who grows.
            if (shares == 0) return share;

            var next = left / shares;
            if (next >= share) return share;

            share = next;
        }
    }

    float FlexibleOf(RectTransform item, int axis) => MathF.Max(Layout.Flexible(item, axis), Expands(axis) ? 1 : 0);
}

/// <summary>Things over one another, as large as the largest of them.</summary>
public sealed class StackLayout : LayoutGroup
{
    /// <summary>Whether all of them get the size of the whole.</summary>
    public bool Expands { get; set => Set(ref field, value); }

    protected internal override bool Controls(int axis) => true;

    protected override float Measure(int axis, bool isMin)
    {
        var largest = 0f;
        foreach (var item in Items) largest = MathF.Max(largest, isMin ? Layout.Min(item, axis) : Layout.Preferred(item, axis));
        return largest;
    }

    protected override void Place(int axis)
    {
        var room = Rect.Size[axis] - PaddingOf(axis);
        foreach (var item in Items)
        {
            // Unlike in a row, the preferred length is not cut to the room. In a room of 100, a
            // centred child of 140 starts 20 before the padding's edge.
            var length = Expands || Layout.Flexible(item, axis) > 0 ? room : Layout.Preferred(item, axis);
            Put(item, axis, PaddingBefore(axis) + (room - length) * ShareBefore(axis), length);
        }
    }
}

/// <summary>Cells of one size.</summary>
public sealed class GridLayout : LayoutGroup
{
    public Vector2 CellSize { get; set => Set(ref field, value); } = new(100);
    public Vector2 Spacing { get; set => Set(ref field, value); }

    /// <summary>Number of cells in a line; 0 takes as many as fit.</summary>
    public int LineLength { get; set => Set(ref field, value); }

    /// <summary>Whether cells run down first, then to the right.</summary>
    public bool IsVertical { get; set => Set(ref field, value); }

    /// <summary>Whether a last line that is not full stands in the middle.</summary>
    public bool CentersLastLine { get; set => Set(ref field, value); }

    int Along => IsVertical ? 1 : 0;

    protected internal override bool Controls(int axis) => true;

    protected override float Measure(int axis, bool isMin)
    {
        var cells = CellsAlong(axis, isMin);
        return cells * CellSize[axis] + Math.Max(0, cells - 1) * Spacing[axis];
    }

    protected override void Place(int axis)
    {
        var line = CellsInLine();
        var used = Measure(axis, false);
        var start = PaddingBefore(axis) + (Rect.Size[axis] - PaddingOf(axis) - used) * ShareBefore(axis);
        // A single line that is not full has no rest, so CentersLastLine leaves it alone. Eight
        // items in lines of five have a rest of 3 and an indent of 1, which puts the last three in
        // cells 1 to 3.
        var rest = Items.Count > line ? Items.Count % line : 0;
        var indent = CentersLastLine && axis == Along && rest > 0 ? (line - rest) / 2f : 0;
        for (var i = 0; i < Items.Count; i++)
        {
            var cell = axis == Along ? i % line + (i < Items.Count - rest ? 0 : indent) : i / line;
            Put(Items[i], axis, start + cell * (CellSize[axis] + Spacing[axis]), CellSize[axis]);
        }
    }

    int CellsAlong(int axis, bool isMin)
    {
        // With a free line length one cell is enough, as the others can move to further lines.
        if (LineLength == 0 && axis == Along && isMin) return Math.Min(1, Items.Count);
        var line = CellsInLine();
        // Rounds the number of lines up: 7 items in lines of 3 need 3 lines.
        return axis == Along ? Math.Min(line, Items.Count) : (Items.Count + line - 1) / line;
    }

    int CellsInLine()
    {
        if (LineLength > 0) return LineLength;
        // A line has one gap fewer than cells, so one spacing is added before dividing. Room 320
        // with cells of 100 and gaps of 10 gives 330 / 110 = 3. The 0.01 keeps rounding from
        // losing a cell that just fits, and the result is at least 1 because callers divide by it.
        var room = Rect.Size[Along] - PaddingOf(Along) + Spacing[Along];
        return Math.Max(1, (int)((room + 0.01f) / MathF.Max(1, CellSize[Along] + Spacing[Along])));
    }
}
