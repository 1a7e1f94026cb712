using MessagePack;

namespace GameLogic;

[MessagePackObject]
public class Tournaments
{
    [Key(0)] public bool Unlocked { get; set; }
    [Key(1)] public TournamentInstance CurrentTournamentInstance { get; set; }
    [Key(2)] public List<TournamentFinish> TournamentFinishData { get; set; } = [];
    [Key(3)] public long NumNodeCompletions { get; set; }
    [Key(4)] public Dictionary<ItemRarity, int> HighestNodeCompletedWithOnlyItemItemRarity { get; set; } = [];

    public int CountCompletions(int minNodeNumber) => TournamentFinishData.Count(finish => finish.HighestNode >= minNodeNumber);
    public int CountTopLeaderboardRankings(int rankThreshold) => TournamentFinishData.Count(finish => finish.Rank <= rankThreshold);
}
