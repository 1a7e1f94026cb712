using MessagePack;

namespace GameLogic;

[MessagePackObject]
public class Inbox
{
    [Key(0)] public List<DeveloperMessage> DeveloperMessages { get; set; } = [];
    [Key(1)] public List<PopupAnnouncement> PopupAnnouncements { get; set; } = [];
    [Key(2)] public List<IapPopupAnnouncement> IapPopupAnnouncements { get; set; } = [];
}
