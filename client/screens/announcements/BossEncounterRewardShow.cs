/*
 * Plays the rewards of a won boss fight as one coroutine. Play prepares the ceremony prizes, lets
 * the stash and HUD rewards fly off one after another, puts the HUD panels away and waits for
 * incoming badges. Then Celebrate opens the ceremony prizes in turn, holding each back until the
 * menus are free. All waiting is done in real seconds or frame by frame.
 */
using System.Collections;

namespace View;

/// <summary>After a victory: what the boss left flies to where it belongs, and his chest is opened before the eyes of who has won it.</summary>
static class BossEncounterRewardShow
{
    const float LeastSeconds = 2.7f, SecondsBetween = 0.3f;

    static DungeonHud Hud => Binder.DungeonHud!;
    static MenuSystem Menus => Binder.MenuSystem;

    public static IEnumerator Play(ActiveDungeon dungeon)
    {
        // The end is fixed before anything is shown, so the time spent on flying rewards and
        // ceremonies counts towards the least duration.
        var (run, end) = (dungeon.ActiveDungeonSynced, Time.RealNow + LeastSeconds);
        foreach (var prize in run.BossEncounterLootCeremonyRewards ?? []) LootCeremony.Prepare(prize);
        if (dungeon.Node.IsFestive) Binder.EffectSystem?.PlayEffectStatic(dungeon.PlayerCharacter.GetGroundLevelWorldPos(), EffectType.ConfettiExplosion);
        foreach (var reward in run.BossEncounterFlyToStashRewards ?? [])
        {
            // A reward wrapped in a chest flies to the task panel, the others take the common way
            // of collecting.
            if (reward.IsWrappedInsideChest) FlyToStash(reward, dungeon.PlayerCharacter);
            else Collect(reward, dungeon.PlayerCharacter);
            yield return Wait.RealSeconds(SecondsBetween);
        }
        foreach (var reward in run.BossEncounterFlyToHudRewards ?? [])
        {
            Collect(reward, dungeon.PlayerCharacter);
            yield return Wait.RealSeconds(SecondsBetween);
        }
        yield return Wait.RealSeconds(0.6f);
        // In Torvane mode the panels stay as they are. The wait that follows applies in both
        // modes, and it also ends when the badges are missing or no longer live, so it does not
        // hang on them.
        if (!run.TorvaneModeActive) Hud.OpenCloseAllPanels(visible: false, instant: false);
        while (Hud.DungeonBadges is { IsLive: true, HasIncomingBadges: true }) yield return null;

        if (run.BossEncounterLootCeremonyRewards is { Count: > 0 } prizes) yield return Celebrate(prizes, dungeon.Node);
        // Without any rewards only the 0.6 second pause has passed, and about 2.1 seconds are left
        // to wait. Seven flying rewards take 7 * 0.3 + 0.6 = 2.7 seconds and leave nothing.
        if (end > Time.RealNow) yield return Wait.RealSeconds(end - Time.RealNow);
    }

    static void Collect(Reward reward, Character hero) => MenuHelpers.VisualizeRewardCollection(reward, ignoreChestType: false, hero.Position, fromMenu: false, hideItemIdentity: true);

    /// <summary>
    /// The panel's Refresh is handed over as a callback, not called here.
    /// </summary>
    static void FlyToStash(Reward reward, Character hero) => Binder.ResourceHud.FlyToHudChestGain(
        reward.Chest, Binder.RoomView!.RoomCamera.ToScreen(hero.Position), fromMenu: false, (RectTransform)Hud.TaskPanel.Transform, Hud.TaskPanel.Refresh);

    static IEnumerator Celebrate(List<Reward> prizes, DungeonNode place)
    {
        yield return Wait.RealSeconds(0.6f);
        while (GameLogic.Binder.PlayerCommandProcessor.PendingAckForCommand || Binder.BlockingSpinnerOverlay.IsVisible) yield return null;
        // One prize at a time: the next waits until the ceremony menu has left the stack, so two
        // ceremonies do not overlap.
        foreach (var prize in prizes)
        {
            while (Binder.NavHud.IsVisible || Menus.InTransition || Menus.GetTopmostActiveMenu() != null) yield return null;
            // The first completion of a conquest node has a simpler ceremony with a prompt of its
            // own.
            if (prize.Source == RewardSourceType.NodeFirstTimeCompletion && place is ConquestNode)
                LootCeremonySimple.Open(new(prize) { PromptText = Loca.ConquestNodeFirstTimeCompletion, SkipRewardVisualizationAtEnd = true });
            else AnnouncementSystem.Celebrate(new(prize) { SkipRewardVisualizationAtEnd = true });
            while (Menus.InTransition || Menus.IsMenuTypeInActiveStack(MenuType.CeremonyMenu)) yield return null;
        }
    }
}
