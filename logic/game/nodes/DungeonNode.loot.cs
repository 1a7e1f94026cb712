namespace GameLogic;

/// <summary>What bosses leave at a place.</summary>
partial class DungeonNode
{
    public virtual ResourceType GetShardType(IRandom rand) => FarmDungeonParameters?.ResourceType ?? DynamicConfiguration.Resources.GetRandomShard(rand);

    /// <summary>Items that are found here sooner than elsewhere.</summary>
    public virtual List<string> GetFeaturedItems() => [];

    /// <summary>The first victory brings it for certain.</summary>
    public virtual string? PromisedItem => null;

    /// <summary>What one comes here for.</summary>
    public virtual ResourceType Prize => ResourceType.Coin;
    public virtual int BossItemCount => 2;

    /// <summary>Whether bosses have more than a few items.</summary>
    public virtual bool HasTreasures => true;

    /// <summary>Whether one grows and becomes rich here.</summary>
    public virtual bool PaysXpAndCoins => true;

    /// <summary>Null where such items are as rare as anywhere.</summary>
    public virtual int? GetAncientDropRate(DynamicConfiguration dc) => null;
}

partial class CampaignDungeonNode
{
    public override ResourceType GetShardType(IRandom rand) => FarmDungeonParameters?.ResourceType ?? Template.Act.ShardTypeLootTable.Roll(rand).Value;

    /// <summary>One that the first victory brings for certain is not promised as well.</summary>
    public override List<string> GetFeaturedItems()
    {
        var items = (Template.FeaturedItems ?? []).FindAll(StaticConfiguration.ItemDatabase.HasEntry);
        if (!RiggedItemRewardsCollected.Contains(PromisedItem)) items.Remove(PromisedItem);
        return items;
    }

    public override string? PromisedItem => StaticConfiguration.ItemDatabase.FindEntry(Template.RiggedItemRewardOnFirstCompletion)?.Id;
    public override int BossItemCount => Template.Act.BossItemRewardCount;

    /// <summary>Deeper in the campaign more of what bosses leave is ancient.</summary>
    public override int? GetAncientDropRate(DynamicConfiguration dc)
    {
        var (act, rates) = (Udi.ReturnCampaignAct(NodeId), dc.Loot.AncientDropRateSilverChests);
        return rates.Keys.Where(from => from <= act).OrderDescending().Select(from => (int?)rates[from]).FirstOrDefault();
    }
}
