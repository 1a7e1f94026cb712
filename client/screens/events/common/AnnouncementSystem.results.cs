namespace View;

// How timed events end.
partial class AnnouncementSystem
{
    const float MostSecondsToResult = 20;

    /// <summary>Whoever has waited for a result in vain is not kept from playing by it again.</summary>
    static readonly HashSet<Type> s_missingResults = [];

    static bool IsUpdatePending => Network.Binder.SessionService is { SharedFeaturesDisabledForUpdate: true };

    /// <summary>An event is over by the clock, and its server still ranks the players. Nobody is held up in a fight for that.</summary>
    static bool AwaitResult<T>(bool hasEnded, string description) where T : ServerInitiatedPlayerCommand
    {
        if (!hasEnded || ServerSelection.OfflineSelected || Dungeon != null
            || App.Binder.BlockingOperationHolder is not { CanStartNewOperation: true } holder || !s_missingResults.Add(typeof(T)))
            return false;

        return holder.StartNewOperation(new(description, forceRestartOnFailure: true,
            completionPoll: static () => Processor.HasServerInitiatedCommandOfType<T>(),
            successCallback: static () => s_missingResults.Remove(typeof(T)),
            timeoutParams: new(MostSecondsToResult, UserFacingError.Tournament_ResolveTimeout)));
    }

    /// <summary>
    /// Shows how an event ended. When the player has read it, its command runs, and the map of the event is left. What he has won is
    /// shown after that without being asked for.
    /// </summary>
    /// <param name="rank">His place among all, which is celebrated; 0 when he has none.</param>
    static bool ShowResult(ServerInitiatedPlayerCommand result, ITimedMode mode, MenuContentType map, BannerPopupContent.InputParameters banner, int rank = 0)
    {
        if (CloseMenus()) return true;

        LteSystem.ClaimRest(mode);
        if (rank > 0) banner = banner.Triumphant() with { Subtitle = Loca.TournamentTierRank(rank).ToUpperLoca() };
        return ShowBanner(banner with { HideCallback = _ => EndEvent(result, map) }, MenuType.CustomPopupMenu);
    }

    /// <summary>The same where there is nothing to tell.</summary>
    static bool EndSilently(ServerInitiatedPlayerCommand result, MenuContentType map)
    {
        if (!CloseMenus()) EndEvent(result, map);
        return true;
    }

    static void EndEvent(ServerInitiatedPlayerCommand result, MenuContentType map)
    {
        Execute(result);
        MapMenuContent.LeaveMap(map);
    }

    /// <summary>They may be about a place that is gone now. True as long as there are any.</summary>
    static bool CloseMenus()
    {
        if (Menus.GetActiveMenuStackSize() == 0) return false;

        Menus.StartRoutine(Menus.WaitAndCloseAllMenus());
        return true;
    }
}
