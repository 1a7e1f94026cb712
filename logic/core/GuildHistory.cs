/*
 * Pairs a guild's id with a join date, stored as a long, for MessagePack.
 */
using MessagePack;

[MessagePackObject]
public class GuildHistory
{
    [Key(0)] public Guid CurrentGuildID { get; set; }
    [Key(1)] public long JoinedDate { get; set; }
}
