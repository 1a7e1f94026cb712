/*
 * Stores, for serialization, how often chests were opened and how many lacked epic or legendary
 * items.
 */
using MessagePack;

namespace GameLogic;

[MessagePackObject]
public class ChestStats
{
    [Key(0)] public int DroppedWithoutEpicPlusItem { get; set; }
    [Key(1)] public int DroppedWithoutLegendaryItem { get; set; }
    [Key(2)] public long NumTimesOpened { get; set; }
}
