/*
 * Keeps the hero's items in two places, the slots for what is worn and a list for the rest, beside
 * saved ids of looks, charms and featured loot. Lookups and counts run over EquippedItems,
 * ItemInstances or both through AllItems, so the choice of source decides whether worn items take
 * part. The base class reaches the worn items through MemberCount and Member. Callers name an item
 * by index, which GetInstance resolves and FindFault checks. Inject passes the configurations on
 * to the items.
 */
using MessagePack;

namespace GameLogic;

/// <summary>Everything that a hero wears, carries and has collected. Only what is worn makes the hero stronger.</summary>
[MessagePackObject]
public partial class ItemInventory : StatModifierGroup
{
    public ItemInventory() { }
    /// <summary>
    /// Goes through CopyFrom, so the new inventory has slots, items and lists of its own.
    /// </summary>
    public ItemInventory(ItemInventory another, bool onlyEquipped) => CopyFrom(another, onlyEquipped);

    /// <summary>Items that are not worn, oldest first. Screens and commands name them by their place here.</summary>
    [Key(0)] public List<ItemInstance> ItemInstances { get; set; } = [];
    /// <summary>
    /// An empty slot stays in the list with a null item, so indexes do not shift when something is
    /// taken off. The key numbers are positions in the serialized data and must stay with their
    /// members.
    /// </summary>
    [Key(1)] public List<ItemSlot> ItemSlots { get; set; } = [];
    [Key(2)] public Dictionary<ItemCollectionType, ItemCollectionInstance> ItemCollections { get; set; } = [];
    [Key(3)] public HashSet<string> UnlockedNonDefaultItemCosmetics { get; set; } = [];
    [Key(4)] public List<string> UniversallyFeaturedItemIds { get; set; } = [];
    /// <summary>
    /// This list and the ancient one are filled separately, but CanCharm holds each to the same
    /// limit.
    /// </summary>
    [Key(5)] public List<string> LuckyCharmedItemIds { get; set; } = [];
    [Key(6)] public List<string> AncientLuckyCharmedItemIds { get; set; } = [];

    /// <summary>
    /// Has no key; it is set by Inject or taken over in CopyFrom.
    /// </summary>
    public ItemDatabase ItemDatabase { get; private set; }

    /// <summary>
    /// Replaces everything held here. Slots, items and collections are copied one by one and the id
    /// lists are built anew, so adding to one inventory's lists leaves the other's alone; only the
    /// database is shared. With onlyEquipped the copy knows nothing of collections, looks or
    /// charms, so questions about them find nothing saved.
    /// </summary>
    public void CopyFrom(ItemInventory another, bool onlyEquipped)
    {
        ItemSlots = another.ItemSlots.ConvertAll(slot => new ItemSlot(slot));
        ItemInstances = onlyEquipped ? [] : another.ItemInstances.ConvertAll(item => new ItemInstance(item));
        ItemCollections = onlyEquipped ? [] : another.ItemCollections.ToDictionary(entry => entry.Key, entry => new ItemCollectionInstance(entry.Value));
        UnlockedNonDefaultItemCosmetics = onlyEquipped ? [] : [.. another.UnlockedNonDefaultItemCosmetics];
        UniversallyFeaturedItemIds = onlyEquipped ? [] : [.. another.UniversallyFeaturedItemIds];
        LuckyCharmedItemIds = onlyEquipped ? [] : [.. another.LuckyCharmedItemIds];
        AncientLuckyCharmedItemIds = onlyEquipped ? [] : [.. another.AncientLuckyCharmedItemIds];
        ItemDatabase = another.ItemDatabase;
    }

    /// <summary>
    /// Reaches only the items that are present at the time of the call, worn and carried.
    /// </summary>
    public void Inject(StaticConfiguration sc, DynamicConfiguration dc)
    {
        ItemDatabase = sc.ItemDatabase;
        foreach (var item in AllItems()) item.Inject(sc, dc);
    }

    /// <summary>
    /// Counts slots, not items, so Member gives null for an empty slot.
    /// </summary>
    protected override int MemberCount => ItemSlots.Count;
    protected override ICharacterStatModifier Member(int index) => ItemSlots[index].ItemInstance;

