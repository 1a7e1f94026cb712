/*
 * Puts timestamp, sequence number and source at keys 0 to 2, so subclasses number on from 3.
 */
using MessagePack;

namespace GameLogic;

public abstract class CmdAbstractBaseClass : UnionBase
{
    [Key(0)] public long Timestamp { get; set; }
    [Key(1)] public int SequenceNumber { get; set; }
    [Key(2)] public CommandSource Source { get; set; }
}
