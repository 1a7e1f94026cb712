/*
 * Loads the item tables and the cosmetics table once, in the constructor, and answers questions
 * about them. Load turns a row into a template and its default look, and Add links a look to its
 * item, so items have to be there before the cosmetics table is read. Lists by collection and by
 * source are filled on the way. Random picks filter the full item list with GetCandidates and fall
 * back to a fixed item when nothing fits. A faulty row throws, which ends the loading.
 */
namespace GameLogic;

/// <summary>Every kind of item and every look, from the tables in content/Database. Chance picks by their order there.</summary>
public class ItemDatabase : CsvDatabase<string, ItemTemplate>
{
    /// <summary>
    /// GetRandomItemBase returns this item when no candidate is left, so its id must stay in the
    /// tables.
    /// </summary>
    const string Fallback = "Weapon001";

    static readonly string[] s_itemColumns = ["Id", "Name", "Source", "Story", "SubType", "Element", "Collection", "Accessory", "Sprite", "Material", "Perk", "Rarity"];
    static readonly string[] s_weaponColumns = [.. s_itemColumns, "Projectile", "AttackRange", "AttacksPerSecond", "DamageMultiplier", "Skill", "RandomPerks"];
    static readonly string[] s_cosmeticColumns = ["Id", "Name", "Source", "Accessory", "Sprite", "Material"];

    /// <summary>
    /// Keeps the order of loading, which the dictionary of entries is not relied on for; searches
    /// and random picks go through this list.
    /// </summary>
    readonly List<ItemTemplate> m_allItems = new(256);
    readonly List<ItemCosmetic> m_allCosmetics = new(512);
    readonly Dictionary<ItemCollectionType, List<ItemTemplate>> m_itemsByCollection = [];
    readonly Dictionary<string, List<ItemCosmetic>> m_cosmeticsBySource = [];

    public ItemDatabase()
    {
        // Moving these calls changes the order of m_allItems, and with it which item a given
        // random number picks.
        Load("Items-Weapons", ItemType.Weapon);
        Load("Items-Bracers", ItemType.Bracers);
        Load("Items-Helmets", ItemType.Helmet);
        Load("Items-Chest", ItemType.Chest);
        Load("Items-Legs", ItemType.Legs);
        Load("Items-Cloaks", ItemType.Cloak);
        // Comes after the items because Add looks up the item of each look. A row without an id is
        // skipped here, whereas in an item table it is a fault.
        foreach (var row in ContentTable.Load("Database/Items-Cosmetics", s_cosmeticColumns).Rows)
            if (row.Text("Id") is { } id) Add(ReadCosmetic(row, id), row);
    }

    public HashSet<string> DefaultItemCosmetics { get; } = [];

    void Load(string table, ItemType type)
    {
        foreach (var row in ContentTable.Load("Database/" + table, type == ItemType.Weapon ? s_weaponColumns : s_itemColumns).Rows)
        {
            if (row.Text("Id") is not { } id) throw row.Fault("Id", "an item needs an id");
            // The check spans the tables loaded so far, so a helmet cannot reuse the id of a
            // weapon.
            if (HasEntry(id)) throw row.Fault("Id", $"'{id}' stands twice");

            var item = new ItemTemplate
            {
                Id = id,
                Type = type,
                Source = row.TextKey("Source"),
                Story = row.TextKey("Story"),
                SubType = row.Enum<ItemSubType>("SubType"),
                Element = row.Enum<ElementType>("Element"),
                ItemCollection = row.Enum<ItemCollectionType>("Collection"),
                Rarity = (ItemRarity)row.Int("Rarity"),
            };
            // A perk written without a strength gets 0 here, which ReadPerks turns into the best
            // unique modifier.
            item.Perks.Instances.AddRange(ReadPerks(row, "Perk", 0));
            // Must run before ParseBaseStats, which is handed the dictionary that the weapon's
            // range and speed are added to.
            if (type == ItemType.Weapon) ReadWeapon(item, row);
            BaseStatUtil.ParseBaseStats(item.BaseStats, item.BaseStatsDouble, item.BaseStatsFloat);

            AddEntry(id, item);
            m_allItems.Add(item);
            ListOf(m_itemsByCollection, item.ItemCollection).Add(item);

            // The item's row also describes its default look. The item must be entered by now, or
            // Add would not find it.
            var look = ReadCosmetic(row, ItemCosmetic.CreateItemCosmeticId(id, ItemCosmetic.DEFAULT_COSMETIC_NUMBER));
            // The Source column of an item row belongs to the item. Clearing it keeps the default
            // look out of GetCosmeticsFromSource.
            look.Source = null;
            Add(look, row);
        }
    }