    /// <summary>What is worn comes first, so that it is found first.</summary>
    IEnumerable<ItemInstance> AllItems() => EquippedItems().Concat(ItemInstances);
    /// <summary>
    /// Keeps the order of the slots and skips the empty ones. It is evaluated while being read, so
    /// adding or removing slots inside a loop over it throws.
    /// </summary>
    IEnumerable<ItemInstance> EquippedItems() => ItemSlots.Where(slot => slot.ItemInstance != null).Select(slot => slot.ItemInstance);
    /// <summary>
    /// UNSPECIFIED works as a wildcard here and matches every item.
    /// </summary>
    static bool IsOfType(ItemInstance item, ItemType type) => type == ItemType.UNSPECIFIED || item.Template.Type == type;

    /// <summary>
    /// Takes the first match in slot order whether or not it is occupied, and null if no slot is of
    /// the type.
    /// </summary>
    public ItemSlot GetFirstSlotForItemType(ItemType itemType)
    {
        foreach (var slot in ItemSlots)
            if (slot.CompatibleItemType == itemType) return slot;
        return null;
    }

    public bool HasCompatibleSlotForItemType(ItemType itemType) => GetFirstSlotForItemType(itemType) != null;
    /// <summary>
    /// Null means either that there is no such slot or that the first one is empty; a second slot
    /// of the same type is not looked at.
    /// </summary>
    public ItemInstance? GetEquippedItemOfType(ItemType itemType) => GetFirstSlotForItemType(itemType)?.ItemInstance;
    public int CountItemSlots(ItemType ofType) => ItemSlots.Count(slot => slot.CompatibleItemType == ofType);

    /// <summary>
    /// An index out of range gives null, just as an empty slot does, so that indexes from outside
    /// can be tried without an exception.
    /// </summary>
    public ItemInstance? GetEquippedInstance(int idx) => idx >= 0 && idx < ItemSlots.Count ? ItemSlots[idx].ItemInstance : null;
    /// <summary>
    /// Gives -1 if the item is not worn. Null matches the first empty slot, so a caller must rule
    /// it out before taking an index of 0 or more as proof.
    /// </summary>
    public int GetEquippedItemInstanceIndex(ItemInstance ii) => ItemSlots.FindIndex(slot => slot.ItemInstance == ii);
    public int GetSlotIndexForItemInstance(ItemInstance ii) => GetEquippedItemInstanceIndex(ii);
    public ItemInstance? GetNonEquippedInstance(int idx) => idx >= 0 && idx < ItemInstances.Count ? ItemInstances[idx] : null;
    /// <summary>
    /// Gives -1 for an item that is worn or unknown. The place is only good until the list changes,
    /// since removing an earlier item moves the later ones down.
    /// </summary>
    public int GetNonEquippedItemInstanceIndex(ItemInstance ii) => ItemInstances.IndexOf(ii);

    /// <summary>The two ways in which commands name an item: by its slot or by its place among the others.</summary>
    public ItemInstance GetInstance(int idx, bool isEquipped) => isEquipped ? GetEquippedInstance(idx) : GetNonEquippedInstance(idx);

    /// <summary>The item worn in a slot, or the one at a place of the inventory; the index that isn't used is -1.</summary>
    public ItemInstance GetInstance(int slotIdx, int instanceIdx) => slotIdx < 0 ? GetNonEquippedInstance(instanceIdx) : GetEquippedInstance(slotIdx);

    /// <summary>What is wrong with such an address, or null.</summary>
    public string? FindFault(int slotIdx, int instanceIdx)
    {
        // Compares the two signs: exactly one index must be negative. So (-1, 4) names a carried
        // item and (2, -1) a slot, while (-1, -1) and (2, 4) are refused.
        if (slotIdx < 0 == instanceIdx < 0) return "Invalid item slot or instance index";
        // Null covers an index beyond the end and an empty slot alike, so both get the same
        // message.
        if (GetInstance(slotIdx, instanceIdx) != null) return null;
        return slotIdx < 0 ? $"Invalid item instance index: {instanceIdx}" : $"Invalid item slot index: {slotIdx}";
    }

