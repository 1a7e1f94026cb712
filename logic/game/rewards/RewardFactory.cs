/*
 * Builds rewards in two layers: small methods turn a typed id and an amount into a RewardEntry
 * through Entry, and others wrap an entry in a Reward with a chest and a source.
 * InstantiateMultipleBlueprints instead lets blueprints make their own rewards and pours the
 * contents into one. Convert maps the shop's resource types to the game's and rolls for a shard
 * that the shop leaves open. The class keeps no state: chance comes from the rand passed in, so
 * changing the order of rolls changes what later rolls give.
 */
namespace GameLogic;

/// <summary>Makes rewards and their entries.</summary>
public static class RewardFactory
{
    /// <summary>
    /// ShardRandom is settled here: the entry gets the type that the loot table rolled. Any other
    /// type goes in unchanged and draws nothing from rand.
    /// </summary>
    public static RewardEntry CreateResourceRewardEntry(ResourceType type, long amount, DynamicConfiguration dc, IRandom rand) =>
        Entry(RewardCategory.Resource, type == ResourceType.ShardRandom ? dc.Loot.ShardRandomLootTable.Roll(rand).Value : type, amount);

    public static RewardEntry CreateSkillRewardEntry(SkillType type, long amount) => Entry(RewardCategory.Skill, type, amount);
    public static RewardEntry CreateTalentRewardEntry(TalentType type, long amount) => Entry(RewardCategory.Talent, type, amount);
    public static RewardEntry CreatePetRewardEntry(string petCharacterId, long amount) => Entry(RewardCategory.Pet, petCharacterId, amount);
    /// <summary>
    /// No amount is passed, so Entry's default of 1 applies.
    /// </summary>
    public static RewardEntry CreateBoostRewardEntry(BoostType type) => Entry(RewardCategory.Boost, type);
    public static RewardEntry CreateTowerAbilityRewardEntry(TowerAbilityType type) => Entry(RewardCategory.TowerAbility, type);
    /// <summary>
    /// The amount 1 is spelled out only because the source comes after it in Entry's parameters.
    /// </summary>
    public static RewardEntry CreateHeroCosmeticRewardEntry(HeroCosmeticId id, string source) => Entry(RewardCategory.HeroCosmetic, id, 1, source);
    public static RewardEntry CreateItemCosmeticRewardEntry(string id, string source) => Entry(RewardCategory.ItemCosmetic, id, 1, source);
    public static RewardEntry CreatePetCosmeticRewardEntry(string id, string source) => Entry(RewardCategory.PetCosmetic, id, 1, source);

    /// <summary>
    /// Ids of all kinds are kept as text, and an enum becomes its member name. Renaming a member
    /// therefore changes the id of new entries, and entries stored under the old name no longer
    /// match. A null id throws here.
    /// </summary>
    static RewardEntry Entry(RewardCategory category, object id, long amount = 1, string? source = null) =>
        new() { Category = category, Id = id.ToString(), Amount = amount, SourceForTracking = source };

    /// <summary>
    /// Both shorter overloads end in the one that takes a chest, with ChestType.NONE for a reward
    /// without one.
    /// </summary>
    public static Reward CreateResourceReward(ResourceType type, long amount, DynamicConfiguration dc, IRandom rand) =>
        CreateResourceReward(ChestType.NONE, type, amount, RewardSourceType.UNSPECIFIED, dc, rand);
    public static Reward CreateResourceReward(ResourceType type, long amount, RewardSourceType source, DynamicConfiguration dc, IRandom rand) =>
        CreateResourceReward(ChestType.NONE, type, amount, source, dc, rand);
    public static Reward CreateResourceReward(ChestType chest, ResourceType type, long amount, RewardSourceType source, DynamicConfiguration dc, IRandom rand) =>
        new() { Chest = chest, Source = source, Contents = [CreateResourceRewardEntry(type, amount, dc, rand)] };

