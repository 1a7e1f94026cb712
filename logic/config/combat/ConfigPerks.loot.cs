namespace App;

/// <summary>Which perks an item may get, and how likely each is.</summary>
partial class ConfigPerks
{
    static readonly ItemType[] s_itemTypes = [ItemType.Weapon, ItemType.Bracers, ItemType.Helmet, ItemType.Chest, ItemType.Legs, ItemType.Cloak];

    public static readonly Dictionary<ItemType, LootTable<PerkType>> RANDOM_ITEM_PERK_TYPES =
        ByItemType("Combat/RandomPerks", (perk, weight) => (perk, int.Parse(weight)));

    /// <summary>The second perk of ancient items.</summary>
    public static readonly Dictionary<ItemType, LootTable<AncientPerk>> ANCIENT_ITEM_SECOND_PERk = ByItemType("Combat/AncientPerks", AncientPerk.Parse);

    /// <summary>The second perk of primal items.</summary>
    public static readonly Dictionary<ItemType, LootTable<AncientPerk>> PRIMAL_ITEM_SECOND_PERk = ByItemType("Combat/PrimalPerks", AncientPerk.Parse);

    /// <summary>An entry of weight 0 is never rolled, but an item that has the perk may keep it.</summary>
    public static bool ItemTypeSupportsRandomPerk(ItemType itemType, PerkType perkType) =>
        RANDOM_ITEM_PERK_TYPES[itemType].Entries.Exists(entry => entry.Value == perkType);

    /// <summary>Reads a table with a row for each perk and a column for each type of item.</summary>
    static Dictionary<ItemType, LootTable<T>> ByItemType<T>(string name, Func<PerkType, string, (T, int)> parse)
    {
        LootTableEntry<T> Entry(ContentRow row, string column)
        {
            try
            {
                var (value, weight) = parse(row.Cell<PerkType>("Perk"), row.Text(column));
                return weight >= 0 ? new() { Value = value, Weight = weight } : throw new FormatException();
            }
            catch (FormatException) { throw row.Fault(column, $"'{row.Text(column)}' is no weight"); }
        }

        var rows = ContentTable.Load(name).Rows;
        return s_itemTypes.ToDictionary(type => type, type => new LootTable<T>
        {
            Entries = [.. rows.Where(row => row.Text(type.ToString()) != null).Select(row => Entry(row, type.ToString()))],
        });
    }

    /// <summary>A second perk and the range of its strength.</summary>
    public readonly record struct AncientPerk(PerkType Type, int MinModifier, int MaxModifier)
    {
        /// <summary>"10..40 w200" is a strength of 10 to 40 with the weight 200.</summary>
        public static (AncientPerk, int) Parse(PerkType type, string text)
        {
            if (text.Split(" w") is not [var range, var weight]) throw new FormatException();

            var strength = (MinMaxInt)ContentValue.Parse(typeof(MinMaxInt), range);
            return (new(type, strength.Min, strength.Max), int.Parse(weight));
        }
    }
}
