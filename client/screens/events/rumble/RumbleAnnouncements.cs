/*
 * Turns the server's resolve command for a duel season into a result banner, or into a wait while
 * that command is still due.
 */
namespace View;

// How the duels of a season end.
partial class AnnouncementSystem
{
    [Announcement(AnnouncementLayer.Menu, 14, Ends = typeof(SiCmdResolveRumble))]
    static bool ResolveRumbleAnnouncement()
    {
        // Returns false before any command is touched, so a result stays unhandled while a run is
        // busy or a duel is on.
        if (IsRunBusy() || Dungeon is { IsDuel: true }) return false;

        ExecuteSent<SiCmdUpdateRumble>(out _);
        // Without a result there is something to wait for if the player has joined and the end has
        // passed by server time.
        if (Processor.TryGetFirstServerInitiatedCommandOfType<SiCmdResolveRumble>() is not { } result)
            return Player.Rumbles.CurrentRumble is { Joined: true } last
                && AwaitResult<SiCmdResolveRumble>(last.HasEnded(App.Binder.Time.ServerSynchronizedTime), Loca.RumbleStatusResolvingRumble);
        if (Player.Rumbles.CurrentRumble is not { Joined: true } rumble) return Execute(result);

        // A standing of 0 or less counts as unranked: the text then names the fame alone and 0 is
        // passed on as the place.
        var isRanked = !App.Binder.DynamicConfig.Rumble.HideLeaderboards && result.FinalStanding > 0;
        return ShowResult(result, Player.Rumbles, MenuContentType.RumbleMapContent, new()
        {
            Title = Loca.RumbleResolveBannerTitle.ToUpperLoca(),
            Description = isRanked ? Loca.RumbleResolveBannerDescription(rumble.Fame, StringHelpers.ColoredText($"#{result.FinalStanding}", NameColor)) : Loca.RumbleResolveBannerDescription2(rumble.Fame),
            ShieldSprite = Sprites.Find("map_node_rumble"), VisualizedRewardBlueprints = result.Rewards ?? [],
        }, isRanked ? result.FinalStanding : 0);
    }
}
