/*
 * Carries the settings of one conquest difficulty as plain data, serialized by key, so each number
 * must stay with its property.
 */
using MessagePack;

namespace App;

partial class ConfigConquestDynamic
{
    [MessagePackObject]
    public class ConquestDifficultyConfig
    {
        [Key(0)] public int NodePowerMax { get; set; }
        [Key(1)] public int NodePowerFixed { get; set; }
        [Key(2)] public int EpicMarkBonusPct { get; set; }
        [Key(3)] public SpriteAtlasEntry Icon { get; set; }
        [Key(4)] public bool GlobalDungeonModifiersCanAppear { get; set; }
    }
}
