using MessagePack;

namespace GameLogic;

[MessagePackObject]
public class TournamentScore
{
    [Key(0)] public int HighestNode { get; set; }
}
