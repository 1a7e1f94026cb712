using System.Collections;

namespace View;

// The ways into a run and out of it. The curtain hides how one place is taken down and the next one is built.
partial class RunShow
{
    static Player Player => GameLogic.Binder.GameState.Player;

    /// <summary>The player was there when he closed the game.</summary>
    static bool IsRunning(DungeonNode node) => Player.ActiveDungeonSynced?.Node == node;

    /// <summary>Goes to a place: on where he stopped, and from the beginning where he has won.</summary>
    public static void StartRun(DungeonNode node, List<Guid>? companions = null)
    {
        var floor = IsRunning(node) ? Player.ActiveDungeonSynced.Floor : node.AllFloorsCompleted() ? 1 : node.GetHighestAccessibleFloor();
        if (!IsRunning(node) && node.AllFloorsCompleted()) GameLogic.Binder.PlayerCommandProcessor.Execute(new CmdResetNode { Udi = Udi.Create(node) });
        Game.Enter(node, floor, companions).IsPlayed = true;
    }

    public IEnumerator LeavePlace()
    {
        if (Splash.Instance is { IsVisible: true }) yield break;

        yield return Cover.OpenPanels();
        yield return Binder.MenuSystem.WaitAndCloseAllMenus();
    }

    public IEnumerator EnterPlace()
    {
        Binder.NavHud.Hide(instant: true);
        while (!Binder.RoomView!.GameplayPrewarmingCompleted) yield return null;
        yield return OpenCurtain();
    }

    public IEnumerator End(ActiveDungeon dungeon)
    {
        while (Hud.DungeonBadges is { IsLive: true, HasIncomingBadges: true }) yield return null;
        if (ModeLook.Of(dungeon.Node).FindCeremony(dungeon.ActiveRoom?.EndCondition) is { } open) yield return Celebrate(open(dungeon));
        yield return Binder.MenuSystem.WaitAndCloseAllMenus();
        yield return AnnouncementSystem.CelebrateProgress();

        Hud.OpenCloseAllPanels(visible: false, instant: false);
        if (dungeon.ActiveRoom?.EndCondition != RoomEndCondition.Defeat || dungeon.IsDuel) yield return Vanish();
        yield return Cover.OpenPanels();
    }

    public IEnumerator GoHome(ActiveDungeon? dungeon)
    {
        var map = dungeon == null ? null : ChooseMap(dungeon);
        if (map is MenuContentType kind && Binder.MenuContentResources.GetSharedResource(kind) is SeasonMapContent season) season.PendingSnapScrollToCell = dungeon!.Node;
        Binder.NavHud.Show(NavHud.TAB_IDX_MAP, map);
        yield return null;
        Memory.ClearUp();
        yield return OpenCurtain();
    }

    static IEnumerator Celebrate(Routine? opening)
    {
        yield return opening;
        while (Binder.MenuSystem.InTransition || Binder.MenuSystem.IsMenuTypeInActiveStack(MenuType.CeremonyMenu)) yield return null;
    }

    static IEnumerator Vanish()
    {
        Binder.AudioSystem?.PlaySfx(AudioSourceType.SfxGameplay_NextFloorVanish);
        foreach (var view in Binder.RoomView!.CharacterViews)
            if (IsOfParty(view)) Binder.EffectSystem?.PlayEffectStatic(view.Character!.Position, EffectType.Teleport);
        yield return Wait.RealSeconds(0.1f);
        SetVisible(false);
        yield return Wait.RealSeconds(0.5f);
    }

    static IEnumerator OpenCurtain()
    {
        yield return Wait.RealSeconds(0.1f);
        yield return Cover.ClosePanels();
    }

    /// <summary>The map on which he goes on; null is the one that he saw last.</summary>
    static object? ChooseMap(ActiveDungeon dungeon)
    {
        if (dungeon.Node is not CampaignDungeonNode node) return ModeLook.Of(dungeon.Node).Map is { } map && MenuContentResources.Has(map) ? map : null;
        if (!node.AllFloorsCompleted()) return null;

        Player.CampaignV2.HighlightedAct = node.Template.Act.ActId;
        // An act that has just opened is shown in the world first.
        return Player.CampaignV2.Acts.Exists(static act => act.PendingUnlockCeremony) ? null : MenuContentType.CampaignMapContent;
    }
}
