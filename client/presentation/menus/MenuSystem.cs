using System.Collections;

namespace View;

static partial class Binder
{
    public static MenuSystem MenuSystem { get; set; } = null!;
}

/// <summary>
/// Opens and closes all screens, one change at a time. Open menus lie on a stack; while it changes, nobody can click. A
/// screen that fails while it opens is closed again, and the one before comes back.
/// </summary>
public sealed partial class MenuSystem : Component
{
    static readonly MenuMotion
        s_popup = new(ConfigUi.POPUP_TRANSITION_DURATION_IN, ConfigUi.POPUP_TRANSITION_DURATION_OUT) { Dim = ConfigUi.MENU_BACKGROUND_ALPHA, Scale = ConfigUi.POPUP_TRANSITION_SCALE },
        s_wholeScreen = new(0.12f, 0.08f) { Scale = 1.05f, Easing = Easing.Function.OUT_CUBIC, IsWholeScreen = true },
        // Its words stand on no panel: what is written behind them must not show between them.
        s_ceremony = new(0.25f, ConfigUi.POPUP_TRANSITION_DURATION_OUT) { Dim = 1 };

    static readonly MenuType[]
        s_popupMenus = [MenuType.CustomPopupMenu, MenuType.CustomPopupMenu2, MenuType.CustomPopupMenu3],
        s_screenMenus = [MenuType.InstantPopupMenu, MenuType.InstantPopupMenu2];

    readonly List<Menu> m_menus = [];

    /// <summary>The last is on top.</summary>
    readonly List<Menu> m_activeMenuStack = [];
    readonly List<(MenuContent Screen, bool Reconstruct)> m_queued = [];

    /// <summary>A menu comes or goes. Nothing can be clicked then, and further changes are refused.</summary>
    public bool InTransition
    {
        get;
        private set
        {
            field = value;
            Binder.InputSystem.SetInputRequirement(InputSystem.Layer.MenuTransition, value ? InputSystem.Requirement.MustBeDisabled : InputSystem.Requirement.Neutral);
        }
    }

    /// <summary>Where the last change went.</summary>
    public MenuType TransitioningToMenuType { get; private set; }

    /// <summary>
    /// Shows a screen in a menu. A tooltip asked for twice at the same place closes. Gives nothing when another change runs.
    /// </summary>
    public Routine? TransitionToMenu(
        MenuType menuType,
        MenuContentType menuContentType = MenuContentType.NONE,
        object? parameter = null,
        float delay = 0,
        bool closeTopmostActiveMenuBeforeTransition = false,
        bool closeTopmostTooltipMenuBeforeTransition = true)
    {
        if (!InTransition) return StartRoutine(Transition(menuType, menuContentType, parameter, delay, closeTopmostActiveMenuBeforeTransition, closeTopmostTooltipMenuBeforeTransition));
        Binder.Log.Warning("Menu transition already ongoing, skipping new transitionToMenu()");
        return null;
    }

    /// <summary>Closes the top menu, and with the flag a tooltip that lies over it as well.</summary>
    public Routine? ReturnToPreviousMenu(bool closeTooltipMenu = true, Action? postReturnAction = null)
    {
        if (!InTransition) return StartRoutine(Return(closeTooltipMenu, postReturnAction));
        Binder.Log.Warning("Menu transition already ongoing, skipping new ReturnToPreviousMenu()");
        return null;
    }

    /// <summary>What has begun comes to its end, even when whoever waits for it is stopped.</summary>
    public IEnumerator WaitAndCloseAllMenus()
    {
        while (InTransition) yield return null;
        yield return StartRoutine(CloseAll());

        IEnumerator CloseAll()
        {
            for (var isTop = true; m_activeMenuStack.Count > 0; isTop = false) yield return Return(false, null, instant: !isTop);
        }
    }

    /// <summary>Without motion, and without telling anybody.</summary>
    public IEnumerator InstantCloseAllMenus()
    {
        while (InTransition) yield return null;
        while (m_activeMenuStack.Count > 0) yield return Pop(instant: true);
    }

    public IEnumerator CloseAllMenusAndTransitionToNewMenu(MenuType menuType, MenuContentType menuContentType, object? parameter = null)
    {
        yield return WaitAndCloseAllMenus();
        yield return TransitionToMenu(menuType, menuContentType, parameter);
    }

    /// <summary>Waits until nothing is open.</summary>
    public IEnumerator WaitAndTransitionToNewMenu(MenuType menuType, MenuContentType menuContentType, object? parameter = null)
    {
        while (InTransition || m_activeMenuStack.Count > 0) yield return null;
        yield return TransitionToMenu(menuType, menuContentType, parameter);
    }

