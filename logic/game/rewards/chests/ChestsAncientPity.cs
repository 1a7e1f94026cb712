/*
 * Holds the ancient pity settings that PitySystem reads: base chance, start point, guaranteed
 * count and the exponent of the rise.
 */
using MessagePack;

namespace App;

partial class ConfigLoot
{
    [MessagePackObject]
    public class ChestsAncientPity
    {
        [Key(0)] public int DropChance { get; set; }
        [Key(1)] public int PityGuarantied { get; set; }
        [Key(2)] public int PityStartPoint { get; set; }
        [Key(3)] public int ProgressionPower { get; set; }
    }
}
