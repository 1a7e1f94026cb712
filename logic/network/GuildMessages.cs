using MessagePack;

namespace Network;

[MessagePackObject]
public class JoinedGuildMessage
{
    [Key(0)] public Guild GuildData { get; set; }
}

[MessagePackObject]
public class LeftGuildMessage
{
    [Key(0)] public Guid LinkId { get; set; }
    [Key(1)] public Guid GuildId { get; set; }
    [Key(2)] public bool Kicked { get; set; }
}

[MessagePackObject]
public class RefreshGuildMessage
{
    [Key(0)] public Guild GuildData { get; set; }
    [Key(1)] public Guid LinkId { get; set; }
    [Key(2)] public long TimestampMs { get; set; }
}

[MessagePackObject]
public class RefreshGuildChestMessage
{
    [Key(0)] public int TournamentNumber { get; set; }
    [Key(1)] public TournamentGuildChest TournamentGuildChest { get; set; }
}

[MessagePackObject]
public class RefreshGuildStrongholdMessage
{
    [Key(0)] public StrongholdServerState StrongholdState { get; set; }
    [Key(1)] public long TimestampMs { get; set; }
}

[MessagePackObject]
public class SearchGuildsResult
{
    [Key(0)] public Dictionary<Guid, GuildQuickData> Guilds { get; set; }
    [Key(1)] public int PageIndex { get; set; }
    [Key(2)] public int TotalCount { get; set; }
}

[MessagePackObject]
public class JoinGuildDenied
{
    [Key(0)] public Guid GuildId { get; set; }
    [Key(1)] public string Reason { get; set; }
}

[MessagePackObject]
public class RecommendedGuildsResult
{
    [Key(0)] public Dictionary<Guid, GuildQuickData> Guilds { get; set; }
}
