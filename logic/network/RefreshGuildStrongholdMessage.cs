/*
 * Serialises a stronghold state together with a millisecond timestamp.
 */
using MessagePack;

namespace Network;

[MessagePackObject]
public class RefreshGuildStrongholdMessage
{
    [Key(0)] public StrongholdServerState StrongholdState { get; set; }
    [Key(1)] public long TimestampMs { get; set; }
}
