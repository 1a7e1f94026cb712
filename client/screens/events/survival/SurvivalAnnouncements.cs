/*
 * Announces the result of a boss hunt once the server has sent SiCmdResolveSurvival. It returns
 * false when there is nothing to show or the moment is wrong, so the result waits for a later try.
 */
namespace View;

// The boss hunt tells who won it.
partial class AnnouncementSystem
{
    [Announcement(AnnouncementLayer.Menu, 28, Ends = typeof(SiCmdResolveSurvival))]
    static bool ResolveSurvivalAnnouncement()
    {
        // The result waits while the player is still inside a hunt, a run is busy or an update is
        // pending.
        if (Player.ActiveDungeonSynced?.Node is SurvivalDungeonNode || IsRunBusy() || IsUpdatePending) return false;

        // Comes before the search for a result, so that the checks below see the survival state
        // after the update.
        ExecuteSent<SiCmdUpdateSurvival>(out _);
        if (Processor.TryGetFirstServerInitiatedCommandOfType<SiCmdResolveSurvival>() is not { } result) return false;
        // With no current hunt there is no banner to show, but the command is still executed so
        // that it does not stay waiting.
        if (Player.Survivals.CurrentSurvival == null) return Execute(result);

        return ShowResult(result, Player.Survivals, MenuContentType.BossSurvivalMapContent, new()
        {
            Title = Loca.SurvivorResolveBannerTitle.ToUpperLoca(),
            Description = result.FinalStanding < 1 ? Loca.SurvivorEndedBannerDescription2
                : Loca.UiStatusLabelled(Loca.SurvivorEndedBannerDescription, StringHelpers.ColoredText(Loca.SurvivorTierRank(result.FinalStanding), NameColor)),
            ShieldSprite = Sprites.Find("snapshot_boss_survivor"), VisualizedRewardBlueprints = result.Rewards ?? [],
        }, result.FinalStanding);
    }
}
