using System.Collections;
using System.Runtime.ExceptionServices;

namespace View;

/// <summary>How a menu comes and goes.</summary>
public sealed record MenuMotion(float SecondsIn, float SecondsOut)
{
    /// <summary>How dark all behind it becomes.</summary>
    public float Dim { get; init; }

    /// <summary>How large it is when it begins to come.</summary>
    public float Scale { get; init; } = 1;

    /// <summary>It fills the window: no click reaches what lies behind, also where it is empty.</summary>
    public bool IsWholeScreen { get; init; }
    public Easing.Function Easing { get; init; } = ConfigUi.MENU_EASING_OUT;
}

/// <summary>A frame that shows one screen at a time: darkens what lies behind, moves the screen in and out, and closes on a click beside it.</summary>
public class Menu : Component
{
    /// <summary>After this long the player can go on, whatever the screen is still showing.</summary>
    public const float LongestWait = 0.25f;

    static readonly Color s_night = Color.Hex("060a20");

    CanvasGroup m_panel = null!;
    Image m_dim = null!;
    Routine? m_screenRoutine;

    public MenuType MenuType { get; private set; }
    public MenuMotion Motion { get; private set; } = null!;
    public Canvas RootCanvas { get; private set; } = null!;
    public RectTransform RectTm => (RectTransform)Transform;

    /// <summary>What the screen stands in.</summary>
    public RectTransform ContentAreaTm => (RectTransform)m_panel.Transform;

    /// <summary>The screen that is shown, or was shown last.</summary>
    public MenuContent? ActiveContentObject { get; protected set; }
    public virtual MenuContentType ActiveContentType => ActiveContentObject.Exists() ? ActiveContentObject.ContentType : MenuContentType.NONE;

    /// <summary>How much of the menu is there, from 0 to 1.</summary>
    protected float Presence { get; private set; }
    protected virtual float Dim => Motion.Dim;

    internal static T Make<T>(MenuType type, MenuMotion motion, Transform parent) where T : Menu, new() => SceneObject.Build(() =>
    {
        var place = RectTransform.Make(type.ToString());
        var menu = new T { MenuType = type, Motion = motion };
        (place.Object.Layer, place.Object.ActiveSelf) = (Ui.Layer, false);
        place.Object.Add<CustomCanvasScaler>();
        menu.RootCanvas = place.Object.Add<Canvas>();
        menu.m_dim = Ui.Fill(s_night.WithAlpha(0)).Fill();
        menu.m_dim.Object.Add(new Background { Clicked = menu.OnBackgroundOverlayClicked });
        menu.m_panel = Ui.Make("Panel").Object.Add<CanvasGroup>().Fill();
        Ui.Put(place, menu.m_dim, menu.m_panel);
        menu.Build();
        place.Object.Add(menu);
        return place.Object;
    }, parent).Get<T>()!;

    /// <summary>Takes the screen in and lets it fill itself.</summary>
    public virtual void PreShow(MenuContentType kind, object? parameter)
    {
        TakeIn(kind);
        ActiveContentObject!.PreShow(this, parameter);
        ActiveContentObject.Object.ActiveSelf = true;
    }

    public virtual IEnumerator ShowRoutine(object? parameter)
    {
        var screen = RunScreen(ActiveContentObject!.Show(parameter), LongestWait);
        screen.MoveNext();
        yield return Appear(1, Motion.SecondsIn);
        yield return screen;
    }

    public virtual IEnumerator HideRoutine(bool instant)
    {
        StopRoutine(m_screenRoutine);
        if (instant) Motions.RunAtOnce(ActiveContentObject!.Hide());
        else yield return RunScreen(ActiveContentObject!.Hide(), LongestWait - Motion.SecondsOut);
        StopRoutine(m_screenRoutine);
        yield return Appear(0, instant ? 0 : Motion.SecondsOut);
    }

    /// <summary>After the last picture, also when something failed before.</summary>
    public virtual void Cleanup()
    {
        StopAllRoutines();
        Show(0);
        if (!ActiveContentObject.Exists()) return;
        try { ActiveContentObject.Cleanup(); }
        finally { ActiveContentObject.Object.ActiveSelf = false; }
    }

    public virtual void Refresh()
    {
        if (ActiveContentObject.Exists()) ActiveContentObject.Refresh();
    }

    /// <summary>Adds what a menu has of its own.</summary>
    protected virtual void Build() { }

    /// <summary>Moves what comes and goes in a way of its own.</summary>
    protected virtual void OnPresence(float presence) { }

    protected virtual void OnBackgroundOverlayClicked()
    {
        if (!Motion.IsWholeScreen && !Binder.MenuSystem.InTransition && ActiveContentObject?.OnBackgroundOverlayClicked() == false) Binder.MenuSystem.ReturnToPreviousMenu();
    }

    protected void TakeIn(MenuContentType kind)
    {
        ActiveContentObject = null;
        ActiveContentObject = Binder.MenuContentResources.GetSharedResource(kind);
        ActiveContentObject.Transform.SetParent(ContentAreaTm, keepWorld: false);
    }

    /// <summary>Goes on from how much is there now.</summary>
    protected IEnumerator Appear(float presence, float seconds)
    {
        var from = Presence;
        return Motions.Run(seconds, part => Show(from + (presence - from) * part));
    }

    void Show(float presence)
    {
        Presence = presence;
        m_panel.Alpha = presence;
        m_panel.Transform.LocalScale = new Vector3(Motion.Scale + (1 - Motion.Scale) * Easing.Apply(presence, Motion.Easing));
        m_dim.Color = s_night.WithAlpha(Dim * presence);
        m_dim.TakesPointer = Dim > 0 || Motion.IsWholeScreen;
        OnPresence(presence);
    }

    /// <summary>Waits for what a screen does, but not for ever. What fails meanwhile fails here.</summary>
    IEnumerator RunScreen(IEnumerator steps, float longest)
    {
        Exception? failure = null;
        var isAwaited = true;
        m_screenRoutine = StartRoutine(RoutineUtils.RunThrowingIterator(steps, fault =>
        {
            if (isAwaited) failure = fault;
            else if (fault != null) Log.Exception(fault, $"{ActiveContentType}", Object);
        }));
        for (var end = Time.RealNow + longest; m_screenRoutine is { IsRunning: true } && Time.RealNow < end;) yield return null;
        isAwaited = false;
        if (failure != null) ExceptionDispatchInfo.Throw(failure);
    }

    sealed class Background : Component, IPointerClick
    {
        public required Action Clicked { get; init; }
        public void OnPointerClick(PointerEvent pointer) => Clicked();
    }
}
