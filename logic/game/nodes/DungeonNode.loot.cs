namespace GameLogic;

/// <summary>What bosses leave at a place.</summary>
partial class DungeonNode
{
    public virtual ResourceType GetShardType(IRandom rand) => FarmDungeonParameters?.ResourceType ?? DynamicConfiguration.Resources.GetRandomShard(rand);

    /// <summary>Items that are found here sooner than elsewhere.</summary>
    public virtual List<string> GetFeaturedItems() => [];
}

partial class CampaignDungeonNode
{
    public override ResourceType GetShardType(IRandom rand) => FarmDungeonParameters?.ResourceType ?? Template.Act.ShardTypeLootTable.Roll(rand).Value;

    /// <summary>One that the first victory brings for certain is not promised as well.</summary>
    public override List<string> GetFeaturedItems()
    {
        var items = new List<string>(Template.FeaturedItems ?? []);
        if (!RiggedItemRewardsCollected.Contains(Template.RiggedItemRewardOnFirstCompletion)) items.Remove(Template.RiggedItemRewardOnFirstCompletion);
        return items;
    }
}
