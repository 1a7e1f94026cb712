/*
 * Carries the number of the command that is acknowledged.
 */
using MessagePack;

namespace Network;

[MessagePackObject]
public class CommandAckMessage
{
    [Key(0)] public int CommandNumber { get; set; }
}
