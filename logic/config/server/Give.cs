/*
 * Builds reward blueprints, either from code through the short factory methods or from a line of
 * content text through Parse. Parse splits the line into words, picks an arm by the first word and
 * the word count, converts the arguments with As, and mostly ends in the same factories. The plain
 * currencies all pass through Resource. Nothing is granted or rolled here: each call only returns
 * a new description, and the class keeps no state.
 */
namespace App;

/// <summary>The words for rewards, in code and in content/Rewards: "Gems 25" is Give.Gems(25).</summary>
static class Give
{
    public static RewardBlueprint Gems(long amount) => Resource(ShopCardConfigResourceType.Gem, amount);
    public static RewardBlueprint Keys(long amount) => Resource(ShopCardConfigResourceType.Key, amount);
    public static RewardBlueprint Tokens(long amount) => Resource(ShopCardConfigResourceType.Token, amount);

    /// <summary>Stones of the tiers 1 to 7.</summary>
    public static RewardBlueprint PowerStones(int tier, long amount = 1) =>
        Resource(ShopCardConfigResourceType.PowerStone1 + tier - 1, amount);

    /// <summary>
    /// Sets a fixed Amount and leaves RandomAmount alone. PowerStones reaches its type by
    /// arithmetic, tier 3 being PowerStone1 + 2, so those enum values must stay consecutive.
    /// </summary>
    public static RewardBlueprint Resource(ShopCardConfigResourceType type, long amount) =>
        new RewardBlueprintFixedResource { ResourceType = type, Amount = amount };

    /// <summary>An amount that grows with the hero, in ten-thousandths of the standard value at its power.</summary>
    public static RewardBlueprint Scaled(ShopCardConfigResourceType type, int multiplier, int roundTo = 0) =>
        new RewardBlueprintDynamicResource { ResourceType = type, RewardMultiplier = multiplier, RoundToGranularity = roundTo };

    /// <summary>
    /// Uses the same blueprint class as Scaled, but fills in Size and no multiplier.
    /// </summary>
    public static RewardBlueprint Bundle(ShopCardConfigResourceType type, ResourceBundleSize size) =>
        new RewardBlueprintDynamicResource { ResourceType = type, Size = size };

    public static RewardBlueprint Chest(ChestType type) => new RewardBlueprintChest { ChestType = type };
    public static RewardBlueprint Boost(BoostType type) => new RewardBlueprintFixedBoost { BoostType = type };
    public static RewardBlueprint Item(string id) => new RewardBlueprintFixedItem { ItemId = id };
    public static RewardBlueprint ItemCosmetic(string id) => new RewardBlueprintFixedItemCosmetic { ItemCosmeticId = id };

    /// <summary>
    /// Equal bounds pin the rarity; the word RandomItemFrom in Parse sets the lower bound only.
    /// </summary>
    public static RewardBlueprint RandomItem(ItemRarity rarity) =>
        new RewardBlueprintRandomItem { FixedMinRarity = rarity, FixedMaxRarity = rarity };

    /// <summary>A roll of the table that belongs to the source.</summary>
    public static RewardBlueprint Roll(RewardSourceType source, bool premium = false) =>
        new RewardBlueprintRandom { Source = source, IsPremium = premium };

