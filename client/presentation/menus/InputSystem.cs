namespace View;

static partial class Binder
{
    public static InputSystem InputSystem { get; set; } = null!;
}

/// <summary>
/// Decides whether the interface takes input. Each layer may say yes, no or nothing, and the first that says something
/// counts. Also hands on gestures, and the key that goes back.
/// </summary>
public sealed class InputSystem : Component
{
    /// <summary>From the first asked to the last.</summary>
    public enum Layer { TechPopup, LocalNotificationDialog, ContextTutorial, FtueTutorial, MenuTransition, KeyboardInput, LocationEndTransition, GameplayTransition }
    public enum Requirement { Neutral, MustBeEnabled, MustBeDisabled }

    const float DRAG_THRESHOLD_INCHES = 0.1f;

    static readonly List<PointerHit> s_hits = [];

    readonly Requirement[] m_layerToRequirement = new Requirement[Enum.GetValues<Layer>().Length];
    readonly List<Action> m_backNavigationStack = [];
    EventSystem m_events = null!;

    /// <summary>Set directly, it holds until a layer changes its mind.</summary>
    public bool InputEnabled { get => m_events.Enabled; set => m_events.Enabled = value; }

    /// <summary>A finger or the mouse button is down.</summary>
    public bool HasActiveTouch => Input.Touches.Count > 0 || Input.IsMouseHeld;

    /// <summary>No part of the interface lies there.</summary>
    public bool TouchOnValidSpotForGestureStart => GetRectTransformUnderMouse() == null;

    public Requirement GetInputRequirement(Layer layer) => m_layerToRequirement[(int)layer];

    public void SetInputRequirement(Layer layer, Requirement requirement)
    {
        if (m_layerToRequirement[(int)layer] == requirement) return;
        m_layerToRequirement[(int)layer] = requirement;
        InputEnabled = Array.Find(m_layerToRequirement, static asked => asked != Requirement.Neutral) != Requirement.MustBeDisabled;
    }

    /// <summary>While the action is there, Esc does this and nothing else. Each push has its pop.</summary>
    public void PushBackNavigationListener(Action action) => m_backNavigationStack.Add(action);

    /// <summary>Who came first may go first.</summary>
    public void PopBackNavigationListener(Action action)
    {
        if (m_backNavigationStack.LastIndexOf(action) is >= 0 and var place) m_backNavigationStack.RemoveAt(place);
    }

    /// <summary>In pixels. -1 is the mouse; the place of a finger that has been lifted is the zero point.</summary>
    public Vector2 GetTouchOrMouseCurrentScreenPos(long fingerId = -1)
    {
        if (fingerId < 0) return Input.MousePosition;
        foreach (var touch in Input.Touches)
            if (touch.Id == fingerId) return touch.Position;
        return default;
    }

    public RectTransform? GetRectTransformUnderMouse()
    {
        s_hits.Clear();
        EventSystem.HitAll(Input.MousePosition, s_hits);
        return s_hits.Count > 0 ? s_hits[0].Rect : null;
    }

    protected override void OnCreate()
    {
        m_events = Object.Add<EventSystem>();
        m_events.DragThreshold = (int)((Screen.Dpi > 0 ? Screen.Dpi : 72) * DRAG_THRESHOLD_INCHES);
        var kit = Object.Add<GestureKit>();
        Forward(kit.Add(new SwipeGesture()), static gesture => Binder.EventBus.GestureSwipeRecognized(gesture));
        Forward(kit.Add(new PanGesture()), static gesture => Binder.EventBus.GesturePanRecognized(gesture), static gesture => Binder.EventBus.GesturePanCompleted(gesture));
        Forward(kit.Add(new TapGesture()), static gesture => Binder.EventBus.GestureTapRecognized(gesture));
        Forward(kit.Add(new PinchGesture()), static gesture => Binder.EventBus.GesturePinchRecognized(gesture), static gesture => Binder.EventBus.GesturePinchCompleted(gesture));
    }

    protected override void OnEnable()
    {
        Hear(OnGameplayStateChangeStarted, On.GameplayStateChangeStarted);
        Hear(OnGameplayStateChanged, On.GameplayStateChanged);
        m_backNavigationStack.Clear();
    }

    protected override void OnFrame()
    {
        // A run changes its phase within one step. Where that failed half-way, nobody stays locked out.
        SetInputRequirement(Layer.GameplayTransition, Requirement.Neutral);

        // Who writes leaves the line with Esc, not the screen.
        if (!Input.WentDown(Keys.Escape) || m_events.Selected?.Get<InputField>() is { IsFocused: true }) return;
        if (InputEnabled && m_backNavigationStack.Count > 0) m_backNavigationStack[^1]();
        else Binder.EventBus.NavigateBack();
    }

    void Forward<T>(T gesture, Action<T> recognized, Action<T>? completed = null) where T : Gesture
    {
        gesture.Recognized += _ => { if (InputEnabled) recognized(gesture); };
        if (completed != null) gesture.Completed += _ => { if (InputEnabled) completed(gesture); };
    }

    void OnGameplayStateChangeStarted() => SetInputRequirement(Layer.GameplayTransition, Requirement.MustBeDisabled);
    void OnGameplayStateChanged() => SetInputRequirement(Layer.GameplayTransition, Requirement.Neutral);
}
