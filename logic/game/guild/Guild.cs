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
