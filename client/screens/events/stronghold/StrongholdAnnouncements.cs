/*
 * Announces the end of a stronghold: waits for the server's resolve command, then shows a banner
 * with the guild's results or, without success, ends silently. DescribeDefence picks the banner's
 * text.
 */
namespace View;

// How a stronghold ends.
partial class AnnouncementSystem
{
    /// <summary>
    /// No guild, no name and an empty name all give the placeholder.
    /// </summary>
    static string GuildName => GameLogic.Binder.GameState.ClientsideGuildState.Guild?.Name is { Length: > 0 } name ? name.Plain() : Loca.StrongholdGuildNamePlaceholder;

    [Announcement(AnnouncementLayer.Menu, 18, Ends = typeof(SiCmdResolveStronghold))]
    static bool ResolveStrongholdAnnouncement()
    {
        if (Player.ActiveDungeonSynced?.Node is StrongholdDungeonNode || IsUpdatePending) return false;

        // Stands before the busy check, so a sent update is not held up by a run as the banner is.
        ExecuteSent<SiCmdUpdateStronghold>(out _);
        if (IsRunBusy()) return false;
        // Comparing with true turns a missing stronghold into false, so nothing is awaited then.
        if (Processor.TryGetFirstServerInitiatedCommandOfType<SiCmdResolveStronghold>() is not { } result)
            return AwaitResult<SiCmdResolveStronghold>(Player.Strongholds.CurrentStronghold?.HasEnded(App.Binder.Time.ServerSynchronizedTime) == true, Loca.StrongholdStatusResolvingStronghold);
        if (result.Result != StrongholdResolveResult.Success) return EndSilently(result, MenuContentType.StrongholdMapContent);
        return ShowResult(result, Player.Strongholds, MenuContentType.StrongholdMapContent, new()
        {
            Title = Loca.StrongholdEndedBannerTitle.ToUpperLoca(), Description = DescribeDefence(result),
            ShieldSprite = Sprites.Find("snapshot_stronghold"), VisualizedRewardBlueprints = result.Rewards ?? [],
        });
    }

    static string DescribeDefence(SiCmdResolveStronghold result)
    {
        // Missing tracking data counts as 0 nodes and level 0.
        var (won, level) = (result.GuildTrackingData?.NodesCompletedGuild ?? 0, result.GuildTrackingData?.HighestMilestoneReachedGuild ?? 0);
        var isRewarded = result.Rewards is { Count: > 0 };
        // Offline the texts leave out the guild's name; in both cases the level is told only when
        // there are rewards.
        if (ServerSelection.OfflineSelected) return isRewarded ? Loca.StrongholdEndedBannerDescriptionAlone(won, level) : Loca.StrongholdEndedBannerNoRewardsAlone(won);
        return isRewarded ? Loca.StrongholdEndedBannerDescription2(GuildName, won, level) : Loca.StrongholdEndedBannerNoRewards(GuildName, won);
    }
}
