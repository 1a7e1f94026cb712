namespace View;

/// <summary>One of several things of which exactly one is chosen.</summary>
public sealed class TabBar : Component
{
    readonly List<Tab> m_tabs = [];

    public event Action<int>? Changed;

    /// <summary>Also for the tab that is open already.</summary>
    public event Action<int>? Pressed;

    public IReadOnlyList<PrettyButton> Buttons => field ??= [.. m_tabs.Select(tab => tab.Button)];

    public int Selected { get; set { field = value; Show(); } }

    /// <summary>Puts a mark on a tab behind which something waits; null takes it away.</summary>
    public void Notify(int tab, string? mark) => m_tabs[tab].Button.Notifier = mark;
    public void Notify(int tab, int count) => Notify(tab, count > 0 ? SmallNumbers.Write(count) : null);

    public void SetShown(int tab, bool isShown) => m_tabs[tab].Button.Object.ActiveSelf = isShown;

    internal sealed record Tab(PrettyButton Button, Image Surface, Text? Label, RectTransform Icon);

    internal void Add(Tab tab)
    {
        var index = m_tabs.Count;
        m_tabs.Add(tab);
        tab.Button.Clicked += () =>
        {
            Pressed?.Invoke(index);
            if (Selected == index) return;
            Selected = index;
            Binder.AudioSystem?.PlaySfxGrp(AudioGroupType.SfxGrpUi_BookTurn);
            Changed?.Invoke(index);
        };
        Show();
    }

    void Show()
    {
        for (var i = 0; i < m_tabs.Count; i++)
        {
            var isChosen = i == Selected;
            var (_, surface, label, icon) = m_tabs[i];
            surface.Sprite = Skins.Card(isChosen ? Tone.Gold : Tone.Navy);
            if (label != null) (label.OutlineColor, label.Color) = (isChosen ? Tone.Gold.Dark : TextColor.Outline, isChosen ? Color.White : TextColor.Soft);
            icon.LocalScale = new(isChosen ? 1.12f : 0.95f);
        }
    }
}

public static partial class Ui
{
    public static ProgressBar Bar(Tone tone, float value = 0, string text = "", float height = 52) => Bar([tone], value, text, height);

    /// <summary>For what has several fillings: each tone covers the one before.</summary>
    public static ProgressBar Bar(Tone[] tones, float value = 0, string text = "", float height = 52)
    {
        var well = Make("Bar");
        var ground = well.Object.Add<Image>();
        (ground.Sprite, ground.Type, ground.TakesPointer) = (Skins.Groove(Tone.Navy), ImageType.NinePart, false);
        var bar = well.Object.Add<ProgressBar>();
        (bar.Fills, bar.Label) = ([.. tones.Select(static tone => Surface(Skins.BarFill(tone)).Fill(6))], Label(text).Heavy().Sized(height * 0.66f).Fill());
        foreach (var fill in bar.Fills)
        {
            (fill.Type, fill.TakesPointer) = (ImageType.Filled, false);
            Put(well, fill);
        }
        Put(well, bar.Label);
        bar.Value = value;
        return bar.Height(height).Wide();
    }

    /// <summary>A number that must not be overlooked.</summary>
    public static Image Badge(string text = "!")
    {
        var badge = Surface(Skins.Disc(Tone.Red)).Named("Badge").Size(60, 60);
        badge.TakesPointer = false;
        var label = Label(text).Heavy().Sized(38).Fill();
        label.OutlineColor = label.ShadowColor = Tone.Red.Dark;
        Put(badge.Transform, label);
        return badge;
    }

    /// <summary>A key of the keyboard, beside what it does in a fight.</summary>
    public static Image KeyCap(string key) => Badge(key).With(static cap => cap.Sprite = Skins.Disc(Tone.Navy));

    /// <summary>What the player owns of one thing, and a way to more.</summary>
    public static LinearLayout Purse(string icon, Text amount, Action? onMore = null) => Purse(Icon(icon, 88), amount, onMore);

    public static LinearLayout Purse(Image icon, Text amount, Action? onMore = null)
    {
        var purse = On(Skins.Well(Tone.Navy), Row(12, Space(icon.Rect.Width - 30), amount.Sized(42), Space()).Padding(14, 0).Gather(Align.Left)).Height(68);
        Put(purse.Transform, icon.At(Align.Left, -16, 2));
        if (onMore != null) Put(purse.Transform, IconButton("icon_mini_plus", onMore, Tone.Green, 56));
        return purse;
    }

