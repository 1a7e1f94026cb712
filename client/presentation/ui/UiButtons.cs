namespace View;

public static partial class Ui
{
    const float ButtonHeight = 10;

    /// <summary>A button with a word, and an icon before it if it has one.</summary>
    public static PrettyButton Button(string text, Action? onClick = null, Tone? tone = null, string? icon = null)
    {
        tone ??= Tone.Blue;
        text = InCapitals(text);
        var label = Label(text).Heavy().Sized(48);
        (label.OutlineColor, label.ShadowColor, label.FitsBest) = (tone.Dark, tone.Dark, true);
        var picture = icon == null ? null : Icon(icon, 72);
        var content = picture == null ? Row(16, label) : Row(16, picture, label);
        var button = Press(text, onClick, tone, content.Padding(44, 30).Gather(Align.Center).With(static row => row.SparePadding = 30));
        (button.Icon, button.Text) = (picture, label);
        return button;
    }

    /// <summary>A square button with nothing but an icon.</summary>
    public static PrettyButton IconButton(string icon, Action? onClick = null, Tone? tone = null, float size = 132)
    {
        var picture = Icon(icon, size * 0.66f);
        var button = Press(icon, onClick, tone ?? Tone.Blue, Row(picture).Gather(Align.Center)).Size(size, size + ButtonHeight);
        button.Icon = picture;
        return button;
    }

    /// <summary>A button that names a price: the icon of the currency and the amount below the word.</summary>
    public static PrettyButton PriceButton(string text, string price, string icon, Action? onClick = null)
    {
        text = InCapitals(text);
        var amount = Label(price).Heavy().Sized(48);
        amount.OutlineColor = amount.ShadowColor = Tone.Green.Dark;
        var currency = Icon(icon, 60);
        var face = Column(2, Row(10, currency, amount)).Padding(44, 20).Gather(Align.Center).With(static face => face.SparePadding = 28);
        var button = Press(text, onClick, Tone.Green, face);
        if (text != "")
        {
            var label = Label(text).Heavy().Sized(38);
            (label.OutlineColor, label.ShadowColor, label.FitsBest) = (Tone.Green.Dark, Tone.Green.Dark, true);
            Put(face.Transform, label);
            label.Transform.SetAsFirstSibling();
        }
        (button.Icon, button.Text) = (currency, amount);
        return button;
    }

    /// <summary>Leaves a popup, at whose corner it lies, or goes back.</summary>
    public static PrettyButton CloseButton(Action? onClick = null) => IconButton("icon_mini_button_close", onClick, Tone.Red, 104).Named("Close").At(Align.UpperRight, -30, -34);

    /// <summary>Anything can be a button: a card, a cell, a picture. It answers a touch as buttons do.</summary>
    public static PrettyButton Pressable(Action? onClick, Component content) => Finish("Pressable", onClick, null, (RectTransform)content.Transform, 0);

    /// <summary>The button that Enter presses.</summary>
    public static PrettyButton OnEnter(this PrettyButton button)
    {
        button.IsOnEnter = true;
        return button;
    }

    /// <summary>Takes the colours out of what is closed, lost or still to come, also on a button that answers.</summary>
    public static void Grey(bool isGrey, params ReadOnlySpan<Graphic> things)
    {
        foreach (var thing in things) thing.Material = isGrey ? DisabledLook.Lasting : null;
    }

    /// <summary>One of two arrows that turn to what stands beside.</summary>
    public static PrettyButton Arrow(string sign, Action? onClick) => Button(sign, onClick).Light();

    /// <summary>Clicks lightly: it turns to something that stands beside, or shows more of what is there.</summary>
    public static PrettyButton Light(this PrettyButton button)
    {
        button.Sound = AudioSourceType.SfxUi_ButtonTab;
        return button;
    }

    /// <summary>Held, it clicks on and on, ever faster until so many seconds lie between two clicks.</summary>
    public static PrettyButton Repeating(this PrettyButton button, float shortest = 0.02f)
    {
        button.Object.Add(new HeldClicks { Shortest = shortest });
        return button;
    }

    static PrettyButton Press(string name, Action? onClick, Tone tone, LinearLayout face)
    {
        var surface = face.Object.Add<Image>();
        (surface.Sprite, surface.Type, surface.TakesPointer) = (Skins.ButtonFace(tone), ImageType.NinePart, false);
        var gloss = Surface(Skins.Gloss);
        gloss.TakesPointer = false;
        gloss.Fill(10, 0, 10, 9);
        gloss.Rect.AnchorMin = new(0, 0.52f);
        Put(face.Transform, gloss);
        gloss.Transform.SetAsFirstSibling();
        return Finish(name, onClick, Skins.ButtonBase(tone), (RectTransform)face.Transform, ButtonHeight);
    }

    static PrettyButton Finish(string name, Action? onClick, Sprite? ground, RectTransform face, float height)
    {
        var place = Make(name);
        if (ground == null) place.Object.Add<HitArea>();
        else (place.Object.Add<Image>().Sprite, place.Object.Get<Image>()!.Type) = (ground, ImageType.NinePart);
        Put(place, face);
        if (face.Object.Get<SizeFitter>() is { } fitter) fitter.Enabled = false;
        var button = place.Object.Add<PrettyButton>();
        button.Bg = face.Object.Get<Image>();
        if (onClick != null) button.Clicked += onClick;
        place.Object.Add(new PressMotion { Face = face, Height = height });
        place.Object.Add<DisabledLook>();
        return button.Fitted();
    }

    static Image Surface(Sprite sprite)
    {
        var surface = Make(sprite.Name).Object.Add<Image>();
        (surface.Sprite, surface.Type) = (sprite, ImageType.NinePart);
        return surface;
    }
}

/// <summary>Takes the colours out of a button that does not answer.</summary>
sealed class DisabledLook : Component
{
    static readonly Material s_grey = Resources.Load<Material>("Materials/ui_disabled")!;

    /// <summary>The same, but no button brings the colours back.</summary>
    internal static readonly Material Lasting = new(s_grey);

    readonly List<Graphic> m_graphics = [];
    Button m_button = null!;

    protected override void OnCreate() => m_button = Object.Get<Button>()!;

    protected override void OnEnable()
    {
        m_button.Changed += Show;
        Show();
    }

    protected override void OnDisable() => m_button.Changed -= Show;

    void Show()
    {
        m_graphics.Clear();
        Object.GetAllInChildren(m_graphics, Search.All);
        foreach (var graphic in m_graphics)
        {
            if (!m_button.Interactable) graphic.Material ??= s_grey;
            else if (graphic.Material == s_grey && !IsOff(graphic.Transform)) graphic.Material = null;
        }
    }

    /// <summary>A button may lie on another one that answers.</summary>
    static bool IsOff(Transform? part)
    {
        for (; part != null; part = part.Parent)
            if (part.Object.Get<Button>() is { Interactable: false }) return true;
        return false;
    }
}
