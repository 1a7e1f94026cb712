/*
 * Defines what the server sends about guilds: joining and leaving, a denied request, search
 * results and refreshed guild, chest and stronghold data. The Message attribute binds each of
 * these to a ServerToClient constant, while RecommendedGuildsResult has none and is a plain
 * MessagePack object.
 */
using MessagePack;

namespace Network;

[Message(QueltBinaryProtocol.ServerToClient.JoinedGuild)]
[MessagePackObject]
public class JoinedGuildMessage : IQueltBinaryMessage
{
    [Key(0)] public Guild GuildData { get; set; }
}

[Message(QueltBinaryProtocol.ServerToClient.LeftGuild)]
[MessagePackObject]
public class LeftGuildMessage : IQueltBinaryMessage
{
    [Key(0)] public Guid LinkId { get; set; }
    [Key(1)] public Guid GuildId { get; set; }
    /// <summary>
    /// False is also the default, so only true says that the player was thrown out.
    /// </summary>
    [Key(2)] public bool Kicked { get; set; }
}

[Message(QueltBinaryProtocol.ServerToClient.RefreshGuildData)]
[MessagePackObject]
public class RefreshGuildMessage : IQueltBinaryMessage
{
    [Key(0)] public Guild GuildData { get; set; }
    [Key(1)] public Guid LinkId { get; set; }
    [Key(2)] public long TimestampMs { get; set; }
}

[Message(QueltBinaryProtocol.ServerToClient.RefreshGuildChest)]
[MessagePackObject]
public class RefreshGuildChestMessage : IQueltBinaryMessage
{
    /// <summary>
    /// Travels beside the chest so that the receiver can tell which tournament it belongs to.
    /// </summary>
    [Key(0)] public int TournamentNumber { get; set; }
    [Key(1)] public TournamentGuildChest TournamentGuildChest { get; set; }
}

[Message(QueltBinaryProtocol.ServerToClient.RefreshGuildStronghold)]
[MessagePackObject]
public class RefreshGuildStrongholdMessage : IQueltBinaryMessage
{
    [Key(0)] public StrongholdServerState StrongholdState { get; set; }
    [Key(1)] public long TimestampMs { get; set; }
}

[Message(QueltBinaryProtocol.ServerToClient.SearchGuildsResult)]
[MessagePackObject]
public class SearchGuildsResult : IQueltBinaryMessage
{
    /// <summary>
    /// Keyed by guild id, so a guild appears at most once in a result. A dictionary promises no
    /// order, so no ranking should be read from it.
    /// </summary>
    [Key(0)] public Dictionary<Guid, GuildQuickData> Guilds { get; set; }
    [Key(1)] public int PageIndex { get; set; }
    [Key(2)] public int TotalCount { get; set; }
}

[Message(QueltBinaryProtocol.ServerToClient.JoinGuildDenied)]
[MessagePackObject]
public class JoinGuildDenied : IQueltBinaryMessage
{
    /// <summary>
    /// Names the guild, so that a refusal can be matched to the request it answers.
    /// </summary>
    [Key(0)] public Guid GuildId { get; set; }
    [Key(1)] public string Reason { get; set; }
}

[MessagePackObject]
public class RecommendedGuildsResult
{
    /// <summary>
    /// The same shape as a search result's guilds, but without page index or total.
    /// </summary>
    [Key(0)] public Dictionary<Guid, GuildQuickData> Guilds { get; set; }
}
