namespace View;

static partial class Binder
{
    public static EventBus EventBus { get; set; } = new();
}

/// <summary>What a screen can hear: what happens in the game and in the picture.</summary>
public abstract partial class On : GameLogic.On;

/// <summary>What happens in the picture alone. Each feature declares its own events beside itself; all are told at once.</summary>
public partial class EventBus
{
    /// <summary>From where to where; <see cref="MenuType.NONE"/> when no menu was or will be open.</summary>
    public partial void MenuChangeStarted(MenuType source, MenuType target);
    public partial void MenuChanged(Menu? source, Menu? target);
    public partial void MenuShowStarted(MenuType target);

    public partial void NavHudShown();
    public partial void NavHudHidden();
    public partial void DungeonHudProgressBarHidingStarted();
    public partial void DungeonHudProgressBarShowingStarted();

    /// <summary>Something won sets off to its purse, from this point of the screen.</summary>
    public partial void FlyToHudStarted(Vector2 from);
    public partial void TournamentAlertSuppressed();
    public partial void MenuHeroChanged();
    public partial void HighlightedCampaignActChanged();

    /// <summary>The player wants to go back, and no screen took the key for itself.</summary>
    public partial void NavigateBack();

    public partial void GestureSwipeRecognized(SwipeGesture gesture);
    public partial void GesturePanRecognized(PanGesture gesture);
    public partial void GesturePanCompleted(PanGesture gesture);
    public partial void GestureTapRecognized(TapGesture gesture);
    public partial void GesturePinchRecognized(PinchGesture gesture);
    public partial void GesturePinchCompleted(PinchGesture gesture);
}