    /// <summary>A thing in the bag: its picture on the colour of its rarity, and a word in the corner.</summary>
    public static Button Item(string icon, Tone rarity, string corner = "", Action? onClick = null, float size = 200)
    {
        // The picture of a skill brings its own frame, in the colour of its element.
        var isSkill = icon.Contains("_skill");
        var card = isSkill ? Icon(icon, size) : Surface(Skins.Card(rarity)).Size(size, size);
        card.TakesPointer = false;
        var light = Image(Skins.Glow).Tinted(rarity.Light.WithAlpha(0.55f)).Fill(size * 0.03f);
        var word = Label(corner).Heavy().Sized(size * 0.2f).At(Align.LowerRight, size * 0.08f, size * 0.03f);
        word.OutlineColor = word.ShadowColor = rarity.Dark;
        if (isSkill) Put(card.Transform, word);
        else Put(card.Transform, light, Icon(icon, size * 0.74f).At(Align.Center, 0, size * 0.03f), word);
        return Pressable(onClick, card).Size(size, size).Named(icon);
    }

    /// <summary>A place where a thing can be put.</summary>
    public static Image EmptyItem(float size = 200) => Surface(Skins.Well(Tone.Navy)).Size(size, size);

    /// <summary>Marks what is chosen; stands over it.</summary>
    public static Image Ring(Tone? tone = null)
    {
        var ring = Surface(Skins.Ring(tone ?? Tone.Gold)).Fill(-4);
        (ring.HasCenter, ring.TakesPointer) = (false, false);
        return ring;
    }

    /// <summary>Lays a ring round something of another canvas, and tells that thing's lower left and upper right corner in pixels.</summary>
    internal static (Vector2 Low, Vector2 High) Surround(this Image ring, RectTransform place, float margin)
    {
        Span<Vector3> corners = stackalloc Vector3[4];
        place.GetWorldCorners(corners);
        var canvas = Canvas.Of(place)!;
        var (low, high) = (canvas.ToScreen(corners[0]), canvas.ToScreen(corners[2]));
        ring.Rect.Resize((high - low) / Canvas.Of(ring.Transform)!.ScaleFactor + new Vector2(margin * 2));
        ring.Transform.Position = new((low + high) / 2, 0);
        return (low, high);
    }

    /// <summary>A soft light behind what matters.</summary>
    public static Image Glow(Tone tone, float size, float strength = 0.5f) => Image(Skins.Glow, size).Tinted(tone.Light.WithAlpha(strength));

    /// <summary>Rays behind a prize.</summary>
    public static Image Rays(Tone tone, float size, float strength = 0.35f)
    {
        var rays = Image(Skins.Rays, size).Tinted(tone.Light.WithAlpha(strength));
        rays.Object.Add<Turning>();
        return rays;
    }

    /// <summary>Darkens a part of its place like the hand of a clock: what is left of a waiting time, from 0 to 1.</summary>
    public static Image Cooldown(float left)
    {
        var shade = Surface(Skins.Card(Tone.Steel)).Tinted(Color.Hex("0a0f30").WithAlpha(0.75f)).Fill(9);
        (shade.Type, shade.FillMethod, shade.FillAmount, shade.TakesPointer) = (ImageType.Filled, FillMethod.Radial, left, false);
        return shade;
    }

    /// <summary>Turns while one waits.</summary>
    public static Image Spinner(float size = 110)
    {
        var spinner = Image(Skins.Waiting, size).Tinted(TextColor.Soft);
        spinner.Object.Add<Turning>().Speed = -300;
        return spinner;
    }

    /// <summary>Tabs side by side, each with an icon, a word or both.</summary>
    public static TabBar Tabs(float height, params ReadOnlySpan<(string Icon, string Text)> tabs)
    {
        var row = Row(16);
        (row.ExpandsWidth, row.ChildAlign) = (true, Align.Center);
        var bar = row.Object.Add<TabBar>();
        foreach (var (icon, words) in tabs)
        {
            var text = InCapitals(words);
            var surface = Surface(Skins.Card(Tone.Navy));
            surface.TakesPointer = false;
            var content = Column(0).Padding(10, 0).Gather(Align.Center).Fill();
            var picture = icon == "" ? Make("Icon").Size(1, 1) : Icon(icon, text == "" ? height * 0.7f : height * 0.56f).Rect;
            var label = text == "" ? null : Label(text).Sized(MathF.Min(44, height * (icon == "" ? 0.42f : 0.24f)));
            if (label != null) label.FitsBest = true;
            Put(content.Transform, picture);
            if (label != null) Put(content.Transform, label.Wide());
            Put(surface.Transform, content);
            var button = Pressable(null, surface).Height(height).Named(text == "" ? icon : text);
            Put(row.Transform, button);
            (button.Icon, button.Sound) = (picture.Object.Get<Image>(), AudioSourceType.UNSPECIFIED);
            bar.Add(new(button, surface, label, picture));
        }
        return bar.Wide();
    }

