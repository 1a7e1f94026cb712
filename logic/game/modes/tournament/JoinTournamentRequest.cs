/*
 * Message from client to server that asks to join a tournament and carries a LinkId.
 */
using MessagePack;

namespace Network;

[Message(QueltBinaryProtocol.ClientToServer.JoinTournamentRequest)]
[MessagePackObject]
public class JoinTournamentRequest : IQueltBinaryMessage
{
    [Key(0)] public Guid LinkId { get; set; }
}