    public IEnumerator WaitForMenuToBeClosed(MenuType menuType)
    {
        while (InTransition || GetTopmostActiveMenuType() == menuType) yield return null;
    }

    /// <summary>Where the next popup finds room above all that is open, or will be once the top has closed.</summary>
    internal MenuType FindPopupMenu(bool closesTop) => FindRoom(s_popupMenus, closesTop);
    internal MenuType FindScreenMenu() => FindRoom(s_screenMenus, closesTop: false);

    public Menu? GetTopmostActiveMenu() => m_activeMenuStack.LastOrDefault();
    /// <summary>Of another type; null when there is none.</summary>
    public Menu? GetMenuBelowTopmostMenu() => m_activeMenuStack.FindLast(menu => menu.MenuType != GetTopmostActiveMenuType());
    public MenuType GetTopmostActiveMenuType() => GetTopmostActiveMenu()?.MenuType ?? MenuType.NONE;
    public MenuContentType GetTopmostActiveMenuContentType() => GetTopmostActiveMenu()?.ActiveContentType ?? MenuContentType.NONE;
    public bool IsMenuTypeInActiveStack(MenuType type) => m_activeMenuStack.Exists(menu => menu.MenuType == type);
    public bool IsMenuContentTypeInActiveStack(MenuContentType type) => m_activeMenuStack.Exists(menu => menu.ActiveContentType == type);
    /// <summary>From the lowest to the topmost.</summary>
    public IReadOnlyList<Menu> ActiveMenus => m_activeMenuStack;
    public int GetActiveMenuStackSize() => m_activeMenuStack.Count;
    public Menu? GetSharedMenuObject(MenuType type) => m_menus.Find(menu => menu.MenuType == type);

    internal void Queue(MenuContent screen, bool reconstruct)
    {
        if (!m_queued.Contains((screen, reconstruct))) m_queued.Add((screen, reconstruct));
    }

    protected override void OnCreate()
    {
        BuildStage();
        Add<SpeechBubbleMenu>(MenuType.SpeechBubble, SpeechBubbleMenu.Coming);
        Add<TooltipMenu>(MenuType.TooltipMenu, TooltipMenu.Coming);
        foreach (var popup in s_popupMenus) Add<Menu>(popup, s_popup);
        Add<StackedPopupMenu>(MenuType.StackedPopupMenu, s_popup);
        foreach (var screen in s_screenMenus) Add<Menu>(screen, s_wholeScreen);
        Add<FullscreenAdMenu>(MenuType.FullscreenAdMenu, FullscreenAdMenu.Coming);
        foreach (var ceremony in new[] { MenuType.CeremonyMenu, MenuType.CeremonyMenu2 }) Add<CeremonyMenu>(ceremony, s_ceremony);
        Add<TechPopupMenu>(MenuType.TechPopupMenu, s_popup);
    }

    protected override void OnAfterFrame()
    {
        for (var i = 0; i < m_queued.Count; i++)
        {
            var (screen, reconstruct) = m_queued[i];
            if (!screen.Exists() || !screen.Object.ActiveInHierarchy) continue;
            Try(reconstruct ? screen.Reconstruct : screen.Refresh, screen.Object.Name);
        }
        m_queued.Clear();
    }

    /// <summary>The menu whose number tells how many lie below it, or another that is free. When none is, the last one opened makes room.</summary>
    MenuType FindRoom(MenuType[] menus, bool closesTop)
    {
        var open = m_activeMenuStack.Select(static menu => menu.MenuType).Where(static type => type != MenuType.TooltipMenu).SkipLast(closesTop ? 1 : 0).ToList();
        for (var i = 0; i < menus.Length; i++)
            if (menus[(Math.Min(open.Count, menus.Length - 1) + i) % menus.Length] is var menu && !open.Contains(menu)) return menu;
        return open.FindLast(menus.Contains);
    }

    void Add<T>(MenuType type, MenuMotion motion) where T : Menu, new() => m_menus.Add(Menu.Make<T>(type, motion, Transform));

