/*
 * Wraps one server-initiated command as the single slot of a message.
 */
using MessagePack;

namespace Network;

[MessagePackObject]
public class ServerInitiatedCommandAddedMessage
{
    [Key(0)] public ServerInitiatedPlayerCommand Command { get; set; }
}
