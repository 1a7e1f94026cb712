/*
 * Keeps the outcome of one finished tournament, to be counted by rank or node.
 */
using MessagePack;

namespace GameLogic;

[MessagePackObject]
public class TournamentFinish
{
    [Key(0)] public int Rank { get; set; }
    [Key(1)] public int HighestNode { get; set; }
    [Key(2)] public int TournamentNumber { get; set; }
    [Key(3)] public string TournamentId { get; set; }
}
