namespace View;

/// <summary>How much more a farm of the campaign pays now, and for how long.</summary>
readonly record struct FarmBonus(int Percent, long SecondsLeft)
{
    public static FarmBonus Of(DungeonNode node)
    {
        var (bonus, now) = (App.Binder.DynamicConfig.Loot.FarmResourceMultipliers, App.Binder.Time.ServerSynchronizedTime);
        return node.GetNodeType() == DungeonNodeType.FarmCoins
            ? new(bonus.FarmNodeCoinsGetMultiplier(now), bonus.FarmNodeCoinsGetSecondsRemaining(now))
            : new(bonus.FarmNodeShardsGetMultiplier(now), bonus.FarmNodeShardsGetSecondsRemaining(now));
    }
}
