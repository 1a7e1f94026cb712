/*
 * Asks to change a guild member's role, giving the old role and the kind of change.
 */
using MessagePack;

namespace Network;

[UnionKey(1)]
[MessagePackObject]
public partial class ChangePlayerRoleRequest : InternalGuildRequest
{
    [Key(3)] public Guid RoleChangePlayerId { get; set; }
    [Key(4)] public GuildRole OldRole { get; set; }
    [Key(5)] public ChangePlayerRoleRequest.RoleChangeType Type { get; set; }
}
