/*
 * Defines what can appear in the guild's chat: words, shown items, and news of members and their
 * deeds. All share one base and one protocol message, and the union key tells a reader which type
 * to create. ChatService keeps them sorted by SequenceNumber and picks by type which of the
 * player's filters applies. Most name players by id, so that the name can be looked up in the
 * guild when shown.
 */
using MessagePack;

namespace Network;

/// <summary>
/// Keys 0 and 1 are taken here, so the keys of derived types start at 2. Their union keys must stay
/// distinct and unchanged, or client and server would read one type as another.
/// </summary>
[Message(QueltBinaryProtocol.ServerToClient.GuildMessageReceived)]
public abstract class ChatMessage : UnionBase, IQueltBinaryMessage
{
    /// <summary>
    /// ChatService searches by this number, and a message that arrives with a known number replaces
    /// the earlier one.
    /// </summary>
    [Key(0)] public int SequenceNumber { get; set; }
    [Key(1)] public long Timestamp { get; set; }
}

[UnionKey(0)]
[MessagePackObject]
public class PlayerChatMessage : ChatMessage
{
    [Key(2)] public Guid PlayerId { get; set; }
    /// <summary>
    /// ChatService unescapes special characters in it on arrival, before the message is stored.
    /// </summary>
    [Key(3)] public string Message { get; set; }
}

[UnionKey(10)]
[MessagePackObject]
public class PlayerItemMessage : ChatMessage
{
    [Key(2)] public Guid PlayerId { get; set; }
    [Key(3)] public ItemInstance ItemInstance { get; set; }
}

[UnionKey(1)]
[MessagePackObject]
public class JoinRequestMessage : ChatMessage
{
    [Key(2)] public Guid PlayerId { get; set; }
    [Key(3)] public Guid JoinRequestId { get; set; }
    [Key(4)] public string PlayerName { get; set; }
}

[UnionKey(2)]
[MessagePackObject]
public class PlayerJoinedMessage : ChatMessage
{
    [Key(2)] public Guid PlayerId { get; set; }
    [Key(3)] public string PlayerName { get; set; }
}

[UnionKey(3)]
[MessagePackObject]
public class PlayerLeftMessage : ChatMessage
{
    /// <summary>
    /// Only the id is sent; Guild.GetPlayerDisplayName can still find the name among past members.
    /// </summary>
    [Key(2)] public Guid PlayerId { get; set; }
}

[UnionKey(4)]
[MessagePackObject]
public class PlayerKickedMessage : ChatMessage
{
    [Key(2)] public Guid KickedPlayerId { get; set; }
    [Key(3)] public Guid KickingPlayerId { get; set; }
}

[UnionKey(9)]
[MessagePackObject]
public class PlayerRoleChangedMessage : ChatMessage
{
    [Key(2)] public Guid PlayerId { get; set; }
    [Key(3)] public Guid AuthorPlayerId { get; set; }
    [Key(4)] public ChangePlayerRoleRequest.RoleChangeType ChangeType { get; set; }
    [Key(5)] public GuildRole NewRole { get; set; }
}

[UnionKey(5)]
[MessagePackObject]
public class PlayerChangedNameMessage : ChatMessage
{
    [Key(2)] public Guid PlayerId { get; set; }
    [Key(3)] public string NewName { get; set; }
    [Key(4)] public string OldName { get; set; }
}

[UnionKey(8)]
[MessagePackObject]
public class GuildInfoEditedMessage : ChatMessage
{
    [Key(2)] public Guid PlayerId { get; set; }
}

[UnionKey(6)]
[MessagePackObject]
public class PlayerCompletedDungeonMessage : ChatMessage
{
    [Key(2)] public Guid PlayerId { get; set; }
    [Key(3)] public int ActNumber { get; set; }
    [Key(4)] public int Difficulty { get; set; }
}

/// <summary>
/// ChatService.FilterChatMessage hides this type under no setting, unlike the other deeds of
/// players.
/// </summary>
[UnionKey(7)]
[MessagePackObject]
public class PlayerGainedItemMessage : ChatMessage
{
    [Key(2)] public Guid PlayerId { get; set; }
    [Key(3)] public ItemInstance Item { get; set; }
}

[UnionKey(12)]
[MessagePackObject]
public class PlayerGainedChampionBoostMessage : ChatMessage
{
    [Key(2)] public Guid PlayerId { get; set; }
    [Key(3)] public BoostType BoostType { get; set; }
}

[UnionKey(11)]
[MessagePackObject]
public class PlayerTitleUnlockedMessage : ChatMessage
{
    [Key(2)] public Guid PlayerId { get; set; }
    [Key(3)] public TitleInfo Title { get; set; }
}

/// <summary>
/// Falls under the gameplay filter, as do boosts, titles and completed dungeons. A new type not
/// named in FilterChatMessage would fall under the guild filter.
/// </summary>
[UnionKey(13)]
[MessagePackObject]
public class StrongholdPerkGainedMessage : ChatMessage
{
    [Key(2)] public Guid PlayerId { get; set; }
    [Key(3)] public TowerAbilityType Perk { get; set; }
}
