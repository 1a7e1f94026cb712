/*
 * Carries one popup announcement to the player as data of a server-initiated command.
 */
using MessagePack;

namespace GameLogic;

[UnionKey(24)]
[MessagePackObject]
public class SiCmdReceiveIapPopupAnnouncement : ServerInitiatedPlayerCommand
{
    [Key(8)] public IapPopupAnnouncement IapPopupAnnouncement { get; set; }
}
