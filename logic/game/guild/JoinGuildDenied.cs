/*
 * Refuses a join, naming the guild and giving the reason as text.
 */
using MessagePack;

namespace Network;

[MessagePackObject]
public class JoinGuildDenied
{
    [Key(0)] public Guid GuildId { get; set; }
    [Key(1)] public string Reason { get; set; }
}
