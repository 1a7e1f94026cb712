/*
 * Gives chat messages their number and time, under keys 0 and 1.
 */
using MessagePack;

namespace Network;

public abstract class ChatMessage : UnionBase
{
    [Key(0)] public int SequenceNumber { get; set; }
    [Key(1)] public long Timestamp { get; set; }
}
