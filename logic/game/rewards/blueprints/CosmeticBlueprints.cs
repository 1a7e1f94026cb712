/*
 * Turns recipes for item, pet and hero cosmetics into rewards with a single entry. The fixed
 * recipes carry an id and check it against the configuration, and draw nothing from chance. The
 * random ones hold no data of their own: they ask the player's collection for a cosmetic and
 * return null when it offers none.
 */
using MessagePack;

namespace GameLogic;

[UnionKey(10)]
[MessagePackObject]
public class RewardBlueprintFixedItemCosmetic : RewardBlueprint
{
    [Key(0)] public string ItemCosmeticId { get; set; }

    /// <summary>
    /// IsValid is inherited and rests on this lookup alone, so an id without a cosmetic is never
    /// valid.
    /// </summary>
    public override bool IsKnown(StaticConfiguration sc, DynamicConfiguration dc) => sc.ItemDatabase.GetCosmetic(ItemCosmeticId) != null;

    public override Reward Instantiate(Player player, StaticConfiguration sc, DynamicConfiguration dc, IRandom rand) =>
        Of(RewardFactory.CreateItemCosmeticRewardEntry(ItemCosmeticId, ""));
}

[UnionKey(16)]
[MessagePackObject]
public class RewardBlueprintFixedPetCosmetic : RewardBlueprint
{
    [Key(0)] public string PetCosmeticId { get; set; }

    public override bool IsKnown(StaticConfiguration sc, DynamicConfiguration dc) => sc.CharacterDatabase.GetCosmetic(PetCosmeticId) != null;

    public override Reward Instantiate(Player player, StaticConfiguration sc, DynamicConfiguration dc, IRandom rand) =>
        Of(RewardFactory.CreatePetCosmeticRewardEntry(PetCosmeticId, ""));
}

[UnionKey(18)]
[MessagePackObject]
public class RewardBlueprintFixedHeroCosmetic : RewardBlueprint
{
    [Key(0)] public HeroCosmeticId HeroCosmeticId { get; set; }

    public override bool IsKnown(StaticConfiguration sc, DynamicConfiguration dc) => ConfigHeroCosmetics.HeroCosmeticById.ContainsKey(HeroCosmeticId);
    /// <summary>
    /// None is refused before the lookup, so it stays invalid whatever the table holds.
    /// </summary>
    public override bool IsValid(StaticConfiguration sc, DynamicConfiguration dc) => HeroCosmeticId != HeroCosmeticId.None && IsKnown(sc, dc);

    public override Reward Instantiate(Player player, StaticConfiguration sc, DynamicConfiguration dc, IRandom rand) =>
        Of(RewardFactory.CreateHeroCosmeticRewardEntry(HeroCosmeticId, ""));
}

[UnionKey(21)]
[MessagePackObject]
public class RewardBlueprintRandomHeroCosmetic : RewardBlueprint
{
    /// <summary>
    /// The hero choice reports "nothing left" as None, unlike the item and pet choices below, which
    /// use null. The pattern lets an id through only if it differs from None.
    /// </summary>
    public override Reward Instantiate(Player player, StaticConfiguration sc, DynamicConfiguration dc, IRandom rand) =>
        player.HeroCosmetics.GetRandomBalancedHeroCosmetic(dc, rand) is not HeroCosmeticId.None and var id
            ? Of(RewardFactory.CreateHeroCosmeticRewardEntry(id, "cosmeticgacha")) : null;
}

[UnionKey(22)]
[MessagePackObject]
public class RewardBlueprintRandomItemCosmetic : RewardBlueprint
{
    /// <summary>
    /// Items are looked up in the active hero's inventory, so the result can depend on which hero
    /// is active. A null id gives a null reward.
    /// </summary>
    public override Reward Instantiate(Player player, StaticConfiguration sc, DynamicConfiguration dc, IRandom rand) =>
        player.Characters.ActiveCharacter.ItemInventory.GetRandomBalancedItemCosmetic(dc, sc, rand) is { } id
            ? Of(RewardFactory.CreateItemCosmeticRewardEntry(id, "cosmeticgacha")) : null;
}

[UnionKey(23)]
[MessagePackObject]
public class RewardBlueprintRandomPetCosmetic : RewardBlueprint
{
    /// <summary>
    /// Pets belong to the player as a whole, so the active hero plays no part here.
    /// </summary>
    public override Reward Instantiate(Player player, StaticConfiguration sc, DynamicConfiguration dc, IRandom rand) =>
        player.Pets.GetRandomBalancedPetCosmetic(dc, rand) is { } id ? Of(RewardFactory.CreatePetCosmeticRewardEntry(id, "cosmeticgacha")) : null;
}
