/*
 * Waits for the game state, then runs Open once as a coroutine: a due question about account
 * deletion, the choice between a dungeon and the map, and last the fade of the splash. Choose
 * gives a node or null and Open acts on it, but Choose can itself end a stored run on the way. The
 * cover stays up until a dungeon is active or the transition is over.
 */
using System.Collections;

namespace View;

/// <summary>
/// Where a game begins: a newcomer stands in his first dungeon at once, whoever closed the game in a fight goes on with it, and all others choose on the map.
/// </summary>
sealed class FirstScene : Component
{
    static Player Player => GameLogic.Binder.GameState.Player;

    protected override void OnEnable() => Hear(Begin, On.GameStateInitialized);

    void Begin() => StartRoutine(Open());

    static IEnumerator Open()
    {
        if (AccountDeletionGameStartPopup.IsDue)
        {
            Splash.Instance.MakesWay = true;
            yield return AccountDeletionGameStartPopup.Ask();
            Splash.Instance.MakesWay = false;
        }
        if (Choose(out var companions) is { } node)
        {
            RunShow.StartRun(node, companions);
            while (GameLogic.Binder.GameState.ActiveDungeon == null && GameLogic.Binder.TransitionSystem.InTransition) yield return null;
        }
        // Serves a null choice and also a run that came to nothing: the wait above ends without a
        // dungeon when the transition stops.
        if (GameLogic.Binder.GameState.ActiveDungeon == null) Binder.NavHud.Show(NavHud.TAB_IDX_MAP);
        yield return null;
        yield return Splash.Instance.AnimateToTransparent();
    }

    /// <summary>Null is the map.</summary>
    static DungeonNode? Choose(out List<Guid>? companions)
    {
        companions = null;
        // Asked before any stored run, so a newcomer gets the first tutorial node even if he left
        // a run behind.
        if (!Player.Tutorials.HasPassedFirstDungeon())
        {
            App.Binder.AdjustTracking.TrackEvent(AdjustTracking.Tutorial);
            return Player.Tutorials.TutorialNodes[0];
        }
        if (Player.ActiveDungeonSynced is { Node: not null } run)
        {
            companions = run.CompanionPlayerIds;
            // A duel is lost without its rival. A companion node is lost when its list has ids and
            // none is known: one known out of three is enough, and a null or empty list lets the
            // run go on.
            var isLeftAlone = run.Node is DuelNode ? run.Node.GetRival(Player) == null
                : run.Node.IsCompanionNode() && companions is { Count: > 0 } && !companions.Exists(id => IsKnown(id, run.Node));
            if (!isLeftAlone) return run.Node;

            // Nobody who was to fight beside him, or against him, can be found any more.
            GameLogic.Binder.PlayerCommandProcessor.Execute(new CmdExitDungeon { ActivePlaytimeSeconds = run.ActivePlaytimeSeconds });
            return null;
        }
        if (App.Binder.DynamicConfig.KillSwitches.GameStartsFromOverworld && Player.Tutorials.HasCompletedAllFtueTutorials()) return null;
        if (!Player.Tutorials.HasCompletedAllTutorialsInCategory(ConfigTutorials.MapTutorials)) return null;

        // The last node counts while it exists, is open and has floors left; otherwise the
        // campaign recommends one.
        var node = Player.CampaignV2.GetNode(Player.LastEnteredNodeId) is { } last && !last.IsLocked() && !last.AllFloorsCompleted() ? last
            : Player.CampaignV2.GetNextRecommendedCampaignNode(Player, out _);
        companions = Network.NetworkUtils.FindCompanion(node);
        // A companion node for which nobody was found gives way to the map; other nodes start with
        // an empty list.
        return node.IsCompanionNode() && companions.Count == 0 ? null : node;
    }

    static bool IsKnown(Guid companion, DungeonNode node) =>
        GameLogic.Binder.GameState.PlayerState.ServerControlledState?.GetPlayerCompanionData(companion, node.NodeId) != null;

    [ViewService(ViewStep.Announcements)]
    static void Make(Transform parent) => Context.CreatePersistentSceneObject<FirstScene>(parent);
}
