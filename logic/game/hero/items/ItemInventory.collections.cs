/*
 * Answers what the hero has ever found and picks looks by chance, without changing any saved
 * state. Copies gained are kept per item id inside each collection, apart from the items now held,
 * so an id still counts when no copy is left. The static configuration supplies the items and
 * looks to go through, while the dynamic one shuts some of them out. Methods that take a list or
 * set add to what the caller passes and do not empty it first.
 */
namespace GameLogic;

/// <summary>What the hero has ever found, by collection, and the looks that it may give to its items.</summary>
partial class ItemInventory
{
    /// <summary>
    /// Flattens all collections into pairs of item id and copies gained.
    /// </summary>
    IEnumerable<KeyValuePair<string, int>> CollectedItems() => ItemCollections.Values.SelectMany(collection => collection.NumItemsCollected);

    public ItemCollectionInstance? GetItemCollectionInstance(ItemCollectionType type) => ItemCollections.GetValueOrDefault(type);

    /// <summary>Copies ever gained, also of what was sold.</summary>
    public int CountCollectedItems() => ItemCollections.Values.Sum(collection => collection.CountTotalCollected());

    /// <summary>Different items of the collection.</summary>
    public int CountCollectedItems(ItemCollectionType collectionType) => GetItemCollectionInstance(collectionType)?.NumItemsCollected.Count ?? 0;

    /// <summary>
    /// Looks only in the collection that the database names for this item. An unknown id, a
    /// collection not yet begun and a negative stored number all give 0.
    /// </summary>
    public int CountCollectedItems(string itemId)
    {
        if (ItemDatabase.FindEntry(itemId) is not { } item) return 0;

        var collection = GetItemCollectionInstance(item.ItemCollection);
        return Math.Max(collection?.NumItemsCollected.GetValueOrDefault(itemId) ?? 0, 0);
    }

    /// <summary>
    /// Adds up copies, not different items: two epics gained 3 and 1 times give 4.
    /// </summary>
    public int CountCollectedItems(ItemRarity itemRarity, StaticConfiguration sc) =>
        CollectedItems().Where(item => sc.ItemDatabase.GetItem(item.Key).Rarity == itemRarity).Sum(item => item.Value);
    public bool HasCollectedItem(string itemId) => CountCollectedItems(itemId) > 0;

    public int CountUnlockedItems(ItemType itemType, ElementType elementType, StaticConfiguration sc) =>
        CountUnlocked(sc, item => item.Type == itemType && item.Element == elementType);
    public int CountUnlockedItems(PerkType perkType, StaticConfiguration sc) => CountUnlocked(sc, item => item.Perks.HasPerk(perkType));
    public int CountUnlockedItems(ItemRarity itemRarity, StaticConfiguration sc) => CountUnlocked(sc, item => item.Rarity == itemRarity);

    /// <summary>
    /// Each collected id counts once, whatever its number of copies: two items gained 3 and 1 times
    /// give 2.
    /// </summary>
    int CountUnlocked(StaticConfiguration sc, Func<ItemTemplate, bool> counts) => CollectedItems().Count(item => counts(sc.ItemDatabase.GetItem(item.Key)));

    public void GetCollectedItems(StaticConfiguration sc, ItemType itemType, ItemRarity rarity, List<string> outList) =>
        outList.AddRange(sc.ItemDatabase.GetAllItems().Where(item => item.Rarity == rarity && item.Type == itemType && HasCollectedItem(item.Id)).Select(item => item.Id));

    /// <summary>
    /// The test for more than 0 keeps out a collection without items in the database, which would
    /// otherwise pass as complete with 0 of 0. With 8 items in the database, 8 or more different
    /// ids complete it.
    /// </summary>
    public void GetItemCollectionsCompleted(StaticConfiguration sc, List<ItemCollectionType> outList) =>
        outList.AddRange(Enum.GetValues<ItemCollectionType>().Where(type =>
            type != ItemCollectionType.NONE && sc.ItemDatabase.CountItemsInCollection(type) is > 0 and var count && CountCollectedItems(type) >= count));

