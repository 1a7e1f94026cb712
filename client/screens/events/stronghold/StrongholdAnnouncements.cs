namespace View;

// How a stronghold ends.
partial class AnnouncementSystem
{
    static string GuildName => GameLogic.Binder.GameState.ClientsideGuildState.Guild?.Name is { Length: > 0 } name ? name.Plain() : Loca.StrongholdGuildNamePlaceholder;

    [Announcement(AnnouncementLayer.Menu, 18, Ends = typeof(SiCmdResolveStronghold))]
    static bool ResolveStrongholdAnnouncement()
    {
        if (Player.ActiveDungeonSynced?.Node is StrongholdDungeonNode || IsUpdatePending) return false;

        ExecuteSent<SiCmdUpdateStronghold>(out _);
        if (IsRunBusy()) return false;
        if (Processor.TryGetFirstServerInitiatedCommandOfType<SiCmdResolveStronghold>() is not { } result)
            return AwaitResult<SiCmdResolveStronghold>(Player.Strongholds.CurrentStronghold?.HasEnded(App.Binder.Time.ServerSynchronizedTime) == true, Loca.StrongholdStatusResolvingStronghold);
        if (result.Result != StrongholdResolveResult.Success) return EndSilently(result, MenuContentType.StrongholdMapContent);
        return ShowResult(result, Player.Strongholds, MenuContentType.StrongholdMapContent, new()
        {
            Title = Loca.StrongholdEndedBannerTitle.ToUpperLoca(), Description = DescribeDefence(result),
            ShieldSprite = Sprites.Find("snapshot_stronghold"), VisualizedRewardBlueprints = result.Rewards ?? [],
        });
    }

    /// <summary>Without a server nobody else has helped.</summary>
    static string DescribeDefence(SiCmdResolveStronghold result)
    {
        var (won, level) = (result.GuildTrackingData?.NodesCompletedGuild ?? 0, result.GuildTrackingData?.HighestMilestoneReachedGuild ?? 0);
        return (IsRewarded: result.Rewards is { Count: > 0 }, IsAlone: ServerSelection.OfflineSelected) switch
        {
            (true, true) => Loca.StrongholdEndedBannerAlone(won, level),
            (true, false) => Loca.StrongholdEndedBannerDescription2(GuildName, won, level),
            (false, true) => Loca.StrongholdEndedBannerAloneNoRewards(won),
            (false, false) => Loca.StrongholdEndedBannerNoRewards(GuildName, won),
        };
    }
}
