/*
 * Fills the inbox by sending letters and running the commands they arrive with, then edits the
 * received letters so that the list shows them in different states.
 */
namespace Look;

static class InboxSamples
{
    /// <summary>"./look Assets/Menu/InboxPopupContent letter" opens the first one.</summary>
    [Sample(MenuContentType.InboxPopupContent)]
    [Sample(MenuContentType.CommunicationSubmenuTooltip)]
    static object? Letters()
    {
        for (var i = 0; i < 5; i++) PostCheats.SendLetter();
        AnnouncementSystem.ExecuteAllSent<SiCmdReceiveDeveloperMessage>();
        var letters = GameLogic.Binder.GameState.Player.Inbox.DeveloperMessages;
        letters.ForEach(static letter => letter.ShowBannerPopup = false);
        // Leaves letter 0 read but unclaimed, 1 read and claimed, 2 read, and the rest unread; the
        // indexes need at least four letters.
        letters[0].Inspected = letters[1].Inspected = letters[1].RewardsClaimed = letters[2].Inspected = true;
        letters[3].LocalizedTitle = "The new forest is open, and all who go there now find more than they can carry";
        letters[3].Timestamp -= 86400;
        return Gallery.Word == "letter" ? letters[^1] : null;
    }

    [Sample(MenuContentType.InsertPromoCodePopupContent)]
    static object? Code()
    {
        PostCheats.SendCode();
        return null;
    }
}
