using MessagePack;

namespace Network;

[MessagePackObject]
public class SocketHandshake
{
    [Key(0)] public string AccessToken { get; set; }
    [Key(1)] public string GameVersion { get; set; }
}

[MessagePackObject]
public class InvalidHandshakeMessage
{
    [Key(0)] public byte ErrorCode { get; set; }
}

[MessagePackObject]
public class PingRequest
{
    [Key(0)] public object Reserved0 => 0;
    [Key(2)] public long TimestampMs { get; set; }
}

[MessagePackObject]
public class PingResponse
{
    [Key(0)] public long ServerTimeMs { get; set; }
    [Key(1)] public bool CriticalFeaturesDisabled { get; set; }
    [Key(2)] public List<ServerInitiatedPlayerCommand> ResentCommands { get; set; }
    [Key(4)] public long PingSendTimestampMs { get; set; }
}

[MessagePackObject]
public class CommandAckMessage
{
    [Key(0)] public int CommandNumber { get; set; }
}
