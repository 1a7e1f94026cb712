using MessagePack;

namespace GameLogic;

[MessagePackObject]
public class ItemCollectionInstance
{
    [Key(0)] public int Rank { get; set; } = 1;
    [Key(1)] public Dictionary<string, int> NumItemsCollected { get; set; } = [];
}