    /// <summary>
    /// The null test comes first because the index search would take null for the content of an
    /// empty slot.
    /// </summary>
    public bool IsItemEquipped(ItemInstance ii) => ii != null && GetEquippedItemInstanceIndex(ii) >= 0;
    public bool IsItemInstanceEquipped(ItemInstance itemInstance) => IsItemEquipped(itemInstance);
    public bool IsItemInstanceInInventory(ItemInstance itemInstance) => ItemInstances.Contains(itemInstance);
    public bool HasItemInstance(ItemInstance ii) => IsItemEquipped(ii) || IsItemInstanceInInventory(ii);
    /// <summary>
    /// Any worn copy of the item will do, unlike the overload that asks for one particular
    /// instance.
    /// </summary>
    public bool IsItemEquipped(string itemId) => EquippedItems().Any(item => item.ItemId == itemId);
    public bool IsItemEquipped(ItemTemplate item) => IsItemEquipped(item.Id);
    public bool IsItemInInventory(string itemId) => ItemInstances.Exists(item => item.ItemId == itemId);
    public bool IsItemInInventory(ItemTemplate item) => IsItemInInventory(item.Id);

    public ItemInstance? GetItemInstance(int? uid) => uid == null ? null : AllItems().FirstOrDefault(item => item.Uid == uid);
    /// <summary>
    /// Without the null test, a null uid would match the first slot that has no Uid.
    /// </summary>
    public ItemSlot? GetItemSlot(int? uid) => uid == null ? null : ItemSlots.Find(slot => slot.Uid == uid);
    public void GetAllItemInstances(List<ItemInstance> outList) => outList.AddRange(AllItems());

    /// <summary>
    /// Passing an instance to exclude finds another copy of the same item, a worn one before a
    /// carried one.
    /// </summary>
    public ItemInstance? GetFirstInstanceWithId(string itemId, ItemInstance? excludeInstance = null) =>
        AllItems().FirstOrDefault(item => item.ItemId == itemId && item != excludeInstance);
    public ItemInstance? GetFirstInstanceOfRarity(ItemRarity rarity) => AllItems().FirstOrDefault(item => item.GetRarity() == rarity);
    public ItemInstance? GetFirstMintInstance(DynamicConfiguration dc) => AllItems().FirstOrDefault(item => item.IsMint(dc));
    public ItemInstance? GetFirstNonEquippedNonDisabledInstanceOfType(ItemType itemType, DynamicConfiguration dc) =>
        ItemInstances.Find(item => item.Template.Type == itemType && !item.IsDisabled(dc));
    /// <summary>
    /// Searches only carried items, so what is worn is not offered, and passes over disabled and
    /// locked ones.
    /// </summary>
    public ItemInstance? GetFirstSellableInstanceOfTypeAndRarity(ItemType itemType, ItemRarity rarity, DynamicConfiguration dc) =>
        ItemInstances.Find(item => item.Template.Type == itemType && !item.IsDisabled(dc) && !item.Locked && item.GetRarity() == rarity);

    public int CountItems(string itemId) => AllItems().Count(item => item.ItemId == itemId);
    public int CountItems(ItemType ofType) => AllItems().Count(item => item.Template.Type == ofType);
    /// <summary>
    /// With UNSPECIFIED as the type to ignore, all worn items of the element count.
    /// </summary>
    public int CountEquippedItemsOfElement(ElementType elementType, ItemType ignoreItemType) => EquippedItems().Count(item =>
        item.GetElement() == elementType && (ignoreItemType == ItemType.UNSPECIFIED || item.Template.Type != ignoreItemType));
    public int CountMintItems(DynamicConfiguration dc) => AllItems().Count(item => item.IsMint(dc));
    /// <summary>
    /// Excluding an item tells how many other mint items are worn.
    /// </summary>
    public int CountEquippedMintItems(DynamicConfiguration dc, ItemInstance? excludeItemInstance = null) =>
        EquippedItems().Count(item => item != excludeItemInstance && item.IsMint(dc));

