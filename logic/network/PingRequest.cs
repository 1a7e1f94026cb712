/*
 * Serialises a timestamp in slot 2, behind a constant zero.
 */
using MessagePack;

namespace Network;

[MessagePackObject]
public class PingRequest
{
    [Key(0)] public object Reserved0 => 0;
    [Key(2)] public long TimestampMs { get; set; }
}
