using MessagePack;

namespace GameLogic;

[MessagePackObject]
public class Preferences
{
    [Key(0)] public bool TorvaneModeDisabled { get; set; }
    [Key(1)] public HashSet<ItemRarity> ItemAutoSellEnabled { get; set; } = [];
    [Key(2)] public HashSet<ItemRarity> ItemAutoSellMintEnabled { get; set; } = [];
}
