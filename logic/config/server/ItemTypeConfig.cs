/*
 * Holds one serialized switch that marks an item type as a hero's.
 */
using MessagePack;

namespace App;

partial class ConfigItems
{
    [MessagePackObject]
    public class ItemTypeConfig
    {
        [Key(0)] public bool IsHeroItem { get; set; }
    }
}
