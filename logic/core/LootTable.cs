/*
 * A list of weighted entries, empty at first; entries can hold further tables through SubTable.
 */
using MessagePack;

namespace App;

[MessagePackObject]
public class LootTable<T>
{
    [Key(0)] public List<LootTableEntry<T>> Entries { get; set; } = [];
}
