using System.Collections;

namespace View;

static partial class Binder
{
    public static ViewContext? ViewContext { get; set; }
    public static IRandom EngineRandom { get; set; } = new EngineRandom();
}

/// <summary>The order in which the services of the picture are made: one step each frame, so that it does not stand still.</summary>
public enum ViewStep { Resources, Room, Characters, Pools, Screens, Sounds, Effects, Menus, Huds, Covers, Tutorial, Transitions, Announcements, Spectators }

/// <summary>Marks a static function that makes a service below the given parent and puts it into the <see cref="Binder"/>.</summary>
[AttributeUsage(AttributeTargets.Method)]
public sealed class ViewServiceAttribute(ViewStep step) : ServiceAttribute((int)step);

/// <summary>Makes all services of the picture when the game starts, drops them when it starts over, and says what Esc does.</summary>
public sealed class ViewContext : Context
{
    /// <summary>All services at once, without a game behind them: for the gallery and for tests.</summary>
    internal static ViewContext Start()
    {
        var context = new SceneObject(nameof(ViewContext)).Add<ViewContext>();
        context.PreInitialize();
        for (var steps = context.Initialize(); steps.MoveNext();) { }
        context.PostInitialize();
        return context;
    }

    /// <summary>What is always there and no menu: a canvas of its own for the template with the name of its class.</summary>
    public static T CreateHud<T>(Transform parent, int order) where T : Component
    {
        T? hud = null;
        Ui.Show(() => [hud = Resources.Instantiate<T>(AssetUtil.GetMenuAssetPath(typeof(T).Name))], order, parent);
        return hud!;
    }

    public override void PreInitialize()
    {
        Binder.ViewContext = this;
        Font.Language = App.Binder.LocaSystem?.ActiveLanguage ?? "";
        Binder.EventBus = new();
        Binder.EngineRandom = new EngineRandom();
        Binder.InputSystem = CreatePersistentSceneObject<InputSystem>(Transform);
    }

    public override IEnumerator Initialize() => MakeServices<ViewServiceAttribute>();

    public override void PostInitialize() => Hear(OnNavigateBack, On.NavigateBack);

    public override void Cleanup() => EmptyLocator(typeof(Binder));

    public void DispatchNavigateBack() => Binder.EventBus.NavigateBack();

    /// <summary>The first that applies.</summary>
    void OnNavigateBack()
    {
        var menus = Binder.MenuSystem;
        var isFighting = GameLogic.Binder.GameState.GameplayRunning;
        // Behind the curtain, and before the player is there, nobody knows yet what there is to leave.
        if (menus.InTransition || Binder.ScreenTransitionEffect.IsCovering || Splash.Instance is { IsVisible: true }) return;
        if (menus.GetTopmostActiveMenu() != null && Binder.InputSystem.InputEnabled) menus.ReturnToPreviousMenu();
        else if (isFighting && Binder.NavHud.IsVisible) Binder.NavHud.Hide(instant: false);
        else if (isFighting || Binder.NavHud.IsOpenOnTab(NavHud.TAB_IDX_MAP)) QuitConfirmationPopup.Show();
        else Binder.NavHud.Show(NavHud.TAB_IDX_MAP, source: TrackingEvent.TrackingNavigationSource.BackButton);
    }
}