    /// <summary>The rarity of everything that is worn, if it is one and the same.</summary>
    public ItemRarity? TryGetSingleEquippedRarity(bool requireMint)
    {
        ItemRarity? rarity = null;
        foreach (var item in EquippedItems())
        {
            // The first worn item sets the rarity that the others must match: Epic, Epic, Rare
            // gives null at the third. Null also comes back when nothing is worn.
            rarity ??= item.GetRarity();
            // The mint test applies only when requireMint is set, as && binds tighter than ||.
            if (item.GetRarity() != rarity || requireMint && !item.Mint) return null;
        }
        return rarity;
    }

    /// <summary>
    /// A perk that is not a set perk is never a full set. Otherwise the worn count must reach the
    /// number of items in the database that carry the perk.
    /// </summary>
    public bool IsFullItemSetEquipped(PerkType setPerk, StaticConfiguration sc) =>
        ConfigPerks.GetPerkConfig(setPerk).IsSetPerk && ConfigPerks.GetSetPerkInstanceCount(this, setPerk) >= sc.ItemDatabase.CountItemsWithPerk(setPerk);

    /// <summary>The hero's power.</summary>
    public int GetPowerAverage(int powerCap) => PowerAverage(powerCap, _ => true);
    public int GetAverageEquippedItemPower() => GetPowerAverage(-1);
    /// <summary>
    /// This and the next two averages split the types as ItemTemplate.GetSignatureStat does, by
    /// weapon damage, skill damage and health. A new item type needs its place in both.
    /// </summary>
    public int GetWeaponPowerAverage(int powerCap) => PowerAverage(powerCap, type => type == ItemType.Weapon);
    public int GetSkillPowerAverage(int powerCap) => PowerAverage(powerCap, type => type is ItemType.Bracers or ItemType.Legs);
    public int GetHealthPowerAverage(int powerCap) => PowerAverage(powerCap, type => type is ItemType.Helmet or ItemType.Chest or ItemType.Cloak);

    /// <summary>
    /// Empty slots are left out of the sum and of the count, so they do not lower the result.
    /// Powers 10 and 15 beside an empty slot give 25 / 2 = 12, as the integer division drops the
    /// fraction.
    /// </summary>
    int PowerAverage(int powerCap, Func<ItemType, bool> counts)
    {
        var sum = 0;
        var count = 0;
        foreach (var slot in ItemSlots)
        {
            // The type asked for is that of the slot, not of the item in it.
            if (slot.ItemInstance == null || !counts(slot.CompatibleItemType)) continue;

            sum += slot.ItemInstance.GetEffectivePower(powerCap);
            count++;
        }
        // Prevents a division by zero when no slot counts.
        return count == 0 ? 0 : sum / count;
    }

    public bool IsItemLuckyCharmed(string itemId) => LuckyCharmedItemIds.Contains(itemId);
    public bool IsAncientLuckyCharmed(string itemId) => AncientLuckyCharmedItemIds.Contains(itemId);
    public bool IsItemUniversallyFeatured(string itemId) => UniversallyFeaturedItemIds.Contains(itemId);
    public int CountLuckyCharmedItems() => LuckyCharmedItemIds.Count;
    public int CountAncientLuckyCharmedItems() => AncientLuckyCharmedItemIds.Count;
    public int CountUniversallyFeaturedItems() => UniversallyFeaturedItemIds.Count;

    public bool CanLuckyCharmItem(string itemId, Player player, DynamicConfiguration dc) => CanCharm(LuckyCharmedItemIds, itemId, player, dc);
    public bool CanAncientLuckyCharmItem(string itemId, Player player, DynamicConfiguration dc) => CanCharm(AncientLuckyCharmedItemIds, itemId, player, dc);
    /// <summary>
    /// Needs no resource, unlike the charms; only a place below the limit and an item not yet
    /// tagged.
    /// </summary>
    public bool CanTagItemAsUniversallyFeaturedLoot(string itemId, Player player, DynamicConfiguration dc) =>
        !IsItemUniversallyFeatured(itemId) && UniversallyFeaturedItemIds.Count < dc.Loot.MaxNumUniversallyFeaturedItems;

