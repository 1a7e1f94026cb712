namespace App;

/// <summary>Short forms in which the configuration writes its tables.</summary>
static class ConfigValues
{
    public static KeyValuePair<ResourceType, long> Price(ResourceType type, long amount) => new(type, amount);

    public static SegmentCurveInt Curve(params (int X, int Y)[] points) =>
        new() { Points = [.. points.Select(point => new KeyValuePair<int, int>(point.X, point.Y))] };

    public static StepCurveInt Steps(params (int Position, int Increment)[] slopes) =>
        new() { SlopesList = [.. slopes.Select(slope => new StepCurveIntSlope { Position = slope.Position, Increment = slope.Increment })] };

    public static LootTable<T> Weighted<T>(params (T Value, int Weight)[] entries) =>
        new() { Entries = [.. entries.Select(entry => new LootTableEntry<T> { Value = entry.Value, Weight = entry.Weight })] };

    public static LootTable<T> Only<T>(T value, int weight = 1) => Weighted((value, weight));

    public static SpriteAtlasEntry MenuSprite(string sprite) => new("Menu", sprite);
}

/// <summary>Short forms of the rewards that the configuration hands out.</summary>
static class Give
{
    public static RewardBlueprint Gems(long amount) => Resource(ShopCardConfigResourceType.Gem, amount);
    public static RewardBlueprint Keys(long amount) => Resource(ShopCardConfigResourceType.Key, amount);
    public static RewardBlueprint Tokens(long amount) => Resource(ShopCardConfigResourceType.Token, amount);

    /// <summary>Stones of the tiers 1 to 7.</summary>
    public static RewardBlueprint PowerStones(int tier, long amount = 1) =>
        Resource(ShopCardConfigResourceType.PowerStone1 + tier - 1, amount);

    public static RewardBlueprint Resource(ShopCardConfigResourceType type, long amount) =>
        new RewardBlueprintFixedResource { ResourceType = type, Amount = amount };

    /// <summary>An amount that grows with the hero, in ten-thousandths of the standard value at its power.</summary>
    public static RewardBlueprint Scaled(ShopCardConfigResourceType type, int multiplier, int roundTo = 0) =>
        new RewardBlueprintDynamicResource { ResourceType = type, RewardMultiplier = multiplier, RoundToGranularity = roundTo };

    public static RewardBlueprint Bundle(ShopCardConfigResourceType type, ResourceBundleSize size) =>
        new RewardBlueprintDynamicResource { ResourceType = type, Size = size };

    public static RewardBlueprint Chest(ChestType type) => new RewardBlueprintChest { ChestType = type };
    public static RewardBlueprint Boost(BoostType type) => new RewardBlueprintFixedBoost { BoostType = type };
    public static RewardBlueprint Item(string id) => new RewardBlueprintFixedItem { ItemId = id };
    public static RewardBlueprint ItemCosmetic(string id) => new RewardBlueprintFixedItemCosmetic { ItemCosmeticId = id };

    public static RewardBlueprint RandomItem(ItemRarity rarity) =>
        new RewardBlueprintRandomItem { FixedMinRarity = rarity, FixedMaxRarity = rarity };

    public static RewardBlueprint SkillCards(int amount, PreferredCardOwnershipType ownership) =>
        new RewardBlueprintRandomSkill { Amount = new(amount, amount), PreferredPlayerOwnership = ownership };

    public static RewardBlueprint TalentCards(int amount, PreferredCardOwnershipType ownership) =>
        new RewardBlueprintRandomTalent { Amount = new(amount, amount), PreferredPlayerOwnership = ownership };

    public static RewardBlueprint PetCards(int amount, PreferredCardOwnershipType ownership) =>
        new RewardBlueprintRandomPet { Amount = new(amount, amount), PreferredPlayerOwnership = ownership };

    /// <summary>A roll of the table that belongs to the source.</summary>
    public static RewardBlueprint Roll(RewardSourceType source, bool premium = false) =>
        new RewardBlueprintRandom { Source = source, IsPremium = premium };
}
