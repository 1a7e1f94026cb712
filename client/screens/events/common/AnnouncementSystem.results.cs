namespace View;

// How timed events end.
partial class AnnouncementSystem
{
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
