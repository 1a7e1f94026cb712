using static SDL.SDL3;

namespace Engine;

/// <summary>A line that the player writes.</summary>
public sealed unsafe class InputField : Component, ISelect, IPointerDown, IPointerClick
{
    const float BlinkSeconds = 0.5f;

    Image? m_caretImage;
    string m_before = "";
    float m_blinkStart, m_shift;

    /// <summary>It has been chosen in this frame, perhaps by a press that meant the line as it stood.</summary>
    bool m_isNew;

    public event Action<string>? Changed;

    /// <summary>Raised when the player has finished, with Enter or by going elsewhere. Escape brings the old text back first.</summary>
    public event Action<string>? Ended;

    /// <summary>Shows what is written.</summary>
    public required Text Label { get; init; }

    /// <summary>Shows what to write, while nothing is.</summary>
    public Text? Placeholder { get; init; }
    public bool Interactable { get; set; } = true;

    /// <summary>Most characters; 0 sets no limit.</summary>
    public int CharacterLimit { get; set; }

    /// <summary>Asked for each character with the text and the place in it; gives the character to take, or '\0' for none.</summary>
    public Func<string, int, char, char>? Filter { get; set; }

    public bool IsFocused { get; private set; }

    /// <summary>How the player finished: Enter, Escape, or none of them when he went elsewhere. In a slow frame other keys went down as well.</summary>
    public Keys EndedWith { get; private set; }
    public int Caret { get; private set; }

    public string Value
    {
        get;
        set
        {
            value ??= "";
            if (CharacterLimit > 0 && value.Length > CharacterLimit) value = value[..(CharacterLimit - (char.IsHighSurrogate(value[CharacterLimit - 1]) ? 1 : 0))];
            if (field == value) return;
            field = value;
            Caret = Math.Min(Caret, value.Length);
            Show();
            Changed?.Invoke(value);
        }
    } = "";

    public void Focus() => EventSystem.Current?.Select(Object);

    public void OnPointerClick(PointerEvent pointer) => Focus();

    public void OnPointerDown(PointerEvent pointer)
    {
        if (IsFocused) MoveCaret(FindCaret(pointer.Position.X));
    }

    public void OnSelect()
    {
        if (!Interactable || IsFocused) return;
        IsFocused = m_isNew = true;
        EndedWith = Keys.None;
        m_before = Value;
        Caret = Value.Length;
        m_blinkStart = Time.RealNow;
        if (Window.IsOpen && !Window.IsOffscreen) SDL_StartTextInput(SDL_GetKeyboardFocus());
        Show();
    }

    public void OnDeselect()
    {
        if (!IsFocused) return;
        IsFocused = false;
        if (Window.IsOpen && !Window.IsOffscreen) SDL_StopTextInput(SDL_GetKeyboardFocus());
        Show();
        Ended?.Invoke(Value);
    }

    protected internal override void OnCreate()
    {
        Label.HasTags = false;
        Label.Wraps = false;
        var caret = RectTransform.Make($"{Object.Name} Input Caret", Label.Transform);
        m_caretImage = caret.Object.Add<Image>();
        m_caretImage.TakesPointer = false;
        m_caretImage.Enabled = false;
        Show();
    }

    protected internal override void OnDisable()
    {
        if (IsFocused) EventSystem.Current?.Select(null);
        OnDeselect();
    }

    protected internal override void OnFrame()
    {
        m_isNew = false;
        if (!IsFocused) return;
        foreach (var (key, text) in Input.Typed)
        {
            if (text.Length > 0) Insert(text);
            else Edit(key);
            if (!IsFocused) return;
        }
        m_caretImage!.Enabled = (int)((Time.RealNow - m_blinkStart) / BlinkSeconds) % 2 == 0;
    }

