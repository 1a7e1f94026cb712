using MessagePack;

namespace Network;

public abstract class GetLeaderboardResult : UnionBase
{
    [Key(0)] public string LeaderboardId { get; set; }
}
