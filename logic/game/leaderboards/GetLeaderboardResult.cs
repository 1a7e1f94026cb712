/*
 * Gives the boards of all modes one shape: a subclass holds lines typed by its score, and the
 * shared Show converts them in the order received, leaving out null lines and lines without a
 * score.
 */
using MessagePack;

namespace Network;

[Message(QueltBinaryProtocol.ServerToClient.GetLeaderboardResult)]
public abstract class GetLeaderboardResult : UnionBase, IQueltBinaryMessage
{
    [Key(0)] public string LeaderboardId { get; set; }

    public abstract LeaderboardType Type { get; }
    public abstract List<LeaderboardEntry> Show();

    /// <summary>An empty board may travel as nothing.</summary>
    private protected static List<LeaderboardEntry> Show<S>(List<LeaderboardEntry<S>>? lines) =>
        [.. (lines ?? []).Where(static line => line is { Score: not null }).Select(static line => line.Show())];
}
