using System.Reflection;

namespace View;

static partial class Binder
{
    public static AnnouncementSystem AnnouncementSystem { get; set; }
}

/// <summary>
/// Decides what the player is told next when nothing else holds the screen: a fault, something that he has won, or the name of
/// the floor before him. One thing at a time, the most important first.
/// </summary>
public sealed partial class AnnouncementSystem : Component
{
    static readonly MenuContentType[] s_ownScreens =
    [
        MenuContentType.BannerPopupContent, MenuContentType.InboxPopupContent, MenuContentType.IapPopupContent, MenuContentType.AnnouncementPopupContent, MenuContentType.CheatPopupContent,
        MenuContentType.AppRaterPopupContent, MenuContentType.AppFeedbackPopupContent,
    ];

    readonly List<Handler> m_handlers = [.. Marked.With<AnnouncementAttribute>().OrderBy(static found => found.Mark.Place).Select(static found => new Handler(found.Mark.Layer, found.Function))];
    float m_nextAutoTrigger;

    sealed class Handler(AnnouncementLayer layer, MethodInfo function)
    {
        const float RestSeconds = 60;

        readonly Func<bool> m_announce = function.CreateDelegate<Func<bool>>();
        float m_restsUntil;

        public AnnouncementLayer Layer => layer;

        /// <summary>What cannot be told must not keep the player from everything else, so it is not tried again for a while.</summary>
        public bool Rests => Time.RealNow < m_restsUntil;

        public bool Announce()
        {
            var wasRefused = Processor.PendingValidationRecovery;
            try { return m_announce(); }
            catch (Exception fault)
            {
                Log.Exception(fault, function.Name);
                Rest();
                return false;
            }
            finally
            {
                if (!wasRefused && Processor.PendingValidationRecovery) Rest();
            }
        }

        void Rest() => m_restsUntil = Time.RealNow + RestSeconds;
    }

    /// <summary>There may still be something to tell before a fight begins.</summary>
    public bool HasGameplayBlockingAnnouncements { get; private set; }

    static Player Player => GameLogic.Binder.GameState.Player;
    static ActiveDungeon? Dungeon => GameLogic.Binder.GameState.ActiveDungeon;
    static PlayerCommandProcessor Processor => GameLogic.Binder.PlayerCommandProcessor;
    static MenuSystem Menus => Binder.MenuSystem;

    /// <summary>One look at everything that there might be to tell. True when something is shown now.</summary>
    public bool TryTriggerAnnouncement()
    {
        m_nextAutoTrigger = Time.RealNow + Binder.EngineRandom.Range(0.05f, 0.1f);
        HasGameplayBlockingAnnouncements = true;
        if (Player == null || !IsTechLayerEnabled()) return false;
        if (Announce(AnnouncementLayer.Technical)) return true;

        if (IsMenuLayerEnabled())
        {
            if (Announce(AnnouncementLayer.Menu)) return true;
        }
        else if (!IsRumbleDefeat()) return false;
        else if (IapPurchaseRewardsAnnouncement()) return true;
        if (!IsGameplayBlockingLayerEnabled()) return false;

        HasGameplayBlockingAnnouncements = false;
        return BannerAnnouncement();
    }

    /// <summary>Nothing covers the picture, and nobody must wait for anything outside.</summary>
    public bool IsTechLayerEnabled() => Splash.Instance is not { IsVisible: true } && !Binder.ScreenTransitionEffect.IsCovering
        && !Menus.InTransition && m_errorRoutine is not { IsRunning: true }
        && !Binder.BlockingSpinnerOverlay.IsVisible && Menus.GetTopmostActiveMenuType() is not (MenuType.TechPopupMenu or MenuType.FullscreenAdMenu);

    /// <summary>Screens and popups may be open, but no ceremony, no lesson and nothing else that is being told.</summary>
    public bool IsMenuLayerEnabled()
    {
        if (!Binder.InputSystem.InputEnabled || Binder.TutorialSystem.IsTeaching || Binder.NavHud.IsAnimating || Dungeon == null && !Binder.NavHud.IsVisible) return false;
        if (Dungeon is { CurrentGameplayState: GameplayState.ROOM_COMPLETION or GameplayState.END_CEREMONY }) return false;
        if (Menus.GetActiveMenuStackSize() == 0) return true;
        return !Menus.IsMenuTypeInActiveStack(MenuType.CeremonyMenu) && !Menus.IsMenuTypeInActiveStack(MenuType.CeremonyMenu2) && !Menus.IsMenuTypeInActiveStack(MenuType.SpeechBubble)
            && !Array.Exists(s_ownScreens, Menus.IsMenuContentTypeInActiveStack);
    }

    /// <summary>What somebody has paid for reaches him even then.</summary>
    public bool IsRumbleDefeat() => Binder.InputSystem.InputEnabled && Dungeon is { CurrentGameplayState: GameplayState.END_CEREMONY, IsDuel: true };

    public bool IsGameplayBlockingLayerEnabled() => Dungeon is { ActiveRoom: not null, CurrentGameplayState: GameplayState.ACTION or GameplayState.START_CEREMONY_STEP2 }
        && (Menus.GetActiveMenuStackSize() == 0 || Menus.GetActiveMenuStackSize() == 1 && Menus.GetTopmostActiveMenuType() == MenuType.TooltipMenu);

    protected override void OnEnable()
    {
        Hear(On.GameplayLoadingStarted, OnGameplayLoadingStarted);
        Hear(On.LastFloorLeft, SetDungeonFinished);
        Hear(On.AnnouncementEncounterStepStarted, OnAnnouncementEncounterStepStarted);
        // The stronghold belongs to the guild.
        Hear(static () => MapMenuContent.LeaveMap(MenuContentType.StrongholdMapContent), On.GuildChanged);
    }

    protected override void OnFrame()
    {
        if (Time.RealNow > m_nextAutoTrigger) TryTriggerAnnouncement();
    }

    bool Announce(AnnouncementLayer layer)
    {
        foreach (var handler in m_handlers)
            if (handler.Layer == layer && !handler.Rests && handler.Announce()) return true;
        return false;
    }

    [ViewService(ViewStep.Announcements)]
    static void Make(Transform parent)
    {
        Binder.AnnouncementSystem = Context.CreatePersistentSceneObject<AnnouncementSystem>(parent);
        foreach (var (mark, _) in Marked.With<AnnouncementAttribute>())
            if (mark.Ends != null) GameLogic.Binder.LteSystem?.ShownEndings.Add(mark.Ends);
    }
}
