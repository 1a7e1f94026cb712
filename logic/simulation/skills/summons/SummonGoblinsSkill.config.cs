/*
 * Settings for the squires: CastDistance is how far from the caster they gather, and SummonCount
 * the range their number is drawn from.
 */
using MessagePack;

namespace App;

partial class ConfigSkills
{
    [Key(125)] public SummonGoblins SummonGoblinsDefault, SummonGoblinsMinion, SummonGoblinsBoss, SummonGoblinsCompanion;

    [MessagePackObject(keyAsPropertyName: true)]
    public class SummonGoblins : ISkillConfig
    {
        public SharedData SharedData { get; set; }
        public float CastDistance { get; set; }
        public MinMaxInt SummonCount { get; set; }
    }
}
