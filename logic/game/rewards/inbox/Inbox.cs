/*
 * Holds three separate lists of messages and popups, and answers questions about them. New entries
 * go to the end, and KeepLast cuts a list from the front, so positions shift when old entries
 * leave.
 */
using MessagePack;

namespace GameLogic;

/// <summary>What the server has sent for the player to read, the oldest first.</summary>
[MessagePackObject]
public class Inbox
{
    [Key(0)] public List<DeveloperMessage> DeveloperMessages { get; set; } = [];
    [Key(1)] public List<PopupAnnouncement> PopupAnnouncements { get; set; } = [];
    [Key(2)] public List<IapPopupAnnouncement> IapPopupAnnouncements { get; set; } = [];

    /// <summary>
    /// Null for an index outside the list, negative ones included, which lets commands check an
    /// index before they use it.
    /// </summary>
    public DeveloperMessage? GetDeveloperMessageAtIndex(int index) => DeveloperMessages.ElementAtOrDefault(index);
    public PopupAnnouncement? GetPopupAnnouncementAtIndex(int index) => PopupAnnouncements.ElementAtOrDefault(index);
    public IapPopupAnnouncement? GetIapPopupAnnouncementAtIndex(int index) => IapPopupAnnouncements.ElementAtOrDefault(index);

    public DeveloperMessage? GetFirstDeveloperMessagePendingBannerAnnouncement() => DeveloperMessages.Find(message => message.ShowBannerPopup && !message.Inspected);
    public bool HasDeveloperMessagesWithUnclaimedRewards() => DeveloperMessages.Exists(message => message.HasUnclaimedRewards);
    public bool HasUninspectedDeveloperMessages() => DeveloperMessages.Exists(message => !message.Inspected);

    /// <summary>Makes room by dropping the oldest, read or not.</summary>
    public static void KeepLast<T>(List<T> entries, int count)
    {
        // With 17 entries and count 15 the first 2 go, and what was at index 5 is then at 3.
        if (entries.Count > count) entries.RemoveRange(0, entries.Count - count);
    }
}
