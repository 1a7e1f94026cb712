using System.Collections;

namespace View;

/// <summary>
/// Shows a small screen beside what it explains, and turns its point there. It closes on a click anywhere else. When a
/// list takes its place away it vanishes, and closes as soon as the player lets go of the list.
/// </summary>
public sealed class TooltipMenu : Menu
{
    internal static readonly MenuMotion Coming = new(ConfigUi.TOOLTIP_TRANSITION_DURATION_IN, ConfigUi.TOOLTIP_TRANSITION_DURATION_OUT) { Scale = ConfigUi.TOOLTIP_TRANSITION_SCALE };

    const float ExtraDim = 200 / 255f, Gap = 26, SideMargin = 25, EndMargin = 160;

    static readonly List<PointerHit> s_hits = [];

    InputParameters m_inputParams;
    Vector3 m_lastPosition;
    Vector2 m_lastArea;

    /// <summary>What the arrow keys had chosen when it came.</summary>
    SceneObject? m_chosen;

    /// <summary>What every request for a tooltip carries.</summary>
    public readonly record struct InputParameters
    {
        /// <summary>What the tooltip points at; without it, it stands in the middle.</summary>
        public RectTransform? CenterOnTm { get; init; }
        public Vector2 AnchoredOffset { get; init; }
        public bool DimBackground { get; init; }
        public bool ExtraDimBackground { get; init; }

        /// <summary>Below its place, not above it. Where there is no room, the tooltip turns by itself.</summary>
        public bool FlipArrow { get; init; }
        public bool AutomatedClosingDisabled { get; init; }
        public object? MenuContentParams { get; init; }
    }

    public RectTransform? GetCenteredOnTm => m_inputParams.CenterOnTm;

    protected override float Dim => m_inputParams.DimBackground ? ConfigUi.TOOLTIP_MENU_BACKGROUND_ALPHA : m_inputParams.ExtraDimBackground ? ExtraDim : 0;

    public override void PreShow(MenuContentType kind, object? parameter)
    {
        (m_inputParams, m_chosen) = ((InputParameters)parameter!, EventSystem.Current?.Selected);
        Binder.InputSystem.PushBackNavigationListener(GoBack);
        base.PreShow(kind, m_inputParams.MenuContentParams);
    }

    public override IEnumerator ShowRoutine(object? parameter)
    {
        // The screen must know its size before it can find its place.
        Canvas.ForceUpdate();
        Place();
        return base.ShowRoutine(m_inputParams.MenuContentParams);
    }

    public override void Cleanup()
    {
        Binder.InputSystem.PopBackNavigationListener(GoBack);
        base.Cleanup();
    }

    internal bool IsFor(object? parameter) => parameter is InputParameters { CenterOnTm: { } place } && place == m_inputParams.CenterOnTm;

    protected override void OnBackgroundOverlayClicked() { }

    protected override void OnFrame()
    {
        // The window has another size now.
        if (ContentAreaTm.Size != m_lastArea && ActiveContentObject.Exists() && m_inputParams.CenterOnTm.Exists()) Place();
        if (Presence < 1 || Binder.MenuSystem.InTransition || !Binder.InputSystem.InputEnabled || m_inputParams.AutomatedClosingDisabled) return;
        if (Binder.MenuSystem.GetTopmostActiveMenu() != this) return;
        if (HasLostPlace() || Input.WentMouseUp && !IsTouched() || IsPassed() || Input.WentDown(Keys.Enter) && HasNothingToPress) GoBack();
    }

    /// <summary>Whoever plays on has read it.</summary>
    internal static void Leave()
    {
        if (Binder.MenuSystem.GetTopmostActiveMenu() is TooltipMenu) GoBack();
    }

    /// <summary>Esc leaves the screen below as it is.</summary>
    static void GoBack() => Binder.MenuSystem.ReturnToPreviousMenu(closeTooltipMenu: false);

    bool HasNothingToPress => ActiveContentObject?.Object.GetInChildren<Button>() == null;

    /// <summary>Whoever presses Enter has read it, and does not mean a button below. Before the game has begun there are no menus.</summary>
    internal static bool TakesEnter(Button button) =>
        Binder.MenuSystem?.GetTopmostActiveMenu() is TooltipMenu { m_inputParams.AutomatedClosingDisabled: false, HasNothingToPress: true } tooltip && button.Object.GetInParents<Menu>() != tooltip;

    bool HasLostPlace()
    {
        if (m_inputParams.CenterOnTm is not { } place) return false;
        if (!place.Exists()) return true;
        var content = ActiveContentObject!.Object;
        if (!Input.IsMouseHeld && place.Object.GetInParents<ScrollView>() is not { IsRolling: true })
        {
            // It may still have been on its way when the player asked about it.
            m_lastPosition = place.Position;
            return !content.ActiveSelf;
        }
        // To close now would take the list out of the player's hand.
        if (Vector3.Distance(place.Position, m_lastPosition) > 1) content.ActiveSelf = false;
        return false;
    }

    /// <summary>The arrow keys have gone on to something else.</summary>
    bool IsPassed() => EventSystem.Current?.Selected is { } chosen && chosen != m_chosen && chosen.GetInParents<Menu>() != this;

    bool IsTouched()
    {
        s_hits.Clear();
        EventSystem.HitAll(Input.MousePosition, s_hits);
        foreach (var hit in s_hits)
            if (hit.Object.GetInParents<Menu>() == this && hit.Object.GetInParents<MenuContent>() != null) return true;
        return false;
    }

    void Place()
    {
        (m_lastPosition, m_lastArea) = (m_inputParams.CenterOnTm?.Position ?? default, ContentAreaTm.Size);
        var content = ActiveContentObject!.RectTm;
        content.At(Align.Center);
        content.AnchoredPosition = m_inputParams.AnchoredOffset;
        var scale = Magnifier.For(content.Size);
        content.LocalScale = new(scale);
        if (m_inputParams.CenterOnTm is not { } anchor) return;

        var (low, high) = EdgesOf(anchor);
        var area = ContentAreaTm.Rect;
        var (half, gap) = (content.Size * scale / 2, Gap * scale);
        var isBelow = m_inputParams.FlipArrow || high.Y + gap + 2 * half.Y > area.Top - EndMargin && low.Y - gap - 2 * half.Y > area.Y + EndMargin;
        var center = new Vector2((low.X + high.X) / 2, isBelow ? low.Y - gap - half.Y : high.Y + gap + half.Y);
        var room = Vector2.Max(area.Size / 2 - half - new Vector2(SideMargin, EndMargin), default);
        content.AnchoredPosition = Vector2.Clamp(center, -room, room) + m_inputParams.AnchoredOffset;
        content.Object.GetInChildren<BubbleTip>(Search.All)?.Point((center.X - content.AnchoredPosition.X) / (2 * half.X) + 0.5f, isBelow);
    }

    /// <summary>The corners of an element of any canvas, in the units of this one, from its middle.</summary>
    (Vector2 Low, Vector2 High) EdgesOf(RectTransform anchor)
    {
        Span<Vector3> corners = stackalloc Vector3[4];
        anchor.GetWorldCorners(corners);
        var canvas = Canvas.Of(anchor)?.Root ?? RootCanvas;
        return (ToUnits(canvas.ToScreen(corners[0])), ToUnits(canvas.ToScreen(corners[2])));
    }

    Vector2 ToUnits(Vector2 pixels) => (pixels - new Vector2(Screen.Width, Screen.Height) / 2) / RootCanvas.ScaleFactor;
}
