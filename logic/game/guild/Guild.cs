/*
 * Holds a guild as it is stored and sent: members, settings, join requests, tournament chests and
 * strongholds. Guild answers questions about members, and its roles and permissions rest on the
 * numeric order of GuildRole. GuildSettings keeps the emblem, whose border has a life of its own
 * and is removed by CheckBorderExpiration. GuildHistory is kept per player, and tells the current
 * guild and the time of joining. The numbered keys are the data format, so a key must keep its
 * meaning.
 */
using MessagePack;

namespace GameLogic;

[MessagePackObject]
public class Guild
{
    [Key(0)] public Guid Id { get; set; }
    [Key(1)] public string Name { get; set; }
    [Key(2)] public Dictionary<Guid, GuildMember> Players { get; set; } = [];
    [Key(3)] public GuildSettings GuildSettings { get; set; } = new();
    /// <summary>
    /// Names by player id, asked by GetPlayerDisplayName when the id is no longer among Players.
    /// </summary>
    [Key(4)] public Dictionary<Guid, string> PastMemberNames { get; set; } = [];
    [Key(5)] public List<PendingJoinGuildRequest> PendingJoinGuildRequests { get; set; } = [];
    [Key(6)] public bool Inactive { get; set; }
    [Key(7)] public byte LastUsedMemberNumber { get; private set; }
    [Key(8)] public bool DisabledFromUi { get; set; }
    [Key(9)] public Dictionary<int, TournamentGuildChest> TournamentChests { get; set; } = [];
    /// <summary>
    /// On the client this can be replaced alone, by TryRefreshStrongholdData with a timestamp of
    /// its own, without a new Guild.
    /// </summary>
    [Key(10)] public StrongholdServerState? CurrentStronghold { get; set; }
    [Key(11)] public StrongholdResultCache ResultCache { get; set; }
    [Key(12)] public int GuildScore { get; set; }
    [Key(13)] public List<StrongholdResult> PastStrongholds { get; set; } = [];

    /// <summary>
    /// The number is raised before use, so the first member gets 1; after 255 the byte wraps to 0
    /// instead of throwing. Add throws when the id is already a member.
    /// </summary>
    public void AddPlayer(Guid id, string name, GuildRole role, TitleInfo? title, int power, int badlandsHighscore, long lastOnline) => Players.Add(id, new()
    {
        Id = id, DisplayName = name, Role = role, GuildMemberNumber = unchecked(++LastUsedMemberNumber),
        EquippedTitle = title, Power = power, BadlandsHighscore = badlandsHighscore, LastOnline = lastOnline,
    });

    /// <summary>Null for whoever is no member.</summary>
    public GuildMember? GetPlayer(Guid id) => Players.GetValueOrDefault(id);
    public GuildRole? GetRole(Guid id) => GetPlayer(id)?.Role;
    /// <summary>
    /// Whoever is no member has a null role, and null &gt;= minimum is false, so even Member is
    /// denied.
    /// </summary>
    public bool HasPermission(Guid id, GuildRole minimum) => GetRole(id) >= minimum;
    public bool HasPendingJoinGuildRequest(Guid id) => PendingJoinGuildRequests?.Exists(request => request.PlayerId == id) == true;

    /// <summary>Old messages still name who has left.</summary>
    public string GetPlayerDisplayName(Guid id) => GetPlayer(id)?.DisplayName ?? PastMemberNames?.GetValueOrDefault(id) ?? "UNKNOWN";
}

[MessagePackObject]
public class GuildSettings
{
    [Key(0)] public JoiningMode JoiningMode { get; set; }
    [Key(1)] public GuildEmblemId EmblemId { get; set; }
    [Key(2)] public string Motto { get; set; }
    /// <summary>
    /// -1 means that no border is due to expire.
    /// </summary>
    [Key(3)] public long BorderExpirationTimestamp { get; set; } = -1;
    [Key(4)] public int RequiredPower { get; set; }

    /// <summary>A border is won, not chosen: it stays.</summary>
    public void UpdateEmblem(GuildEmblemId emblem) => EmblemId = emblem with { BorderImageId = EmblemId.BorderImageId };

    /// <summary>
    /// Sets border and time together, so that an old expiration never applies to a new border.
    /// </summary>
    public void AddEmblemBorder(short border, long expiration) => (EmblemId, BorderExpirationTimestamp) = (EmblemId with { BorderImageId = border }, expiration);

    /// <summary>Takes the border away when its time is over, and tells whether it did.</summary>
    public bool CheckBorderExpiration(long now)
    {
        // The border lasts through its last moment: with an expiration of 1000 it stays at 1000
        // and goes at 1001.
        if (BorderExpirationTimestamp == -1 || BorderExpirationTimestamp >= now) return false;

        // Writing -1 back makes the next check return false, so the loss is reported once.
        AddEmblemBorder(GuildEmblemBorderId.Plain, -1);
        return true;
    }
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
    [Key(8)] public int StrongholdDonations { get; set; }
    [Key(9)] public int StrongholdScore { get; set; }
}

public enum GuildRole
{
    /// <summary>
    /// The order matters: HasPermission compares these values, and ListMembers sorts by them to put
    /// the leader first.
    /// </summary>
    Member = 0,
    Officer = 1,
    Leader = 2,
}

public static class GuildRoleExtensions
{
    /// <summary>
    /// A value without a name of its own is shown as a member.
    /// </summary>
    public static string NameLoca(this GuildRole role) => role switch
    {
        GuildRole.Officer => Loca.GuildRoleOfficer,
        GuildRole.Leader => Loca.GuildRoleLeader,
        _ => Loca.GuildRoleMember,
    };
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

    /// <summary>
    /// Overwrites the previous guild; no list of earlier ones is kept here.
    /// </summary>
    public void JoinNewGuild(Guid guildId, long date) => (CurrentGuildID, JoinedDate) = (guildId, date);
}
