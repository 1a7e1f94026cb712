/*
 * Asks to remove RemovedPlayerId; PlayerId comes from the base request.
 */
using MessagePack;

namespace Network;

[UnionKey(0)]
[MessagePackObject]
public class RemovePlayerFromGuildRequest : InternalGuildRequest
{
    [Key(3)] public Guid RemovedPlayerId { get; set; }
}
