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
    public bool AnswersNow => Interactable && CanvasGroup.LetsAnswer(this);

    public bool IsPressed => m_isDown && m_isOver && Interactable;

    /// <summary>Does what a click does, whether or not the button takes clicks now.</summary>
    public void Click() => Clicked?.Invoke();

    public virtual void OnPointerClick(PointerEvent pointer)
    {
        if (AnswersNow) Click();
    }

    public virtual void OnSubmit()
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
