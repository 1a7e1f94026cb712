using MessagePack;

/// <summary>Which guild a player is in, and since when.</summary>
[MessagePackObject]
public class GuildHistory
{
    [Key(0)] public Guid CurrentGuildID { get; set; }

    /// <summary>In seconds of server time.</summary>
    [Key(1)] public long JoinedDate { get; set; }

    public void JoinNewGuild(Guid guildId, long date) => (CurrentGuildID, JoinedDate) = (guildId, date);
}