    /// <summary>All in one reward, in the last chest among them. Amounts of the same resource are added up.</summary>
    public static Reward InstantiateMultipleBlueprints(
        List<RewardBlueprint> blueprints, RewardSourceType source, Player player, DynamicConfiguration dc, StaticConfiguration sc, IRandom rand)
    {
        // Only contents and chest are taken over from the single rewards; the source is the
        // caller's. If no blueprint yields anything, the result is an empty reward, not null.
        var joined = new Reward { Source = source };
        foreach (var blueprint in PromotionValidator.FindKnown(blueprints, sc, dc))
        {
            // A blueprint may yield nothing for this player, and is then passed over without
            // ending the loop.
            if (blueprint.Instantiate(player, sc, dc, rand) is not { } reward) continue;

            joined.Contents.AddRange(reward.Contents);
            // NONE never replaces a chest found earlier, so a blueprint without a chest can stand
            // anywhere in the list.
            if (reward.Chest != ChestType.NONE) joined.Chest = reward.Chest;
        }
        // Must come after the loop, since amounts from different blueprints can only be added up
        // once they are all in one list.
        joined.Flatten();
        return joined;
    }

    /// <summary>What the player gets when the shop says it. An unnamed shard is one that he probably lacks.</summary>
    public static ResourceType Convert(ShopCardConfigResourceType type, Player player, DynamicConfiguration dc, IRandom rand) => type switch
    {
        ShopCardConfigResourceType.Gem => ResourceType.Gem,
        ShopCardConfigResourceType.Coin => ResourceType.Coin,
        ShopCardConfigResourceType.Key => ResourceType.Key,
        ShopCardConfigResourceType.RandomShard or ShopCardConfigResourceType.MysteryShard => RollLeastOwnedShard(player, dc, rand),
        ShopCardConfigResourceType.ShardFire => ResourceType.ShardFire,
        ShopCardConfigResourceType.ShardFrost => ResourceType.ShardFrost,
        ShopCardConfigResourceType.ShardPhysical or ShopCardConfigResourceType.ShardAll => ResourceType.ShardPhysical,
        ShopCardConfigResourceType.ShardVoid => ResourceType.ShardVoid,
        ShopCardConfigResourceType.Token => ResourceType.Token,
        >= ShopCardConfigResourceType.TournamentChip and <= ShopCardConfigResourceType.ItemBBat => (ResourceType)type,
        _ => ResourceType.NONE,
    };

    static ResourceType RollLeastOwnedShard(Player player, DynamicConfiguration dc, IRandom rand)
    {
        ResourceType[] shards = [ResourceType.ShardFrost, ResourceType.ShardFire, ResourceType.ShardVoid, ResourceType.ShardPhysical];
        var favoured = 1;
        while (favoured < shards.Length && player.Resources.GetResourceAmount(shards[favoured]) <= player.Resources.GetResourceAmount(shards[favoured - 1])) favoured++;

        var table = new LootTable<ResourceType>();
        // The favoured shards share one bundle of weight, and each of the others gets 100. With a
        // LeastOwnedShardBundleWeight of 3 and two favoured, each of these gets 3 * 100 / 2 = 150.
        // Multiplying before dividing keeps the share precise.
        for (var i = 0; i < shards.Length; i++)
            table.Entries.Add(new() { Value = shards[i], Weight = i < favoured ? dc.Resources.LeastOwnedShardBundleWeight * 100 / favoured : 100 });
        var type = table.Roll(rand).Value;
        // The check spares the work of serializing counts and table when debug messages are not
        // logged.
        if (CentralLogger.ShouldLog(ClientLogLevel.Debug))
            Binder.Log.Debug($"ShardCounts: {JsonUtils.SerializeForDebugLog(shards.Select(player.Resources.GetResourceAmount))} \nLootTable: {JsonUtils.SerializeForDebugLog(table)} \nRandomized type: {type}");
        return type;
    }
}
