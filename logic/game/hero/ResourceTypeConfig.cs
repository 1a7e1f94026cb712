/*
 * Describes how one resource type behaves: its kind, cap, regeneration and prices.
 */
using MessagePack;

namespace App;

partial class ConfigResources
{
    [MessagePackObject]
    public class ResourceTypeConfig
    {
        [Key(0)] public bool IsShard { get; set; }
        [Key(1)] public bool IsPowerStone { get; set; }
        [Key(2)] public int PowerBoost { get; set; }
        /// <summary>
        /// Starts at long.MaxValue, which leaves the amount practically unlimited, whereas
        /// RegenerationCap starts at 0.
        /// </summary>
        [Key(3)] public long ResourceCap { get; set; } = long.MaxValue;
        [Key(4)] public int RegenerationIntervalSeconds { get; set; }
        [Key(5)] public long RegenerationCap { get; set; }
        /// <summary>
        /// A struct, so an unset price is never null; it reads as resource type 0 with amount 0.
        /// </summary>
        [Key(6)] public KeyValuePair<ResourceType, long> CreationPrice { get; set; }
        [Key(7)] public KeyValuePair<ResourceType, long> UnsocketPrice { get; set; }
        [Key(8)] public int LootDropHeroPowerRequirement { get; set; }
        [Key(9)] public int RegenerationIntervalCap { get; set; }
    }
}
