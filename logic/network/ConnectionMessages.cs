/*
 * Defines the messages that open a socket session and keep it alive: the handshake and its
 * refusal, the ping and its response, and the acknowledgement of a command. Each class is bound to
 * its protocol constant by the Message attribute.
 */
using MessagePack;

namespace Network;

[Message(QueltBinaryProtocol.SocketProtocol.SocketHandshake)]
[MessagePackObject]
public class SocketHandshake : IQueltBinaryMessage
{
    [Key(0)] public string AccessToken { get; set; }
    [Key(1)] public string GameVersion { get; set; }
}

[Message(QueltBinaryProtocol.SocketProtocol.InvalidHandshake)]
[MessagePackObject]
public class InvalidHandshakeMessage : IQueltBinaryMessage
{
    [Key(0)] public byte ErrorCode { get; set; }
}

[Message(QueltBinaryProtocol.ClientToServer.PingRequest)]
[MessagePackObject]
public class PingRequest : IQueltBinaryMessage
{
    /// <summary>
    /// Fills slot 0 with a constant 0. Key 1 is skipped, so the timestamp must stay at index 2.
    /// </summary>
    [Key(0)] public object Reserved0 => 0;
    [Key(2)] public long TimestampMs { get; set; }

    /// <summary>
    /// Dividing by 1000.0 rather than 1000 keeps the fraction: 1500 ms gives 1.5.
    /// </summary>
    public double TimestampSeconds => TimestampMs / 1000.0;
}

[Message(QueltBinaryProtocol.ServerToClient.PingResponse)]
[MessagePackObject]
public class PingResponse : IQueltBinaryMessage
{
    [Key(0)] public long ServerTimeMs { get; set; }
    [Key(1)] public bool CriticalFeaturesDisabled { get; set; }
    [Key(2)] public List<ServerInitiatedPlayerCommand> ResentCommands { get; set; }
    /// <summary>
    /// Key 3 is skipped, so this value lies at index 4 of the packed array, not right after the
    /// commands.
    /// </summary>
    [Key(4)] public long PingSendTimestampMs { get; set; }

    public double PingSendTimestampSeconds => PingSendTimestampMs / 1000.0;
}

[Message(QueltBinaryProtocol.ServerToClient.CommandAckMessage)]
[MessagePackObject]
public class CommandAckMessage : IQueltBinaryMessage
{
    [Key(0)] public int CommandNumber { get; set; }
}
