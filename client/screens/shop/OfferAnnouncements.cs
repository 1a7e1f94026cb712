/*
 * Opens at most one offer popup per call, and only while popups are enabled. A sent announcement
 * command goes first and ends the call; otherwise, on a free map, the inbox is walked in order
 * until an announcement has an offer fit to show. True means that something was run or opened.
 */
namespace View;

// Offers that the server shows to the player on the map.
partial class AnnouncementSystem
{
    static bool IsMapFree => !Menus.InTransition && Menus.GetActiveMenuStackSize() == 0 && Binder.NavHud.IsOpenOnTab(NavHud.TAB_IDX_MAP);

    [Announcement(AnnouncementLayer.Menu, 9)]
    static bool IapPopupAnnouncement()
    {
        if (!Dc.KillSwitches.IapPopupsEnabled) return false;
        if (ExecuteSent<SiCmdReceiveIapPopupAnnouncement>(out _)) return true;
        if (Player.Inbox.IapPopupAnnouncements.Count == 0 || !IsMapFree || !Player.CampaignV2.HasCompletedNode(Dc.UnlockUdi.IapPopupUnlockUdi)) return false;

        var now = App.Binder.Time.ServerSynchronizedTime;
        foreach (var popup in Player.Inbox.IapPopupAnnouncements)
        {
            popup.PrepareInfo();
            if (!popup.DisplayPopup(now)) continue;

            // These commands run before the lookup, so that it sees what they change.
            ExecuteAllSent<SiCmdTriggerMultiEntryShopOffer>();
            var offer = Player.ShopOffers.GetInstanceByPromotionId(popup.Placement, popup.PromotionId);
            // Passes over offers that are gone, bought before or not visible now, and offers for
            // money for which there is no price.
            if (offer is not { TimesPurchased: 0 } || !offer.IsVisible(now) || offer.IsIap && MenuHelpers.GetPrice(offer.Iap) == "") continue;

            // Only the popup that is really opened is marked; those passed over above keep their
            // display info and can be tried again.
            popup.UpdateDisplayInfo(now);
            Network.Binder.ClientTrackingSystem.SendEvent(TrackingEvent.CreateMultiEntryBundleEvent(App.Binder.StaticConfig, "displayed_popup", offer));
            IapPopupContent.Open(popup, offer);
            return true;
        }
        return false;
    }
}
