namespace View;

static partial class Binder
{
    public static EventBus EventBus { get; set; } = new();
}

/// <summary>What happens in the picture alone. Each feature declares its own events beside itself; all are told at once.</summary>
public partial class EventBus
{
    /// <summary>From where to where; <see cref="MenuType.NONE"/> when no menu was or will be open.</summary>
    public event Action<MenuType, MenuType>? OnMenuChangeStarted;
    public event Action<Menu?, Menu?>? OnMenuChanged;
    public event Action<MenuType>? OnMenuShowStarted;

    public event Action? OnNavHudShown;
    public event Action? OnNavHudHidden;
    public event Action? OnDungeonHudProgressBarHidingStarted;
    public event Action? OnDungeonHudProgressBarShowingStarted;

    /// <summary>Something won sets off to its purse, from this point of the screen.</summary>
    public event Action<Vector2>? OnFlyToHudStarted;
    public event Action? OnTournamentAlertSuppressed;
    public event Action? OnMenuHeroChanged;
    public event Action? OnHighlightedCampaignActChanged;

    /// <summary>The player wants to go back, and no screen took the key for itself.</summary>
    public event Action? OnNavigateBack;

    public event Action<SwipeGesture>? OnGestureSwipeRecognized;
    public event Action<PanGesture>? OnGesturePanRecognized;
    public event Action<PanGesture>? OnGesturePanCompleted;
    public event Action<TapGesture>? OnGestureTapRecognized;
    public event Action<PinchGesture>? OnGesturePinchRecognized;
    public event Action<PinchGesture>? OnGesturePinchCompleted;

    public void MenuChangeStarted(MenuType source, MenuType target) => OnMenuChangeStarted?.Invoke(source, target);
    public void MenuChanged(Menu? source, Menu? target) => OnMenuChanged?.Invoke(source, target);
    public void MenuShowStarted(MenuType target) => OnMenuShowStarted?.Invoke(target);
    public void NavHudShown() => OnNavHudShown?.Invoke();
    public void NavHudHidden() => OnNavHudHidden?.Invoke();
    public void DungeonHudProgressBarHidingStarted() => OnDungeonHudProgressBarHidingStarted?.Invoke();
    public void DungeonHudProgressBarShowingStarted() => OnDungeonHudProgressBarShowingStarted?.Invoke();
    public void FlyToHudStarted(Vector2 from) => OnFlyToHudStarted?.Invoke(from);
    public void TournamentAlertSuppressed() => OnTournamentAlertSuppressed?.Invoke();
    public void MenuHeroChanged() => OnMenuHeroChanged?.Invoke();
    public void HighlightedCampaignActChanged() => OnHighlightedCampaignActChanged?.Invoke();
    public void NavigateBack() => OnNavigateBack?.Invoke();
    public void GestureSwipeRecognized(SwipeGesture gesture) => OnGestureSwipeRecognized?.Invoke(gesture);
    public void GesturePanRecognized(PanGesture gesture) => OnGesturePanRecognized?.Invoke(gesture);
    public void GesturePanCompleted(PanGesture gesture) => OnGesturePanCompleted?.Invoke(gesture);
    public void GestureTapRecognized(TapGesture gesture) => OnGestureTapRecognized?.Invoke(gesture);
    public void GesturePinchRecognized(PinchGesture gesture) => OnGesturePinchRecognized?.Invoke(gesture);
    public void GesturePinchCompleted(PinchGesture gesture) => OnGesturePinchCompleted?.Invoke(gesture);
}