    /// <summary>
    /// An item can be charmed once per list, while the list is below the limit and the player has
    /// at least one charm. It only checks: adding the id and paying are left to the caller.
    /// </summary>
    static bool CanCharm(List<string> charmed, string itemId, Player player, DynamicConfiguration dc) =>
        !charmed.Contains(itemId) && charmed.Count < dc.Loot.MaxNumLuckyCharmedItems && player.Resources.HasEnoughResources(ResourceType.LuckyCharm, 1);

    public void ClearMintTags()
    {
        foreach (var item in AllItems()) item.Mint = false;
    }

    public bool MintItemsCanDrop(Player player) => player.Tournaments.Unlocked;

    /// <summary>
    /// One base limit holds for every item type.
    /// </summary>
    public int GetInventorySizeLimit(DynamicConfiguration dc, ItemType itemtype) => dc.Items.InventorySizeLimitPerItemTypeBase;
    /// <summary>
    /// Worn items count as well, and reaching the limit is still allowed: with a limit of 20, 20
    /// items pass and 21 exceed it.
    /// </summary>
    public bool HasExceededInventorySizeLimitForItemType(DynamicConfiguration dc, ItemType itemType) => CountItems(itemType) > GetInventorySizeLimit(dc, itemType);
    public bool HasExceededInventorySizeLimitForAnyHeroItemType(DynamicConfiguration dc) =>
        dc.Items.HeroItemTypes.Exists(type => HasExceededInventorySizeLimitForItemType(dc, type));

    public int CountGreenNotifiers(Player player, DynamicConfiguration dc, ItemType ofType) =>
        AllItems().Count(item => IsOfType(item, ofType) && item.ShouldNotifyGreen(player, dc));
    /// <summary>
    /// Looks at worn items only, whereas the green count takes in carried ones too.
    /// </summary>
    public int CountGoldNotifiers(Player player, DynamicConfiguration dc, ItemType ofType) =>
        EquippedItems().Count(item => IsOfType(item, ofType) && item.ShouldNotifyGold(player, dc));
    /// <summary>
    /// A flag of 0 or 1, not the number of items above the limit.
    /// </summary>
    public int CountRedNotifiers(Player player, DynamicConfiguration dc, ItemType ofType) => HasExceededInventorySizeLimitForItemType(dc, ofType) ? 1 : 0;

    /// <summary>
    /// The appended 0 is the answer when no item matches; Max would throw on an empty sequence.
    /// </summary>
    public long GetHighestUpgradeCost(bool primary, Player player, DynamicConfiguration dc, ItemType ofType) =>
        AllItems().Where(item => IsOfType(item, ofType)).Select(item => EmpowerCost(item, primary, player, dc).Value).Append(0).Max();
    /// <summary>
    /// Coin and shard stand for the primary and the secondary price; the resource actually asked
    /// for is not checked in these two.
    /// </summary>
    public long GetHighestUpgradeCoinCost(Player player, DynamicConfiguration dc, ItemType ofType) => GetHighestUpgradeCost(true, player, dc, ofType);
    public long GetHighestUpgradeShardCost(Player player, DynamicConfiguration dc, ItemType ofType) => GetHighestUpgradeCost(false, player, dc, ofType);
    /// <summary>
    /// Differs from the overload by item type: it takes worn items only, and just those whose
    /// secondary price is in the given resource.
    /// </summary>
    public long GetHighestUpgradeShardCost(Player player, DynamicConfiguration dc, ResourceType resourceType) =>
        EquippedItems().Select(item => EmpowerCost(item, false, player, dc)).Where(cost => cost.Key == resourceType).Select(cost => cost.Value).Append(0).Max();

    static KeyValuePair<ResourceType, long> EmpowerCost(ItemInstance item, bool primary, Player player, DynamicConfiguration dc) => primary
        ? dc.Items.GetPrimaryForgeCost(ForgeFunction.Empower, item, player, dc)
        : dc.Items.GetSecondaryForgeCost(ForgeFunction.Empower, item, player, dc, -1);
}
