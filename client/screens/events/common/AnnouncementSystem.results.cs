namespace View;

// How timed events end.
partial class AnnouncementSystem
{
    /// <summary>
    /// Shows how an event ended. When the player has read it, its command runs, and the map of the event is left. What he has won is
    /// shown after that without being asked for.
    /// </summary>
    static bool ShowResult(ServerInitiatedPlayerCommand result, MenuContentType map, BannerPopupContent.InputParameters banner) => ShowBanner(banner with
    {
        HideCallback = _ =>
        {
            Execute(result);
            MapMenuContent.LeaveMap(map);
        },
    }, MenuType.CustomPopupMenu, closeTop: true);
}