    /// <summary>
    /// Words are case-sensitive and parted by single spaces: "Gems  25" with two spaces gives three
    /// words, fits no arm and throws. An Item, ItemCosmetic, Pet or PetCosmetic whose id is not in
    /// its map fails the when clause and falls through to the same exception, so a misspelt id is
    /// caught while reading. "PowerStones 3" looks up the name PowerStone3 and gives one stone; a
    /// third word sets the amount. "Chest" alone means ChestType.NONE, and Roll accepts no third
    /// word but "premium".
    /// </summary>
    public static RewardBlueprint Parse(string text) => text.Split(' ') switch
    {
        ["Gems", var amount] => Gems(As<long>(amount)),
        ["Keys", var amount] => Keys(As<long>(amount)),
        ["Tokens", var amount] => Tokens(As<long>(amount)),
        ["PowerStones", var tier] => Resource(As<ShopCardConfigResourceType>($"PowerStone{tier}"), 1),
        ["PowerStones", var tier, var amount] => Resource(As<ShopCardConfigResourceType>($"PowerStone{tier}"), As<long>(amount)),
        ["Resource", var type, var amount] => Resource(As<ShopCardConfigResourceType>(type), As<long>(amount)),
        ["Scaled", var type, var multiplier] => Scaled(As<ShopCardConfigResourceType>(type), As<int>(multiplier)),
        ["Scaled", var type, var multiplier, var roundTo] => Scaled(As<ShopCardConfigResourceType>(type), As<int>(multiplier), As<int>(roundTo)),
        ["Bundle", var type, var size] => Bundle(As<ShopCardConfigResourceType>(type), As<ResourceBundleSize>(size)),
        ["Chest"] => Chest(ChestType.NONE),
        ["Chest", var type] => Chest(As<ChestType>(type)),
        ["Boost", var type] => Boost(As<BoostType>(type)),
        ["Item", var id] when ItemId.IdToNumberMap.ContainsKey(id) => Item(id),
        ["ItemCosmetic", var id] when ItemCosmeticId.IdToNumberMap.ContainsKey(id) => ItemCosmetic(id),
        ["Pet", var id, var cards] when PetCharacterId.IdToNumberMap.ContainsKey(id) => new RewardBlueprintFixedPet { PetCharacterId = id, Amount = As<int>(cards) },
        ["PetCosmetic", var id] when PetCosmeticId.IdToNumberMap.ContainsKey(id) => new RewardBlueprintFixedPetCosmetic { PetCosmeticId = id },
        ["RandomItem", var rarity] => RandomItem(As<ItemRarity>(rarity)),
        ["RandomItemFrom", var rarity] => new RewardBlueprintRandomItem { FixedMinRarity = As<ItemRarity>(rarity) },
        ["MintItem", var rarity, var type] => new RewardBlueprintRandomItem
        {
            FixedItemType = As<ItemType>(type), FixedMinRarity = As<ItemRarity>(rarity), FixedMaxRarity = As<ItemRarity>(rarity), GuaranteedMint = true,
        },
        ["RandomHeroCosmetic"] => new RewardBlueprintRandomHeroCosmetic(),
        ["RandomItemCosmetic"] => new RewardBlueprintRandomItemCosmetic(),
        ["RandomPetCosmetic"] => new RewardBlueprintRandomPetCosmetic(),
        ["SkillCards", var amount, .. var ownership] => Cards<RewardBlueprintRandomSkill>(amount, ownership),
        ["TalentCards", var amount, .. var ownership] => Cards<RewardBlueprintRandomTalent>(amount, ownership),
        ["PetCards", var amount, .. var ownership] => Cards<RewardBlueprintRandomPet>(amount, ownership),
        ["Roll", var source] => Roll(As<RewardSourceType>(source)),
        ["Roll", var source, "premium"] => Roll(As<RewardSourceType>(source), premium: true),
        _ => throw new InvalidValueException($"'{text}' is no reward"),
    };

    /// <summary>
    /// The words after the amount are joined again with spaces and parsed as one ownership value;
    /// with none of them the preference is Any. The new() constraint lets one method serve skill,
    /// talent and pet cards.
    /// </summary>
    static T Cards<T>(string amount, string[] ownership) where T : RewardBlueprintRandomCard, new() =>
        new() { Amount = As<MinMaxInt>(amount), PreferredPlayerOwnership = ownership is [] ? PreferredCardOwnershipType.Any : As<PreferredCardOwnershipType>(string.Join(' ', ownership)) };

    /// <summary>
    /// The cast unboxes, so for a value type ContentValue.Parse must return exactly T: a boxed int
    /// would not pass as a long.
    /// </summary>
    static T As<T>(string word) => (T)ContentValue.Parse(typeof(T), word);
}
