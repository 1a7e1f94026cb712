using MessagePack;

namespace GameLogic;

[UnionKey(61)]
[MessagePackObject]
public class CmdFlushHeroStatsCache : ClientInitiatedPlayerCommand
{
    [Key(6)] public HeroStats Cache { get; set; }
}
