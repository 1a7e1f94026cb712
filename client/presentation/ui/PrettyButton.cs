namespace View;

/// <summary>
/// What all buttons of the game are: a face with an icon, a word or both, and a mark when something new waits behind it. A
/// second click within a moment is taken for an accident.
/// </summary>
public sealed class PrettyButton : Button
{
    const float AccidentSeconds = 0.12f;

    Image? m_notifier;
    float m_restsUntil = float.NegativeInfinity;

    public Image? Icon { get; internal set; }
    public Text? Text { get; internal set; }

    /// <summary>What it says from now on, in capitals as all buttons do. A name or a figure is written into its <see cref="Text"/> as it is.</summary>
    public string? Word { set => Text!.Value = Ui.InCapitals(value); }

    /// <summary>The surface of its face.</summary>
    public Image? Bg { get; internal set; }

    /// <summary>Of a click that sets off no sound of its own.</summary>
    internal AudioSourceType Sound { get; set; } = AudioSourceType.SfxUi_ButtonGeneric;

    /// <summary>Where a tooltip about it points, and where what was won flies.</summary>
    public RectTransform TooltipTm => (RectTransform)Transform;

    /// <summary>A red mark in the corner: what it says, or null for none.</summary>
    public string? Notifier
    {
        get;
        set
        {
            if (field == value) return;
            field = value;
            if (value != null) Write(value);
            m_notifier?.Object.ActiveSelf = value != null;
        }
    }

    /// <summary>Enter presses it as long as that is set; <see cref="Ui.OnEnter"/> says so of a button that always answers it.</summary>
    internal bool IsOnEnter
    {
        set
        {
            if (value && Object.Get<EnterKey>() == null) Object.Add<EnterKey>();
            Object.Get<EnterKey>()?.Enabled = value;
        }
    }

    /// <summary>Other marks matter more: this one is a dot.</summary>
    public bool IsNotifierCalm
    {
        set
        {
            m_notifier?.Transform.LocalScale = new(value ? 0.45f : 1);
            m_notifier?.Object.GetInChildren<Text>(Search.All)!.Enabled = !value;
        }
    }

    /// <summary>The mark hops once, so that one looks there.</summary>
    internal void HopNotifier() => m_notifier?.SlideIn(0, 34, 0.3f).Pulse(1.3f);

    /// <summary>The colour of that mark.</summary>
    public Tone NotifierTone
    {
        private get;
        set
        {
            field = value;
            Paint();
        }
    } = Tone.Red;

    void Paint() => m_notifier?.Sprite = Skins.Disc(NotifierTone);

    void Write(string mark)
    {
        // Its middle stays on the corner, however large it is. On a small button it would hide the picture.
        var inside = TooltipTm.Width < 100 ? 0 : 16;
        m_notifier ??= Ui.Add(Transform, () => Ui.Badge().At(Align.UpperRight).With(mark =>
        {
            (mark.Rect.Pivot, mark.Rect.AnchoredPosition) = (new(0.5f), new(-inside));
            mark.Object.Add<SilentInLessons>();
        }));
        var text = m_notifier.Object.GetInChildren<Text>(Search.All)!;
        text.Value = mark;
        text.OutlineColor = text.ShadowColor = NotifierTone.Dark;
        Paint();
        // Three digits use the whole disc.
        text.Sized(38, mark.Length > 2 ? 52 : 42);
    }

    /// <summary>What it costs, written as in his purse; in red when the player has too little.</summary>
    public void ShowPrice(ResourceType type, long cost)
    {
        Icon!.Sprite = Sprites.Find(ConfigUi.GetResourceTypeVisualConfig(type).Floater);
        Text!.Value = ResourceBlock.Write(cost);
        Text.Color = GameLogic.Binder.GameState.Player?.Resources.HasEnoughResources(type, cost) == false ? TextColor.Red : TextColor.White;
    }

    public override void OnPointerClick(PointerEvent pointer) => Press();
    public override void OnSubmit() => Press();

    /// <summary>Answers as to a click, however it was pressed.</summary>
    internal void Press()
    {
        if (Time.RealNow >= m_restsUntil) Repeat();
    }

    /// <summary>Takes no click for a moment.</summary>
    internal void Rest() => m_restsUntil = Time.RealNow + AccidentSeconds;

    /// <summary>Answers again although it was pressed a moment ago.</summary>
    internal void Repeat()
    {
        Rest();
        if (!AnswersNow) return;
        if (Binder.AudioSystem is { } audio) audio.Answer(Sound, Click);
        else Click();
    }
}

/// <summary>Calls nobody to what a lesson forbids him.</summary>
sealed class SilentInLessons : Component
{
    CanvasGroup m_group = null!;

    protected override void OnCreate() => m_group = Object.Add<CanvasGroup>();
    protected override void OnFrame() => m_group.Alpha = Binder.TutorialSystem?.Forbids(Transform) == true ? 0 : 1;
}

/// <summary>Enter presses the button beside it, as long as nothing lies over it and nobody writes.</summary>
sealed class EnterKey : Component
{
    PrettyButton m_button = null!;

    protected override void OnCreate() => m_button = Object.Get<PrettyButton>()!;

    protected override void OnFrame()
    {
        if (Input.WentDown(Keys.Enter) && EventSystem.Current is { IsLive: true, Selected: null } && ArrowKeys.IsReached(m_button) && !TooltipMenu.TakesEnter(m_button)) m_button.Press();
    }
}
