using MessagePack;

namespace GameLogic;

[MessagePackObject]
public class StrongholdScore
{
    [Key(0)] public int HighestNode { get; set; }
    [Key(1)] public int Contributions { get; set; }
    [Key(2)] public int? GuildPlayerCount { get; set; }
}
