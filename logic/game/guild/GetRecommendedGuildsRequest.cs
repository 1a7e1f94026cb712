/*
 * Asks for guild suggestions, giving the player's power and the guilds of friends.
 */
using MessagePack;

namespace Network;

[UnionKey(3)]
[MessagePackObject]
public class GetRecommendedGuildsRequest : ExternalGuildRequest
{
    [Key(2)] public List<Guid> FriendGuildIds { get; set; } = [];
    [Key(3)] public int PowerLevel { get; set; }
}
