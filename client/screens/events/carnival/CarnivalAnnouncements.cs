/*
 * Decides what the menu announces about the carnival: its end with the end reward, task rewards
 * left unclaimed, and the invitation popup. Each announcement method tests its conditions first
 * and returns false where it has nothing to show. The end and the task rewards both come from the
 * player's unclaimed rewards, so the farewell looks at the task rewards as well to choose its
 * words.
 */
namespace View;

// The carnival leaves, and nothing that was earned there is lost.
partial class AnnouncementSystem
{
    [Announcement(AnnouncementLayer.Menu, 25, Ends = typeof(SiCmdCloseCarnival))]
    static bool CompleteCarnivalAnnouncement()
    {
        if (IsRunBusy()) return false;

        ExecuteSent<SiCmdUpdateCarnival>(out _);
        // Read before the close command runs, since the current carnival may be gone after it and
        // the farewell needs the host's texts and icon.
        var host = Player.Carnivals.CurrentCarnival?.HostTemplate;
        // Stats are booked only when a close command is waiting, and before it is executed, so
        // that the present run is booked ahead of the end.
        if (Processor.TryGetFirstServerInitiatedCommandOfType<SiCmdCloseCarnival>() != null) HeroStatsCacheUtils.TryFlush();
        var hasLeft = ExecuteSent<SiCmdCloseCarnival>(out _);
        if (FindUnclaimed(RewardSourceType.CarnivalEndReward) is not { } end) return false;

        // A farewell needs a close in this very call. If the end reward was left from an earlier
        // one, it is celebrated without the host.
        if (hasLeft && host != null) return SayFarewell(host, end);
        if (!end.IsEmpty) return Celebrate(new(end));

        // An empty end reward has nothing to celebrate. It is consumed here, or FindUnclaimed
        // would come upon it again at the next call.
        Execute(new CmdConsumeReward { IdxUnclaimedRewards = Player.Rewards.UnclaimedRewards.IndexOf(end) });
        return false;
    }

    [Announcement(AnnouncementLayer.Menu, 26)]
    static bool CarnivalTaskRewardsAnnouncement() => FindUnclaimed(RewardSourceType.CarnivalTask) is { } reward && Celebrate(new(reward));

    static bool SayFarewell(CarnivalHostTemplate host, Reward end)
    {
        var isOwedMore = FindUnclaimed(RewardSourceType.CarnivalTask) != null;
        return ShowBanner(new()
        {
            Title = Loca.CarnivalEndedBannerTitle.ToUpperLoca(),
            Description = end.IsEmpty ? ConfigLoca.Lookup(isOwedMore ? host.EndBannerDescriptionUnclaimedReward : host.EndBannerDescription)
                : isOwedMore ? Loca.CarnivalEndedBannerDescriptionUnclaimedRewardTicketsLeft : Loca.CarnivalEndedBannerDescriptionTicketsLeft,
            ShieldSprite = Sprites.Find(host.EndBannerIcon), VisualizedRewards = end.IsEmpty ? [] : [end],
        }, MenuType.CustomPopupMenu, closeTop: true);
    }

    /// <summary>Invites to the pass, as often as the server wants, and in the carnival's own colours.</summary>
    [Announcement(AnnouncementLayer.Menu, 8)]
    static bool PopupAnnouncement()
    {
        if (!Dc.KillSwitches.CarnivalPopupEnabled) return false;
        if (ExecuteSent<SiCmdReceivePopupAnnouncement>(out _)) return true;
        if (Player.Inbox.PopupAnnouncements.Count == 0 || !IsMapFree || !CarnivalPass.MayInvite || CarnivalPass.AwaitsPictures) return false;

        var now = App.Binder.Time.ServerSynchronizedTime;
        // All invitations are prepared before the first is asked whether it is due. Find then
        // takes the first due one in inbox order.
        foreach (var invitation in Player.Inbox.PopupAnnouncements) invitation.PrepareInfo();
        if (Player.Inbox.PopupAnnouncements.Find(invitation => invitation.DisplayPopup(now)) is not { } due) return false;

        due.UpdateDisplayInfo(now);
        AnnouncementPopupTemplate.Report(TrackingEvent.CanivalPopupAction.DisplayedByTimer);
        AnnouncementPopupContent.Open(due);
        return true;
    }
}
