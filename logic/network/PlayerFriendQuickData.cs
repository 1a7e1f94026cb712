/*
 * Holds one friend's player id, guild id and two names, serialised in slots 0 to 3.
 */
using MessagePack;

namespace GameLogic;

[MessagePackObject]
public class PlayerFriendQuickData
{
    [Key(0)] public Guid Id { get; set; }
    [Key(1)] public string DisplayName { get; set; }
    [Key(2)] public Guid GuildId { get; set; }
    [Key(3)] public string FacebookUserName { get; set; }
}
