/*
 * Defines messages that go from the server to the client. The Message attribute ties a class to
 * its member of the ServerToClient protocol, IQueltBinaryMessage gives the classes a common type,
 * and the numbered keys fix where a value sits in the body. A new message here needs all of these.
 */
using MessagePack;

namespace Network;

[Message(QueltBinaryProtocol.ServerToClient.ServerInitiatedPlayerCommand)]
[MessagePackObject]
public class ServerInitiatedCommandAddedMessage : IQueltBinaryMessage
{
    [Key(0)] public ServerInitiatedPlayerCommand Command { get; set; }
}

/// <summary>
/// Both values also have a home in the player's state: LogSettingOverride in ServerControlledState
/// and the tournament number in ServerStats.
/// </summary>
[Message(QueltBinaryProtocol.ServerToClient.PartialServerControlledStateRefresh)]
[MessagePackObject]
public class PartialServerControlledStateRefreshedMsg : IQueltBinaryMessage
{
    [Key(0)] public LogSettingOverride LogSettingOverride { get; set; }
    [Key(1)] public int? CachedUnjoinableTournamentNumber { get; set; }
}

[Message(QueltBinaryProtocol.ServerToClient.RefreshSpecialPromotionsPoints)]
[MessagePackObject]
public class RefreshSpecialPromotionsPointsMessage : IQueltBinaryMessage
{
    [Key(0)] public SpecialPromotionsPoints SpecialPromotionsPoints { get; set; }
}

/// <summary>
/// ConfigId in RealtimeConfiguration has no key, so the id travels beside the configuration, in
/// slot 1, and not inside it.
/// </summary>
[Message(QueltBinaryProtocol.ServerToClient.UpdateRealtimeConfiguration)]
[MessagePackObject]
public class UpdateRealtimeConfigurationMessage : IQueltBinaryMessage
{
    [Key(0)] public RealtimeConfiguration RealtimeConfiguration { get; set; }
    [Key(1)] public byte RealtimeConfigurationId { get; set; }
}

[Message(QueltBinaryProtocol.ServerToClient.SocialDataRefresh)]
[MessagePackObject]
public class SocialNetworkDataRefreshedMessage : IQueltBinaryMessage
{
    [Key(0)] public long PlayerFacebookId { get; set; }
    [Key(1)] public string PlayerFacebookName { get; set; }
    /// <summary>
    /// Starts empty, so a new message with no friends can still be enumerated.
    /// </summary>
    [Key(2)] public List<PlayerFriendQuickData> FriendQuickDatas { get; set; } = [];
}

/// <summary>
/// It has no fields; its arrival is the whole message.
/// </summary>
[Message(QueltBinaryProtocol.ServerToClient.SharedOnlineFeaturesDisabled)]
[MessagePackObject]
public class SharedOnlineFeaturesDisabledMessage : IQueltBinaryMessage;

/// <summary>
/// Reports the error twice, as plain text and as a typed UserFacingError, with a player state as a
/// string between them.
/// </summary>
[Message(QueltBinaryProtocol.ServerToClient.DesynchronizedPlayerState)]
[MessagePackObject]
public class DesynchronizedPlayerStateMessage : IQueltBinaryMessage
{
    [Key(0)] public string Error { get; set; }
    [Key(1)] public string PlayerStateString { get; set; }
    [Key(2)] public UserFacingError UserFacingError { get; set; }
}

/// <summary>
/// The error is plain text here, while UserFacingErrorMessage carries a typed one.
/// </summary>
[Message(QueltBinaryProtocol.ServerToClient.ServerError)]
[MessagePackObject]
public class ServerErrorMessage : IQueltBinaryMessage
{
    [Key(0)] public string ErrorMessage { get; set; }
    [Key(1)] public bool RequiresReboot { get; set; }
    [Key(2)] public bool SharedOnlineFeaturesDisabled { get; set; }
}

/// <summary>
/// SharedOnlineFeaturesDisabled is slot 2 here as in ServerErrorMessage, but the restart flag is
/// slot 3 and not slot 1, so the two bodies are not interchangeable.
/// </summary>
[Message(QueltBinaryProtocol.ServerToClient.UserFacingErrorMessage)]
[MessagePackObject]
public class UserFacingErrorMessage : IQueltBinaryMessage
{
    [Key(0)] public Guid LinkId { get; set; }
    [Key(1)] public UserFacingError Error { get; set; }
    [Key(2)] public bool SharedOnlineFeaturesDisabled { get; set; }
    [Key(3)] public bool RequiresRestart { get; set; }
}
