/*
 * Chat entry for a role change, giving both its direction and the resulting role, with the player
 * who made it.
 */
using MessagePack;

namespace Network;

[UnionKey(9)]
[MessagePackObject]
public class PlayerRoleChangedMessage : ChatMessage
{
    [Key(2)] public Guid PlayerId { get; set; }
    [Key(3)] public Guid AuthorPlayerId { get; set; }
    [Key(4)] public ChangePlayerRoleRequest.RoleChangeType ChangeType { get; set; }
    [Key(5)] public GuildRole NewRole { get; set; }
}
