namespace View;

/// <summary>
/// A square that shows one thing: its picture on coloured ground, a number in the corner, small marks above. It answers a
/// click when somebody wants to know of it; otherwise what it lies on gets the click.
/// </summary>
public abstract class Cell<TCell> : Component where TCell : Cell<TCell>, new()
{
    readonly List<Image> m_marks = [];
    Action<TCell>? m_clicked;
    LinearLayout m_markRow = null!;
    float m_size;

    public PrettyButton Button { get; private set; } = null!;
    public Image Backdrop { get; private set; } = null!;
    public Image Icon { get; private set; } = null!;

    /// <summary>In the lower corner.</summary>
    public Text Text { get; private set; } = null!;

    /// <summary>The golden frame of what is chosen.</summary>
    public Image Selected { get; private set; } = null!;

    /// <summary>Whatever its owner wants to find again after a click.</summary>
    public object? Payload { get; set; }
    public RectTransform RectTm => (RectTransform)Transform;

    internal static TCell Make(float size)
    {
        var cell = Ui.Part<TCell>(cell => [cell.Button = Ui.Pressable(cell.OnClick, cell.Build(size)).Size(size, size).Light()]);
        cell.SetClickCallback(null);
        return cell;
    }

    public void SetClickCallback(Action<TCell>? clicked)
    {
        m_clicked = clicked;
        Button.Enabled = clicked != null;
    }

    public void OnClick() => m_clicked?.Invoke((TCell)this);

    /// <summary>Adds what a kind of cell has of its own.</summary>
    protected virtual void Add(Transform face, float size) { }

    protected virtual void Clear(Action<TCell>? clicked)
    {
        SetClickCallback(clicked);
        Payload = null;
        Button.Notifier = null;
        Selected.Object.ActiveSelf = false;
        foreach (var mark in m_marks) mark.Object.ActiveSelf = false;
        Draw(null, "");
    }

    /// <param name="backdrop">None for what stands free.</param>
    protected void Draw(SpriteAtlasEntry? icon, string text, SpriteAtlasEntry? backdrop = null, float scale = 1)
    {
        Icon.Sprite = Sprites.Find(icon);
        Icon.Transform.LocalScale = new(scale);
        Icon.Enabled = Icon.Sprite != null;
        Backdrop.Sprite = Sprites.Find(backdrop);
        Backdrop.Enabled = Backdrop.Sprite != null;
        Text.Value = text;
        Grey(false);
    }

    protected void Grey(bool isGrey) => Ui.Grey(isGrey, Icon, Backdrop);

    /// <summary>One more small picture in the upper corner.</summary>
    protected void Mark(string icon, bool isShown = true) => Mark(icon, isShown, Color.White);

    protected void Mark(string icon, bool isShown, Color color)
    {
        var mark = m_marks.Find(mark => mark.Object.Name == icon);
        if (mark == null && isShown) m_marks.Add(mark = Ui.Add(m_markRow.Transform, () => Ui.Icon(icon, m_size * 0.24f).Tinted(color).Named(icon)));
        mark?.Object.ActiveSelf = isShown;
    }

    Image Build(float size)
    {
        m_size = size;
        Backdrop = Ui.Image(null).Size(size, size);
        (Backdrop.Type, Backdrop.KeepsAspect) = (ImageType.NinePart, false);
        Icon = Ui.Image(null, size * 0.76f).At(Align.Center, 0, size * 0.03f);
        Text = Ui.Label().Sized(size * 0.21f).At(Align.LowerRight, size * 0.07f, size * 0.03f);
        m_markRow = Ui.Row(2).At(Align.UpperLeft, size * 0.04f, size * 0.04f);
        Selected = Ui.Ring();
        Ui.Put(Backdrop.Transform, Icon, Text, m_markRow);
        Add(Backdrop.Transform, size);
        Ui.Put(Backdrop.Transform, Selected);
        return Backdrop;
    }
}
