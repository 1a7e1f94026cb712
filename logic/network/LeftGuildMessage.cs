/*
 * Carries a link id, the guild that was left and whether by a kick.
 */
using MessagePack;

namespace Network;

[MessagePackObject]
public class LeftGuildMessage
{
    [Key(0)] public Guid LinkId { get; set; }
    [Key(1)] public Guid GuildId { get; set; }
    [Key(2)] public bool Kicked { get; set; }
}