    /// <summary>A value that the player drags.</summary>
    public static Slider Slider(float value, Action<float>? onChange = null, Tone? tone = null)
    {
        var place = Make("Slider");
        place.Object.Add<HitArea>();
        var groove = Surface(Skins.Groove(Tone.Navy)).Fill(0, 14, 0, 14);
        var fill = Surface(Skins.BarFill(tone ?? Tone.Green)).Fill(6, 20, 0, 20);
        var knob = Surface(Skins.Disc(Tone.Gold)).Size(64, 64);
        groove.TakesPointer = fill.TakesPointer = knob.TakesPointer = false;
        Put(place, groove, fill, knob);
        knob.Rect.AnchoredPosition = default;
        var slider = place.Object.Add<Slider>();
        (slider.Fill, slider.Handle, slider.Value) = (fill.Rect, knob.Rect, value);
        if (onChange != null) slider.Changed += onChange;
        return slider.Height(68).Wide();
    }

    /// <summary>On or off.</summary>
    public static Toggle Switch(bool isOn, Action<bool>? onChange = null)
    {
        var place = Make("Switch");
        var groove = place.Object.Add<Image>();
        groove.Type = ImageType.NinePart;
        var knob = Surface(Skins.Disc(Tone.Steel)).Size(60, 60);
        knob.TakesPointer = false;
        Put(place, knob);
        var toggle = place.Object.Add<SlidingToggle>();
        (toggle.Groove, toggle.Knob, toggle.IsOn) = (groove, knob.Rect, isOn);
        toggle.Clicked += static () => Binder.AudioSystem?.PlaySfx(AudioSourceType.SfxUi_ButtonTab);
        if (onChange != null) toggle.Switched += onChange;
        return toggle.Size(136, 72);
    }

    /// <summary>A line that the player writes.</summary>
    public static InputField Input(string placeholder, int limit = 0, Func<string, int, char, char>? filter = null)
    {
        var place = Make("Input");
        var ground = place.Object.Add<Image>();
        (ground.Sprite, ground.Type) = (Skins.Well(Tone.Navy), ImageType.NinePart);
        var label = Label().Aligned(Align.Left).Fill(28, 0, 28, 0);
        var hint = Label(placeholder).Aligned(Align.Left).Colored(TextColor.Dim).Fill(28, 0, 28, 0);
        hint.HasTags = false;
        (hint.OutlineWidth, hint.ShadowColor, hint.Weight) = (0, Engine.Color.Clear, FontWeight.Medium);
        Put(place, label, hint);
        place.Object.Add<Mask>();
        return place.Object.Add(new InputField { Label = label, Placeholder = hint, CharacterLimit = limit, Filter = filter }).Height(96).Wide();
    }
}

/// <summary>A switch whose knob slides from side to side.</summary>
sealed class SlidingToggle : Toggle
{
    float m_place = -1;

    public Image Groove { get; set; } = null!;
    public RectTransform Knob { get; set; } = null!;

    protected override void OnFrame()
    {
        var wanted = IsOn ? 1f : 0;
        if (m_place == wanted) return;
        m_place = m_place < 0 ? wanted : wanted + (m_place - wanted) * MathF.Exp(-Time.RealStep * 22);
        if (MathF.Abs(m_place - wanted) < 0.01f) m_place = wanted;
        Groove.Sprite = m_place > 0.5f ? Skins.BarFill(Tone.Green) : Skins.Groove(Tone.Navy);
        (Knob.AnchorMin, Knob.AnchorMax) = (new(0.26f + 0.48f * m_place, 0.5f), new(0.26f + 0.48f * m_place, 0.5f));
        Knob.AnchoredPosition = default;
    }
}

/// <summary>Turns on and on, even while the game stands still.</summary>
public sealed class Turning : Component
{
    /// <summary>In degrees a second, against the clock.</summary>
    public float Speed { get; set; } = 20;

    protected override void OnFrame() => Transform.Rotate(new(0, 0, Speed * Time.RealStep));
}
