using MessagePack;

namespace GameLogic;

/// <summary>How many copies of each item of a collection the hero has ever gained.</summary>
[MessagePackObject]
public class ItemCollectionInstance
{
    public ItemCollectionInstance() { }

    public ItemCollectionInstance(ItemCollectionInstance another)
    {
        Rank = another.Rank;
        NumItemsCollected = new(another.NumItemsCollected);
    }

    [Key(0)] public int Rank { get; set; } = 1;
    [Key(1)] public Dictionary<string, int> NumItemsCollected { get; set; } = [];

    public int CountTotalCollected() => NumItemsCollected.Values.Sum();
}
