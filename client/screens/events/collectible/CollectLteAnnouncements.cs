/*
 * Closes a collection that has ended and presents the reward for what was left over. The picture
 * is read before the closing command, because the current collection may be gone after it. A
 * reward found without a closing in the same call is celebrated without the banner.
 */
namespace View;

// What was not spent when a collection ends becomes gems.
partial class AnnouncementSystem
{
    [Announcement(AnnouncementLayer.Menu, 27, Ends = typeof(SiCmdCloseCollectLte))]
    static bool CompleteCollectLteAnnouncement()
    {
        if (IsRunBusy()) return false;

        ExecuteSent<SiCmdUpdateCollectLte>(out _);
        var picture = Player.CollectLtes.CurrentCollectLte?.EndSprite;
        var hasEnded = ExecuteSent<SiCmdCloseCollectLte>(out _);
        if (FindUnclaimed(RewardSourceType.CollectLteEndReward) is not { } end) return false;

        if (hasEnded)
            return ShowBanner(new()
            {
                Title = Loca.CollectLteEndedBannerTitle.ToUpperLoca(),
                Description = end.IsEmpty ? Loca.CollectLteEndedBannerDescriptionDefault : Loca.CollectLteEndedBannerDescriptionItemsLeft,
                ShieldSprite = Sprites.Find(picture), VisualizedRewards = end.IsEmpty ? [] : [end],
            }, MenuType.CustomPopupMenu, closeTop: true);
        if (!end.IsEmpty) return Celebrate(new(end));

        // An empty reward would be found again at the next check, so it is consumed unseen; false,
        // as nothing was opened.
        Execute(new CmdConsumeReward { IdxUnclaimedRewards = Player.Rewards.UnclaimedRewards.IndexOf(end) });
        return false;
    }
}
