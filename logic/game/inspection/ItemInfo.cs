/*
 * Sums up one worn item by id, power and perks; Inject adds name, picture and rarity from the item
 * table.
 */
using MessagePack;

namespace Network;

[MessagePackObject]
public class ItemInfo : ShownInfo
{
    public ItemInfo() { }

    /// <param name="item">Null where nothing is worn.</param>
    public ItemInfo(ItemInstance? item)
    {
        // Leaves Id null, the power 0 and the perks empty.
        if (item == null) return;

        (Id, PowerLevel) = (item.ItemId, item.GetEffectivePower(-1));
        Perks = item.RandomPerks.Instances.ConvertAll(static perk => new ItemPerkInfo(perk));
    }

    [Key(0)] public string Id { get; set; }
    [Key(1)] public int PowerLevel { get; set; }
    [Key(2)] public List<ItemPerkInfo> Perks { get; set; } = [];

    public ItemRarity Rarity { get; private set; }

    public void Inject(StaticConfiguration sc)
    {
        var template = sc.ItemDatabase.FindEntry(Id);
        // An unknown id shows null and gets the default rarity.
        Show(template?.NameLoca, template?.Sprite);
        Rarity = template?.Rarity ?? default;
    }
}