    static void ReadWeapon(ItemTemplate item, ContentRow row)
    {
        item.ProjectileType = ConfigGameplay.ReadProjectileType(row);
        item.BaseStats.Add(nameof(BaseStatType.AttackRange), row.Positive("AttackRange"));
        item.BaseStats.Add(nameof(BaseStatType.AttacksPerSecond), row.Positive("AttacksPerSecond"));
        item.WeaponDamageMultiplier = row.Positive("DamageMultiplier");

        // A weapon without a skill keeps SkillInstance as the template made it.
        if (row.Enum<SkillType>("Skill") is not SkillType.NONE and var skill)
        {
            item.SkillInstance = new(skill, 1) { Inspected = true };
            item.SkillInstance.Inject();
        }
        // A bare name means strength 1 here, not 0 as in the Perk column, so it does not turn into
        // the best modifier.
        foreach (var perk in ReadPerks(row, "RandomPerks", 1))
        {
            // These two loot bonuses are converted before they are stored, so the strength in the
            // table differs from BaseModifier.
            if (perk.Type is PerkType.ResourceBonusCoins or PerkType.ResourceBonusShards) perk.BaseModifier = ConfigLoot.ToScaledLootPercentage(perk.BaseModifier);
            item.InitialRandomPerks.Instances.Add(perk);
        }
    }

    /// <summary>A strength of 0 stands for the best that the perk can have.</summary>
    internal static IEnumerable<PerkInstance> ReadPerks(ContentRow row, string column, int strengthOfBareName) =>
        (row.Pairs<PerkType>(column, strengthOfBareName) ?? []).Select(perk =>
            new PerkInstance(perk.Value, perk.Number == 0 ? ConfigPerks.GetBestUniqueModifier(perk.Value) : perk.Number, 0));

    static ItemCosmetic ReadCosmetic(ContentRow row, string id)
    {
        // The cell holds a type, or a type and a name joined by '='. An empty cell means NONE, and
        // a type alone leaves the name null.
        var accessory = row.Text("Accessory")?.Split('=') ?? [nameof(AccessoryType.NONE)];
        if (!Enum.TryParse<AccessoryType>(accessory[0], out var type)) throw row.Fault("Accessory", $"'{accessory[0]}' is no {nameof(AccessoryType)}");

        return new()
        {
            Id = id,
            Name = row.TextKey("Name"),
            Source = row.TextKey("Source"),
            Accessory = new(type, accessory.ElementAtOrDefault(1)),
            Sprite = new("Items", row.Text("Sprite")),
            Material = row.Text("Material") ?? "",
        };
    }

    void Add(ItemCosmetic cosmetic, ContentRow row)
    {
        // The id is the sole link between a look and its item; both the item id and the number are
        // parsed from it.
        var (itemId, number) = ItemCosmetic.ParseItemIdAndCosmeticNumber(cosmetic.Id);
        if (!HasEntry(itemId)) throw row.Fault("Id", $"there is no item '{itemId}'");

        cosmetic.Item = GetEntry(itemId);
        cosmetic.CosmeticNumber = number;
        cosmetic.Item.AllCosmetics.Add(cosmetic);
        // The default look was added with the item, so a cosmetics row that claims the default
        // number is caught here as well.
        if (!cosmetic.Item.CosmeticsByNumber.TryAdd(number, cosmetic)) throw row.Fault("Id", $"'{cosmetic.Id}' stands twice");

        if (cosmetic.IsDefaultCosmetic) DefaultItemCosmetics.Add(cosmetic.Id);
        m_allCosmetics.Add(cosmetic);
        // A null key would make the dictionary throw, so looks without a source stay out of it.
        if (cosmetic.Source != null) ListOf(m_cosmeticsBySource, cosmetic.Source).Add(cosmetic);
    }