    /// <summary>The hero has had everything that the chest may hold.</summary>
    public bool HasChestCollectionComplete(DynamicConfiguration dc, StaticConfiguration sc, GachaConfig gacha) =>
        gacha.RewardBlueprint.GetPotentialItemsDisclosure(dc, sc) is not { } inside
        || inside.TrueForAll(item => item.Kind == "item_cosmetic" ? IsCosmeticUnlocked(item.Id) : HasCollectedItem(item.Id));

    /// <summary>What chance may drop: items that the campaign has unlocked, the hero has found before, or that need neither.</summary>
    public void GetAllowedItemsForRandomDrop(Player player, DynamicConfiguration dc, StaticConfiguration sc, HashSet<string> output)
    {
        // Without an accessible act this is 0, so the range from 1 to act is empty and the
        // campaign unlocks nothing.
        var act = player.CampaignV2.GetHighestAccessibleAct(1)?.ActId.Number ?? 0;
        // Acts add up: at act 3 the lists of acts 1, 2 and 3 are joined.
        var unlocked = dc.Loot.ItemsUnlockedByCampaignAct.Where(entry => entry.Key >= 1 && entry.Key <= act).SelectMany(entry => entry.Value).ToHashSet();
        foreach (var item in sc.ItemDatabase.GetAllItems())
        {
            // Comes before the other tests, so that neither the campaign nor an earlier find lets
            // such an item in.
            if (dc.KillSwitches.IsItemDisabled(item.Id) || dc.Loot.FeaturedExclusiveItemIds.Contains(item.Id)) continue;

            // An item unlocked by the campaign passes at once; for others the configuration of
            // their collection decides whether they must have been found.
            var mustBeKnown = !unlocked.Contains(item.Id) && dc.Items.GetItemCollectionConfig(item.ItemCollection).RequireAsCollectedForRandomDrop;
            if (!mustBeKnown || HasCollectedItem(item.Id)) output.Add(item.Id);
        }
    }

    public bool IsCosmeticUnlocked(string id) => ItemDatabase.DefaultItemCosmetics.Contains(id) || UnlockedNonDefaultItemCosmetics.Contains(id);
    /// <summary>
    /// Reads the saved set alone, so default looks add nothing unless they are stored there. A
    /// source without looks gives 0.
    /// </summary>
    public int CountUnlockedCosmeticsFromSource(string source) =>
        ItemDatabase.GetCosmeticsFromSource(source)?.Count(cosmetic => UnlockedNonDefaultItemCosmetics.Contains(cosmetic.Id)) ?? 0;

    public string GetRandomItemCosmetic(DynamicConfiguration dc, StaticConfiguration sc, IRandom rand) => PickCosmetic(dc, sc, rand, _ => true);
    public string GetRandomLockedItemCosmetic(DynamicConfiguration dc, StaticConfiguration sc, IRandom rand) =>
        PickCosmetic(dc, sc, rand, cosmetic => !IsCosmeticUnlocked(cosmetic.Id));

    /// <summary>A new look while there is any, else one that the hero has.</summary>
    public string GetRandomBalancedItemCosmetic(DynamicConfiguration dc, StaticConfiguration sc, IRandom rand) =>
        GetRandomLockedItemCosmetic(dc, sc, rand) ?? GetRandomItemCosmetic(dc, sc, rand);

    /// <summary>
    /// A look is left out if it is a default one, if it or its item is disabled, or if it is not in
    /// the random pool; isWanted narrows the rest. When nothing is picked the id is null, and
    /// GetRandomBalancedItemCosmetic needs that null to fall back on looks already owned.
    /// </summary>
    static string PickCosmetic(DynamicConfiguration dc, StaticConfiguration sc, IRandom rand, Func<ItemCosmetic, bool> isWanted)
    {
        var candidates = sc.ItemDatabase.GetAllCosmetics().FindAll(cosmetic => !cosmetic.IsDefaultCosmetic && !cosmetic.Item.IsDisabled(dc)
            && !cosmetic.IsDisabled(dc) && cosmetic.IsIncludedInRandomPool(dc) && isWanted(cosmetic));
        return LangUtil.TryGetRandomValueFromList(candidates, rand)?.Id;
    }
}
