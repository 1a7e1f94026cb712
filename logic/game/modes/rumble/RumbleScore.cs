/*
 * Ranks players by fame alone; the victories are carried along but alter neither the order nor the
 * score shown.
 */
using MessagePack;

namespace GameLogic;

[MessagePackObject]
public class RumbleScore : IScore, IComparable<RumbleScore>
{
    [Key(0)] public int Fame { get; set; }
    [Key(1)] public int Victories { get; set; }

    public int CompareTo(RumbleScore other) => Fame.CompareTo(other.Fame);
    LeaderboardEntry IScore.ShowIn(LeaderboardEntry entry) => entry with { Score = Fame };
}
