using MessagePack;

namespace GameLogic;

[MessagePackObject]
public struct BadlandsScore
{
    [Key(0)] public int Score;
    [Key(1)] public int? GuildPlayerCount;
}