    /// <summary>
    /// Returns the list stored under the key and stores an empty one first if there is none, so the
    /// caller can add to it at once.
    /// </summary>
    static List<T> ListOf<TKey, T>(Dictionary<TKey, List<T>> lists, TKey key)
    {
        if (!lists.TryGetValue(key, out var list)) lists[key] = list = [];
        return list;
    }

    public ItemTemplate GetItem(string itemId) => GetEntry(itemId);
    /// <summary>
    /// Hands out the database's own list, so a caller that sorts or changes it changes later
    /// searches and random picks.
    /// </summary>
    public List<ItemTemplate> GetAllItems() => m_allItems;
    public List<ItemCosmetic> GetAllCosmetics() => m_allCosmetics;

    /// <summary>Null for a collection without items.</summary>
    public List<ItemTemplate>? GetItems(ItemCollectionType collectionType) => m_itemsByCollection.GetValueOrDefault(collectionType);
    public int CountItemsInCollection(ItemCollectionType collectionType) => GetItems(collectionType)?.Count ?? 0;
    /// <summary>
    /// Looks at the fixed perks of the template; the random perks a weapon begins with are not
    /// counted.
    /// </summary>
    public int CountItemsWithPerk(PerkType perkType) => m_allItems.Count(item => item.Perks.HasPerk(perkType));
    /// <summary>
    /// Appends to the list without clearing it, as GetItemsOfRarity does.
    /// </summary>
    public void GetItemsWithPerk(PerkType perkType, List<ItemTemplate> outItems) => outItems.AddRange(m_allItems.Where(item => item.Perks.HasPerk(perkType)));
    public void GetItemsOfRarity(ItemRarity rarity, List<ItemTemplate> outList) => outList.AddRange(m_allItems.Where(item => item.Rarity == rarity));
    public ItemTemplate? GetFirstItemOfElement(ElementType element, ItemType itemType, ItemRarity rarity) =>
        m_allItems.Find(item => item.Type == itemType && item.Element == element && item.Rarity == rarity);

    /// <summary>
    /// Walks through the whole list at each call and gives null for an unknown id.
    /// </summary>
    public ItemCosmetic? GetCosmetic(string cosmeticId) => m_allCosmetics.Find(cosmetic => cosmetic.Id == cosmeticId);
    public List<ItemCosmetic>? GetCosmeticsFromSource(string source) => m_cosmeticsBySource.GetValueOrDefault(source);

    public ItemTemplate GetRandomItem(DynamicConfiguration dc, IRandom rand, ItemRarity? fixedRarity, ItemType fixedType, HashSet<string> allowedItems) =>
        GetRandomItemBase(dc, rand, fixedRarity, fixedType, null, allowedItems);

    /// <summary>The element is a wish: without such an item any other element will do.</summary>
    public ItemTemplate GetRandomItemBase(
        DynamicConfiguration dc, IRandom rand, ItemRarity? fixedRarity, ItemType fixedType, ElementType? fixedElementType, HashSet<string> allowedItems)
    {
        // If a fire helmet is wished for and there is none, the second search takes helmets of any
        // element but keeps rarity, type and allowed items. If that is empty too, Fallback is
        // returned, whatever the filters say.
        var candidates = GetCandidates(dc, fixedRarity, fixedType, fixedElementType, allowedItems);
        if (candidates.Count == 0 && fixedElementType != null) candidates = GetCandidates(dc, fixedRarity, fixedType, null, allowedItems);
        return LangUtil.TryGetRandomValueFromList(candidates, rand) ?? GetItem(Fallback);
    }

    /// <summary>
    /// Null, or UNSPECIFIED for the type, switches a filter off. An empty set of allowed items is
    /// not the same as null: it lets nothing through.
    /// </summary>
    public List<ItemTemplate> GetCandidates(
        DynamicConfiguration dc, ItemRarity? fixedRarity, ItemType fixedType, ElementType? fixedElementType, HashSet<string> allowedItems) =>
        m_allItems.FindAll(item =>
            (fixedRarity == null || item.Rarity == fixedRarity)
            && (fixedElementType == null || item.Element == fixedElementType)
            && (fixedType == ItemType.UNSPECIFIED || item.Type == fixedType)
            && !dc.KillSwitches.IsItemDisabled(item.Id)
            && (allowedItems == null || allowedItems.Contains(item.Id)));
}