    IEnumerator Transition(MenuType type, MenuContentType kind, object? parameter, float delay, bool closeTop, bool closeTooltip)
    {
        LetGoOfSkills();
        if (type == MenuType.TooltipMenu && GetTopmostActiveMenu() is TooltipMenu open && open.IsFor(parameter))
        {
            yield return Return(false, null);
            yield break;
        }
        if (closeTop && m_activeMenuStack.Count > 0) yield return Return(true, null);
        else if (closeTooltip && type != MenuType.TooltipMenu && GetTopmostActiveMenuType() == MenuType.TooltipMenu) yield return Return(false, null);
        // A menu can stand in one place only, and so can a screen: what lies over it goes with it, and nobody waits for each.
        for (var isTop = true; type is not (MenuType.NONE or MenuType.TooltipMenu)
            && (IsMenuTypeInActiveStack(type) || kind != MenuContentType.NONE && IsMenuContentTypeInActiveStack(kind)); isTop = false)
            yield return Return(true, null, instant: !isTop);

        InTransition = true;
        TransitioningToMenuType = type;
        if (delay > 0) yield return Wait.RealSeconds(delay);

        var source = GetTopmostActiveMenu();
        var target = GetSharedMenuObject(type);
        TellStarted(source, type);
        if (target == null)
        {
            for (var isTop = true; m_activeMenuStack.Count > 0; isTop = false) yield return Pop(instant: !isTop);
            End(source, null);
            yield break;
        }
        if (source is TooltipMenu && target == source) yield return Pop(instant: true);
        yield return Open(target, kind, parameter);
        End(source, GetTopmostActiveMenu());
    }

    IEnumerator Open(Menu target, MenuContentType kind, object? parameter)
    {
        Exception? failure = null;
        yield return RoutineUtils.RunThrowingIterator(Show(target, kind, parameter), fault => failure = fault);
        if (failure == null)
        {
            m_activeMenuStack.Add(target);
            yield break;
        }
        Log.Exception(failure, $"{kind} failed to open and was closed", target.Object);
        Try(target.Cleanup, $"{kind}");
        target.Object.ActiveSelf = false;
        // What failed half-way would not work the next time either.
        Binder.MenuContentResources.Forget(kind);
        Try(() => GetTopmostActiveMenu()?.Refresh(), $"{GetTopmostActiveMenuContentType()}");
    }

    IEnumerator Show(Menu target, MenuContentType kind, object? parameter)
    {
        target.PreShow(kind, parameter);
        target.RootCanvas.Order = (target is TechPopupMenu ? CanvasOrder.TechnicalMenus : CanvasOrder.Menus) + m_activeMenuStack.Count;
        target.Object.ActiveSelf = true;
        Try(() => Binder.EventBus.MenuShowStarted(target.MenuType), nameof(EventBus.MenuShowStarted));
        yield return target.ShowRoutine(parameter);
    }

    IEnumerator Return(bool closeTooltip, Action? then, bool instant = false)
    {
        InTransition = true;
        if (closeTooltip && GetTopmostActiveMenuType() == MenuType.TooltipMenu) yield return Pop(instant);

        var source = GetTopmostActiveMenu();
        var target = m_activeMenuStack.Count > 1 ? m_activeMenuStack[^2] : null;
        TransitioningToMenuType = target?.MenuType ?? MenuType.NONE;
        TellStarted(source, TransitioningToMenuType);
        yield return Pop(instant);
        if (target != null) Try(target.Refresh, $"{target.ActiveContentType}");
        End(source, target);
        if (then != null) Try(then, $"What followed {source?.ActiveContentType}");
    }

    IEnumerator Pop(bool instant)
    {
        if (GetTopmostActiveMenu() is not { } top) yield break;

        m_activeMenuStack.RemoveAt(m_activeMenuStack.Count - 1);
        yield return RoutineUtils.RunThrowingIterator(top.HideRoutine(instant), fault =>
        {
            if (fault != null) Log.Exception(fault, $"{top.ActiveContentType} while it closed", top.Object);
        });
        Try(top.Cleanup, $"{top.ActiveContentType}");
        top.Object.ActiveSelf = false;
    }

    void TellStarted(Menu? source, MenuType target)
    {
        SlowDown(target);
        Try(() => Binder.EventBus.MenuChangeStarted(source?.MenuType ?? MenuType.NONE, target), nameof(EventBus.MenuChangeStarted));
    }

    void End(Menu? source, Menu? target)
    {
        InTransition = false;
        Try(() => Binder.EventBus.MenuChanged(source, target), nameof(EventBus.MenuChanged));
        if (source?.ActiveContentType == MenuContentType.ItemPopupContent && !m_activeMenuStack.Contains(source))
            (CharacterMenuScene.PrimaryCharacter?.Animator as HeroAnimator)?.TryShowEquipAnimation();
    }

    /// <summary>No fault of a screen, or of somebody who listens, may stop a change half-way.</summary>
    static void Try(Action act, string what)
    {
        try { act(); }
        catch (Exception fault) { Log.Exception(fault, what); }
    }

    [ViewService(ViewStep.Menus)]
    static void Make(Transform parent)
    {
        Binder.MenuSystem = Context.CreatePersistentSceneObject<MenuSystem>(parent);
        Binder.MenuSystem.Transform.LocalPosition = new Vector3(0, 200, 0);
    }
}
