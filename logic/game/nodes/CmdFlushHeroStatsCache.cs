using MessagePack;

namespace GameLogic;

/// <summary>Adds what the hero did since the last time.</summary>
[UnionKey(61)]
[MessagePackObject]
public class CmdFlushHeroStatsCache : ClientInitiatedPlayerCommand
{
    [Key(6)] public HeroStats Cache { get; set; }

    protected override object InternalMutate()
    {
        if (Cache != null) Player.GetHeroStats().Combine(Cache, Dc);
        return null;
    }
}
