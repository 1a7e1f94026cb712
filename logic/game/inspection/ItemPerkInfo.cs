using MessagePack;

namespace Network;

[MessagePackObject]
public class ItemPerkInfo
{
    [Key(0)] public PerkType Type { get; set; }
    [Key(1)] public int Value { get; set; }
}