    /// <summary>Writes at the caret, as far as filter and limit allow.</summary>
    public void Insert(string text)
    {
        foreach (var typed in text)
        {
            // Half an emoji is none.
            var room = CharacterLimit == 0 ? int.MaxValue : CharacterLimit - Value.Length;
            if (char.IsControl(typed) || room < (char.IsHighSurrogate(typed) ? 2 : 1)) continue;
            if (char.IsLowSurrogate(typed) && (Caret == 0 || !char.IsHighSurrogate(Value[Caret - 1]))) continue;
            var taken = Filter?.Invoke(Value, Caret, typed) ?? typed;
            if (taken == '\0') continue;
            var at = Caret;
            Value = Value.Insert(at, taken.ToString());
            MoveCaret(at + 1);
        }
    }

    void Edit(Keys key)
    {
        switch (key)
        {
            case Keys.Backspace when Caret > 0: Remove(Before(Caret), Caret); break;
            case Keys.Delete when Caret < Value.Length: Remove(Caret, After(Caret)); break;
            case Keys.Left: MoveCaret(Before(Caret)); break;
            case Keys.Right: MoveCaret(After(Caret)); break;
            case Keys.Home: MoveCaret(0); break;
            case Keys.End: MoveCaret(Value.Length); break;
            case Keys.V when Input.HoldsControl: Insert(Clipboard.Text); break;
            case Keys.Escape:
                Value = m_before;
                End(key);
                break;
            case Keys.Enter: End(key); break;
        }
    }

    void End(Keys with)
    {
        EndedWith = with;
        EventSystem.Current?.Select(null);
    }

    void Remove(int from, int to)
    {
        MoveCaret(from);
        Value = Value.Remove(from, to - from);
    }

    // Emoji are two characters that belong together.
    int Before(int at) => Math.Max(0, at - (at > 1 && char.IsLowSurrogate(Value[at - 1]) ? 2 : 1));
    int After(int at) => Math.Min(Value.Length, at + (at < Value.Length && char.IsHighSurrogate(Value[at]) ? 2 : 1));

    void MoveCaret(int at)
    {
        Caret = Math.Clamp(at, 0, Value.Length);
        m_blinkStart = Time.RealNow;
        Show();
    }

    void Show()
    {
        if (m_caretImage == null) return;
        Label.Value = Value;
        if (Placeholder != null) Placeholder.Enabled = Value.Length == 0 && !IsFocused;
        if (!IsFocused) m_caretImage.Enabled = false;
        var room = Label.Rect.Width;
        var width = Label.WidthOf(Value.Length);
        var start = (room - width) * Label.Align.Point().X;
        var caret = start + Label.WidthOf(Caret);
        // Of a line that is longer than its field one sees where he writes.
        var shift = IsFocused && width > room ? Math.Clamp(m_shift, caret - room, caret) : 0;
        Label.Rect.AnchoredPosition -= new Vector2(shift - m_shift, 0);
        m_shift = shift;
        m_caretImage.Color = Label.Color;
        m_caretImage.Rect.Pin(new(0, 0.5f), new(MathF.Max(3, Label.Size * 0.07f), Label.Size * 1.1f), new(caret, 0));
    }

    /// <summary>The place between two characters that is nearest to there, in pixels.</summary>
    int FindCaret(float x)
    {
        Span<Vector3> corners = stackalloc Vector3[4];
        Label.Rect.GetWorldCorners(corners);
        var (canvas, room) = (Canvas.Of(Transform)!, Label.Rect.Width);
        var (left, right) = (canvas.ToScreen(corners[0]).X, canvas.ToScreen(corners[2]).X);
        x = (x - left) / (right - left) * room - (room - Label.WidthOf(Value.Length)) * Label.Align.Point().X - (m_isNew ? m_shift : 0);
        var nearest = 0;
        for (var at = 0; at < Value.Length;)
        {
            at = After(at);
            if (MathF.Abs(Label.WidthOf(at) - x) < MathF.Abs(Label.WidthOf(nearest) - x)) nearest = at;
        }
        return nearest;
    }
}
