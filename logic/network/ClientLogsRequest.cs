using MessagePack;

namespace Network;

[MessagePackObject]
public class ClientLogsRequest
{
    [Key(0)] public List<ClientLogMessage> LogMessages { get; set; }
}
