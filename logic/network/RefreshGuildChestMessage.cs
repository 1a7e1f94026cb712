/*
 * Ties a guild chest to a tournament number, serialised by position.
 */
using MessagePack;

namespace Network;

[MessagePackObject]
public class RefreshGuildChestMessage
{
    [Key(0)] public int TournamentNumber { get; set; }
    [Key(1)] public TournamentGuildChest TournamentGuildChest { get; set; }
}
