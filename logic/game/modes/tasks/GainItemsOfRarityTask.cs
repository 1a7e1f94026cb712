/*
 * Describes a task kind that is narrowed to one item rarity.
 */
using MessagePack;

namespace GameLogic;

[UnionKey(9)]
[MessagePackObject]
public class GainItemsOfRarityTask : TaskTemplate
{
    [Key(0)] public ItemRarity ItemRarity { get; set; }
}
