/*
 * Asks the server for one board; Board.Ask fills it in after clearing the cached board, and
 * LeaderboardNumber stays null for tournaments.
 */
using MessagePack;

namespace Network.Requests.Leaderboard;

[Message(QueltBinaryProtocol.ClientToServer.GetLeaderboardRequest)]
[MessagePackObject]
public class GetLeaderboardRequest : IQueltBinaryMessage
{
    [Key(0)] public LeaderboardLevel LeaderboardLevel { get; set; }
    [Key(1)] public LeaderboardType LeaderboardType { get; set; }
    [Key(2)] public int? Top { get; set; }
    [Key(3)] public int? LeaderboardNumber { get; set; }
    [Key(4)] public string LeaderboardID { get; set; }
}
