/*
 * Settings of the Inferno skill, whose duration and radius are ranges, unlike the single values of
 * Hurricane.
 */
using MessagePack;

namespace App;

partial class ConfigSkills
{
    [MessagePackObject(keyAsPropertyName: true)]
    public class Inferno : ISkillConfig
    {
        public SharedData SharedData { get; set; }
        public bool DealBaseDamage { get; set; }
        public MinMax Duration { get; set; }
        public MinMax Radius { get; set; }
    }
}
