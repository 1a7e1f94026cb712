using MessagePack;

namespace Network;

[Message(QueltBinaryProtocol.ServerToClient.GetLeaderboardResult)]
public abstract class GetLeaderboardResult : UnionBase, IQueltBinaryMessage
{
    [Key(0)] public string LeaderboardId { get; set; }
}
