/*
 * One weighted choice of a LootTable; the weight is 1 and SubTable null unless set.
 */
using MessagePack;

namespace App;

[MessagePackObject]
public class LootTableEntry<T>
{
    [Key(0)] public T Value { get; set; }
    [Key(1)] public int Weight { get; set; } = 1;
    [Key(2)] public LootTable<T> SubTable { get; set; }
}
