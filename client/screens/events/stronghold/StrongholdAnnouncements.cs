namespace View;

// How a stronghold ends.
partial class AnnouncementSystem
{
    static string GuildName => GameLogic.Binder.GameState.ClientsideGuildState.Guild?.Name is { Length: > 0 } name ? name : Loca.StrongholdGuildNamePlaceholder;

    [Announcement(AnnouncementLayer.Menu, 18, Ends = typeof(SiCmdResolveStronghold))]
    static bool ResolveStrongholdAnnouncement()
    {
        if (Player.ActiveDungeonSynced?.Node is StrongholdDungeonNode) return false;

        ExecuteSent<SiCmdUpdateStronghold>(out _);
        if (Processor.TryGetFirstServerInitiatedCommandOfType<SiCmdResolveStronghold>() is not { } result || IsRunBusy()) return false;
        if (result.Result != StrongholdResolveResult.Success)
        {
            Execute(result);
            MapMenuContent.LeaveMap(MenuContentType.StrongholdMapContent);
            return true;
        }
        var (won, level) = (result.GuildTrackingData?.NodesCompletedGuild ?? 0, result.GuildTrackingData?.HighestMilestoneReachedGuild ?? 0);
        return ShowResult(result, MenuContentType.StrongholdMapContent, new()
        {
            Title = Loca.StrongholdEndedBannerTitle.ToUpperLoca(),
            Description = result.Rewards is { Count: > 0 } ? Loca.StrongholdEndedBannerDescription2(GuildName, won, level) : Loca.StrongholdEndedBannerNoRewards(GuildName, won),
            ShieldSprite = Sprites.Find("snapshot_stronghold"), VisualizedRewardBlueprints = result.Rewards ?? [],
        });
    }
}
