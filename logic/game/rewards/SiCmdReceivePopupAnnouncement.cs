/*
 * Carries one popup announcement from the server to the player.
 */
using MessagePack;

namespace GameLogic;

[UnionKey(23)]
[MessagePackObject]
public class SiCmdReceivePopupAnnouncement : ServerInitiatedPlayerCommand
{
    [Key(8)] public PopupAnnouncement PopupAnnouncement { get; set; }
}
