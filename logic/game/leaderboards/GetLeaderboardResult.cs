using MessagePack;

namespace Network;

[Message(QueltBinaryProtocol.ServerToClient.GetLeaderboardResult)]
public abstract class GetLeaderboardResult : UnionBase, IQueltBinaryMessage
{
    [Key(0)] public string LeaderboardId { get; set; }

    public abstract LeaderboardType Type { get; }
    public abstract List<LeaderboardEntry> Show();
}
