/*
 * Holds the serialized settings of one item collection.
 */
using MessagePack;

namespace App;

partial class ConfigItems
{
    [MessagePackObject]
    public class ItemCollectionConfig
    {
        [Key(0)] public bool Hidden { get; set; }
        /// <summary>
        /// Stays 10 for a collection created without a value of its own.
        /// </summary>
        [Key(1)] public int NumItemsRequiredForRankUp { get; set; } = 10;
        [Key(2)] public bool RequireAsCollectedForRandomDrop { get; set; }
        [Key(3)] public string Name { get; set; }
    }
}
