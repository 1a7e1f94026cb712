/*
 * Defines what a client can ask about guilds, in two families and one message of its own.
 * ExternalGuildRequest covers creating, finding and joining a guild, and names no guild in its
 * base; InternalGuildRequest covers running a guild and adds the GuildId. The message code sits on
 * the abstract base, so the requests of a family share it and the union key tells them apart.
 * InspectGuildRequest belongs to neither family and has its own code.
 */
using MessagePack;

namespace Network;

/// <summary>
/// Keys 0 and 1 are taken here, so subclasses must start at 2.
/// </summary>
[Message(QueltBinaryProtocol.ClientToServer.ExternalGuildRequest)]
public abstract class ExternalGuildRequest : UnionBase, IQueltBinaryMessage
{
    [Key(0)] public Guid LinkId { get; set; }
    [Key(1)] public Guid PlayerId { get; set; }
}

[UnionKey(0)]
[MessagePackObject]
public class CreateGuildRequest : ExternalGuildRequest
{
    [Key(2)] public string Name { get; set; }
    [Key(3)] public string Motto { get; set; }
    [Key(4)] public GuildEmblemId EmblemId { get; set; }
    [Key(5)] public JoiningMode JoiningMode { get; set; }
    [Key(6)] public int RequiredPower { get; set; }
}

[UnionKey(3)]
[MessagePackObject]
public class GetRecommendedGuildsRequest : ExternalGuildRequest
{
    /// <summary>
    /// Starts as an empty list, so a player without friends in guilds needs no null check.
    /// </summary>
    [Key(2)] public List<Guid> FriendGuildIds { get; set; } = [];
    [Key(3)] public int PowerLevel { get; set; }
}

[UnionKey(2)]
[MessagePackObject]
public class SearchGuildsRequest : ExternalGuildRequest
{
    [Key(2)] public string Name { get; set; }
    [Key(3)] public int MinPlayers { get; set; }
    /// <summary>
    /// Starts at int.MaxValue, like PageSize and MaxRequiredPower, so a search that sets no upper
    /// bound excludes nothing by it.
    /// </summary>
    [Key(4)] public int MaxPlayers { get; set; } = int.MaxValue;
    [Key(5)] public bool OnlyJoinable { get; set; }
    [Key(6)] public bool ExactNameMatch { get; set; }
    [Key(7)] public int PageIndex { get; set; }
    [Key(8)] public int PageSize { get; set; } = int.MaxValue;
    [Key(9)] public bool IncludeFullGuilds { get; set; }
    [Key(10)] public int MinGuildChestLevel { get; set; }
    [Key(11)] public int MinRequiredPower { get; set; }
    [Key(12)] public int MaxRequiredPower { get; set; } = int.MaxValue;
}

[UnionKey(1)]
[MessagePackObject]
public class JoinGuildRequest : ExternalGuildRequest
{
    [Key(2)] public Guid GuildId { get; set; }
    [Key(3)] public string SearchSource { get; set; }
    [Key(4)] public int SearchPosition { get; set; }
}

/// <summary>
/// Keys 0 to 2 are taken here, so subclasses must start at 3. Union keys may repeat those of the
/// external family, as 0 does for creating a guild and removing a player.
/// </summary>
[Message(QueltBinaryProtocol.ClientToServer.InternalGuildRequest)]
public abstract class InternalGuildRequest : UnionBase, IQueltBinaryMessage
{
    [Key(0)] public Guid LinkId { get; set; }
    [Key(1)] public Guid PlayerId { get; set; }
    [Key(2)] public Guid GuildId { get; set; }
}

[UnionKey(2)]
[MessagePackObject]
public class EditGuildPropertiesRequest : InternalGuildRequest
{
    [Key(3)] public string Name { get; set; }
    [Key(4)] public string Motto { get; set; }
    [Key(5)] public GuildEmblemId EmblemId { get; set; }
    [Key(6)] public JoiningMode JoiningMode { get; set; }
    [Key(7)] public int RequiredPower { get; set; }
}

[UnionKey(1)]
[MessagePackObject]
public partial class ChangePlayerRoleRequest : InternalGuildRequest
{
    [Key(3)] public Guid RoleChangePlayerId { get; set; }
    /// <summary>
    /// The request has no field for the new role; it has to follow from this one and Type.
    /// </summary>
    [Key(4)] public GuildRole OldRole { get; set; }
    [Key(5)] public ChangePlayerRoleRequest.RoleChangeType Type { get; set; }
}

partial class ChangePlayerRoleRequest
{
    public enum RoleChangeType
    {
        Promotion = 0,
        Demotion = 1,
    }
}

[UnionKey(0)]
[MessagePackObject]
public class RemovePlayerFromGuildRequest : InternalGuildRequest
{
    [Key(3)] public Guid RemovedPlayerId { get; set; }
}

[UnionKey(3)]
[MessagePackObject]
public class ResolveJoinRequest : InternalGuildRequest
{
    [Key(3)] public Guid RequestId { get; set; }
    /// <summary>
    /// One request serves both answers: true accepts, and false, also the value when unset,
    /// refuses.
    /// </summary>
    [Key(4)] public bool Accepted { get; set; }
    [Key(5)] public int ChatMessageId { get; set; }
}

[Message(QueltBinaryProtocol.ClientToServer.InspectGuild)]
[MessagePackObject]
public class InspectGuildRequest : IQueltBinaryMessage
{
    [Key(0)] public Guid GuildId { get; set; }
}
