namespace GameLogic;

/// <summary>What a mode ranks its players by. Each knows where a line of a board shows it.</summary>
public interface IScore
{
    LeaderboardEntry ShowIn(LeaderboardEntry entry);
}
