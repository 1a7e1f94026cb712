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
        if (dungeon.Node is not CampaignDungeonNode node) return FindMap(dungeon.Node);
        if (!node.AllFloorsCompleted()) return null;

        var map = FindMap(node);
        return OpensConquest(dungeon) ? MapMenuContent.TAB_WORLD
            // An act that has just opened is shown in the world first.
            : Player.CampaignV2.Acts.Exists(static act => act.PendingUnlockCeremony) ? null : map;
    }

    /// <summary>The first event of all is found in the world.</summary>
    static bool OpensConquest(ActiveDungeon dungeon)
    {
        var dc = App.Binder.DynamicConfig;
        return !dc.KillSwitches.ConquestUnlockGoToWorldMapDisabled && !Player.Conquests.Unlocked && dungeon.ActiveRoom?.EndCondition == RoomEndCondition.Victory
            && dungeon.Node.IsLastFloor(dungeon.Floor) && dungeon.Node.NodeId == dc.UnlockUdi.ConquestUnlockUdi;
    }

    /// <summary>The map on which a place lies: the world for an event that is over, and null for what lies on none.</summary>
    internal static object? FindMap(DungeonNode node)
    {
        if (node is CampaignDungeonNode place)
        {
            Player.CampaignV2.HighlightedAct = place.Template.Act.ActId;
            return MenuContentType.CampaignMapContent;
        }
        var look = ModeLook.Of(node);
        if (look is EventLook { IsOpen: false }) return MapMenuContent.TAB_WORLD;
        return look.Map is { } map && MenuContentResources.Has(map) ? map : null;
    }
}
