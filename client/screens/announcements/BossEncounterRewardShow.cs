using System.Collections;

namespace View;

/// <summary>After a victory: what the boss left is opened before the eyes of who has won it.</summary>
static class BossEncounterRewardShow
{
    const float LeastSeconds = 2.7f;

    static DungeonHud Hud => Binder.DungeonHud!;
    static MenuSystem Menus => Binder.MenuSystem;

    public static IEnumerator Play(ActiveDungeon dungeon)
    {
        var (run, end) = (dungeon.ActiveDungeonSynced, Time.RealNow + LeastSeconds);
        yield return Wait.RealSeconds(0.6f);
        if (!run.TorvaneModeActive) Hud.OpenCloseAllPanels(visible: false, instant: false);
        while (Hud.DungeonBadges is { IsLive: true, HasIncomingBadges: true }) yield return null;

        if (run.BossEncounterLootCeremonyRewards is { Count: > 0 } prizes) yield return Celebrate(prizes);
        if (end > Time.RealNow) yield return Wait.RealSeconds(end - Time.RealNow);
    }

    static IEnumerator Celebrate(List<Reward> prizes)
    {
        yield return Wait.RealSeconds(0.6f);
        while (GameLogic.Binder.PlayerCommandProcessor.PendingAckForCommand || Binder.BlockingSpinnerOverlay.IsVisible) yield return null;
        foreach (var prize in prizes)
        {
            while (Binder.NavHud.IsVisible || Menus.InTransition || Menus.GetTopmostActiveMenu() != null) yield return null;
            AnnouncementSystem.Celebrate(new(prize));
            while (Menus.InTransition || Menus.IsMenuTypeInActiveStack(MenuType.CeremonyMenu)) yield return null;
        }
    }
}
