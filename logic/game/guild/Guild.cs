using MessagePack;

namespace GameLogic;

[MessagePackObject]
public class Guild
{
    [Key(0)] public Guid Id { get; set; }
    [Key(1)] public string Name { get; set; }
    [Key(2)] public Dictionary<Guid, GuildMember> Players { get; set; } = [];
    [Key(3)] public GuildSettings GuildSettings { get; set; } = new();
    [Key(4)] public Dictionary<Guid, string> PastMemberNames { get; set; } = [];
    [Key(5)] public List<PendingJoinGuildRequest> PendingJoinGuildRequests { get; set; } = [];
    [Key(6)] public bool Inactive { get; set; }
    [Key(7)] public byte LastUsedMemberNumber { get; private set; }
    [Key(8)] public bool DisabledFromUi { get; set; }
    [Key(9)] public Dictionary<int, TournamentGuildChest> TournamentChests { get; set; } = [];
    [Key(10)] public StrongholdServerState? CurrentStronghold { get; set; }
    [Key(11)] public StrongholdResultCache ResultCache { get; set; }
    [Key(12)] public int GuildScore { get; set; }
    [Key(13)] public List<StrongholdResult> PastStrongholds { get; set; } = [];
}

[MessagePackObject]
public class GuildSettings
{
    [Key(0)] public JoiningMode JoiningMode { get; set; }
    [Key(1)] public GuildEmblemId EmblemId { get; set; }
    [Key(2)] public string Motto { get; set; }
    [Key(3)] public long BorderExpirationTimestamp { get; set; } = -1;
    [Key(4)] public int RequiredPower { get; set; }
}

public enum JoiningMode
{
    AnyoneCanJoin = 0,
    RequestToJoin = 1,
    NotJoinable = 2,
}

[MessagePackObject]
public class GuildMember
{
    [Key(0)] public Guid Id { get; set; }
    [Key(1)] public string DisplayName { get; set; }
    [Key(2)] public GuildRole Role { get; set; }
    [Key(3)] public byte GuildMemberNumber { get; set; }
    [Key(4)] public TitleInfo? EquippedTitle { get; set; }
    [Key(5)] public int Power { get; set; }
    [Key(6)] public int BadlandsHighscore { get; set; }
    [Key(7)] public long LastOnline { get; set; }
    [Key(8)] public int StrongholdDonations { get; private set; }
    [Key(9)] public int StrongholdScore { get; private set; }
}

public enum GuildRole
{
    Member = 0,
    Officer = 1,
    Leader = 2,
}

[MessagePackObject]
public class PendingJoinGuildRequest
{
    [Key(0)] public Guid RequestId { get; set; }
    [Key(1)] public Guid PlayerId { get; set; }
    [Key(2)] public string PlayerHeroName { get; set; }
    [Key(3)] public int SequenceNumberMarker { get; set; }
    [Key(4)] public TitleInfo? EquippedTitle { get; set; }
    [Key(5)] public string SearchSource { get; set; }
    [Key(6)] public int SearchPosition { get; set; }
}

[MessagePackObject]
public class GuildChat
{
    [Key(0)] public Guid Id { get; set; }
    [Key(1)] public LinkedList<ChatMessage> Messages { get; set; }
}

/// <summary>Which guild a player is in, and since when.</summary>
[MessagePackObject]
public class GuildHistory
{
    [Key(0)] public Guid CurrentGuildID { get; set; }

    /// <summary>In seconds of server time.</summary>
    [Key(1)] public long JoinedDate { get; set; }

    public void JoinNewGuild(Guid guildId, long date) => (CurrentGuildID, JoinedDate) = (guildId, date);
}
