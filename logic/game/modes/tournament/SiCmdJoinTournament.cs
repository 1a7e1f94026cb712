using MessagePack;

namespace GameLogic;

[UnionKey(6)]
[MessagePackObject]
public class SiCmdJoinTournament : ServerInitiatedPlayerCommand
{
    [Key(8)] public TournamentInstance TournamentInstance { get; set; }
    [Key(9)] public TournamentLeaderboardResult TournamentLeaderboardResult { get; set; }
}
