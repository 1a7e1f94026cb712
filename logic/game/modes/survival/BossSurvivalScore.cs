/*
 * Compares damage first and waves only when damage is equal. The better score is the greater, so
 * an ascending sort puts it last.
 */
using MessagePack;

namespace GameLogic;

[MessagePackObject]
public class BossSurvivalScore : IScore, IComparable<BossSurvivalScore>
{
    [Key(0)] public int HighestWave { get; set; }
    [Key(1)] public double HighestDamage { get; set; }

    public int CompareTo(BossSurvivalScore other) => (HighestDamage, HighestWave).CompareTo((other.HighestDamage, other.HighestWave));
    LeaderboardEntry IScore.ShowIn(LeaderboardEntry entry) => entry with { Score = HighestWave, Damage = HighestDamage };
}
