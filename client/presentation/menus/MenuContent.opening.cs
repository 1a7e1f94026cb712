namespace View;

// With these words a screen says how it is opened: public static void Open(...) => OpenPopup<StatsPopupContent>(...).
// They give nothing while another menu comes or goes.
partial class MenuContent
{
    /// <summary>The menu of what is only looked at and of what is missing: there one popup makes room for the next.</summary>
    protected const MenuType PassingPopupMenu = MenuType.CustomPopupMenu3;

    /// <summary>Over whatever is open, unless the popup has a menu of its own.</summary>
    protected static Routine? OpenPopup<T>(object? parameter = null, MenuType? menu = null, bool closeTop = false) where T : MenuContent =>
        Open<T>(menu ?? MenuSystem.FindPopupMenu(closeTop), parameter, closeTop);

    /// <summary>Fills the window.</summary>
    protected static Routine? OpenScreen<T>(object? parameter = null) where T : MenuContent => Open<T>(MenuSystem.FindScreenMenu(), parameter);

    /// <summary>Points at something. Opened there once more, it closes.</summary>
    protected static Routine? OpenTooltip<T>(RectTransform beside, object? parameter = null, bool dims = false, bool isBelow = false, bool closeTop = false) where T : MenuContent =>
        Open<T>(MenuType.TooltipMenu, new TooltipMenu.InputParameters { CenterOnTm = beside, DimBackground = dims, FlipArrow = isBelow, MenuContentParams = parameter }, closeTop);

    /// <param name="closed">Called once it has gone.</param>
    protected static Routine? OpenCeremony<T>(object? parameter = null, Action? closed = null) where T : MenuContent =>
        Open<T>(MenuType.CeremonyMenu, new CeremonyMenu.InputParameters { CeremonyPayload = parameter, HideCallback = closed });

    static Routine? Open<T>(MenuType menu, object? parameter, bool closeTop = false) where T : MenuContent =>
        MenuSystem.TransitionToMenu(menu, MenuContentResources.KindOf(typeof(T)), parameter, closeTopmostActiveMenuBeforeTransition: closeTop);
}
