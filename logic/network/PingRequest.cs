using MessagePack;

namespace Network;

[MessagePackObject]
public class PingRequest
{
    [Key(0)] public int Reserved0 { get; set; }
    [Key(2)] public long TimestampMs { get; set; }
}
