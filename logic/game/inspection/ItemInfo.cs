using MessagePack;

namespace Network;

[MessagePackObject]
public class ItemInfo
{
    [Key(0)] public string Id { get; set; }
    [Key(1)] public int PowerLevel { get; set; }
    [Key(2)] public List<ItemPerkInfo> Perks { get; set; } = [];
}
